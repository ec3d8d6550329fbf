namespace Corvane3.Engine.Events;

/// <summary>Hears that a drag begins here. Needs <see cref="IDrag"/> beside it.</summary>
public interface IDragBegin
{
    void OnDragBegin(PointerEvent e);
}
