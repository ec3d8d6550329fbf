namespace Corvane3.Engine.Events;

/// <summary>Hears that a pointer left the node and all below it.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}
