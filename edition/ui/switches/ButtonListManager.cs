using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Finds list buttons by name.</summary>
public sealed class ButtonListManager : Component
{
    private readonly List<ButtonList> buttons = [];

    public ButtonList? GetButtonListByName(string name) => buttons.Find(button => button.Alive() && button.Node.Name == name);

    protected override void OnFirstFrame() => buttons.AddRange(Node.GetInChildren<ButtonList>(inactive: true));
}
