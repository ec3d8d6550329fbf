using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>What code wants to hear of a control.</summary>
public partial class SelectionButton
{
    private bool nonPersistentNavigationEventAdded;

    /// <summary>Makes the call the only one that a press runs.</summary>
    public virtual void SetClickEvent(Action call)
    {
        if (Selectable is Button button)
        {
            button.Clicked.RemoveListeners();
            button.Clicked.Add(_ => call());
            return;
        }
        clickEvent.onLeftClick.RemoveListeners();
        clickEvent.onLeftClick.Add(_ => call());
    }

    public virtual void SetRightClickEvent(Action call) => clickEvent.onRightClick.Add(_ => call());

    public virtual void SetMiddleClickEvent(Action call) => clickEvent.onMiddleClick.Add(_ => call());

    public virtual void RemoveAllListeners()
    {
        if (Selectable is Button button) button.Clicked.RemoveListeners();
    }

    /// <summary>Adds a listener for a direction. From the first call on, keys and pad lead nowhere by themselves, in no direction.</summary>
    public virtual void SetNavigationEvent(MoveDirection direction, Action call)
    {
        nonPersistentNavigationEventAdded = true;
        navigationEvent.On(direction).Add(_ => call());
    }

    [Contract] public virtual void SetHoverOnEvent(Action call) => hoverEvent.onHoverOn.Add(_ => call());

    [Contract] public virtual void SetHoverOffEvent(Action call) => hoverEvent.onHoverOff.Add(_ => call());

    public virtual void SetSelectEvent(Action call) => selectEvent.onSelect.Add(_ => call());

    [Contract] public virtual void SetDeselectEvent(Action call) => selectEvent.onDeselect.Add(_ => call());
}
