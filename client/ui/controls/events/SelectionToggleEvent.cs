using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

public sealed class SelectionToggleEvent : IOwned
{
    public Signal<SelectionButton> onToggleOn { get; } = new();
    public Signal<SelectionButton> onToggleOff { get; } = new();
}
