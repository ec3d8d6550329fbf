using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A tab of the classic online lobby. It shows its page while it is on.</summary>
public sealed class SelectionToggle_Online : SelectionToggle_Exclusive
{
    public Node targetPage { get; set; } = null!;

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

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleWhenSelected = true;
    }
}
