using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>What happens when keys or pad lead on from a control. A side that somebody listens to leads nowhere else.</summary>
public sealed class SelectionButtonNavigationEvent : IOwned
{
    public Signal<SelectionButton> onLeftNavigation { get; } = new();
    public Signal<SelectionButton> onRightNavigation { get; } = new();
    public Signal<SelectionButton> onUpNavigation { get; } = new();
    public Signal<SelectionButton> onDownNavigation { get; } = new();

    public Signal<SelectionButton> On(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => onLeftNavigation,
        MoveDirection.Right => onRightNavigation,
        MoveDirection.Up => onUpNavigation,
        _ => onDownNavigation,
    };
}
