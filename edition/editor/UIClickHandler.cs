using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Editor;

/// <summary>Calls back when its node is pressed.</summary>
public sealed class UIClickHandler : Component, IPointerDown
{
    public Action? action { get; set; }

    public void OnPointerDown(PointerEvent e) => action?.Invoke();
}
