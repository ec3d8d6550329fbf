namespace Kestrel.Bot;

/// <summary>A scripted sequence of actions.</summary>
public sealed class Combo
{
    public string? name;

    /// <summary>The condition for starting the combo; null if there is none.</summary>
    public Condition? when;

    public List<ComboStep> steps = [];
    public bool oncePerTurn = true;
    public bool oncePerDuel;
}
