using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

public sealed class SelectionButtonClickEvent : IOwned
{
    public Signal<SelectionButton> onLeftClick { get; } = new();
    public Signal<SelectionButton> onMiddleClick { get; } = new();
    public Signal<SelectionButton> onRightClick { get; } = new();
}
