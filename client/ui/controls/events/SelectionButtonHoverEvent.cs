using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The control begins and ends to look as if the user meant it.</summary>
public sealed class SelectionButtonHoverEvent : IOwned
{
    public Signal<SelectionButton> onHoverOn { get; } = new();
    public Signal<SelectionButton> onHoverOff { get; } = new();
}
