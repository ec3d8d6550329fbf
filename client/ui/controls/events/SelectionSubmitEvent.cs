using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A press that leaves the toggle as it is.</summary>
public sealed class SelectionSubmitEvent : IOwned
{
    public Signal<SelectionButton> onSubmit { get; } = new();
}
