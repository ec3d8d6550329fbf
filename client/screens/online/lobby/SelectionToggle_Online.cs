using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A tab of the classic online lobby. It shows its page while it is on.</summary>
public sealed class SelectionToggle_Online : SelectionToggle_Exclusive
{
    public Node targetPage { get; set; } = null!;

    /// <summary>Keys and pad open each tab that they pass, but one that they reach from the page waits for a press.</summary>
    public override void OnSelect(bool playSE)
    {
        toggleWhenSelected = Node.Tree!.Events.Focus.Last.Before?.Parent == Node.Parent;
        base.OnSelect(playSE);
    }

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        targetPage.Active = true;
    }

    public override void CallToggleOffEvent()
    {
        base.CallToggleOffEvent();
        targetPage.Active = false;
    }
}
