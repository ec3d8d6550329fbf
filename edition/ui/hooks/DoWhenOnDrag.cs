using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Calls an action whenever its node is dragged.</summary>
public sealed class DoWhenOnDrag : Component, IDrag
{
    public Action? action { get; set; }

    public void OnDrag(PointerEvent e) => action?.Invoke();
}
