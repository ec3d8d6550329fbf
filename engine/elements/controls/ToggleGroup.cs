using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the one that is on can be turned off by itself.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => toggles.Find(toggle => toggle.IsOn);

    internal void Join(Toggle toggle)
    {
        if (toggles.Contains(toggle)) return;
        toggles.Add(toggle);
        if (toggle.IsOn) TurnOthersOff(toggle, tells: true);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal bool MayTurnOff(Toggle toggle) => AllowsNone || toggles.Exists(other => other != toggle && other.IsOn);

    internal void TurnOthersOff(Toggle chosen, bool tells)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != chosen && toggle.IsOn) toggle.Set(false, tells);
    }
}
