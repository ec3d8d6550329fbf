using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

public sealed class SelectionButtonSelectEvent : IOwned
{
    public Signal<SelectionButton> onSelect { get; } = new();
    public Signal<SelectionButton> onDeselect { get; } = new();
}
