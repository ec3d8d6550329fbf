namespace Corvane3.Engine.Events;

/// <summary>Hears that a drag which began here is over, also when the node was hidden meanwhile.</summary>
public interface IDragEnd
{
    void OnDragEnd(PointerEvent e);
}
