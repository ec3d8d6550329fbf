namespace Corvane3.Engine.Events;

/// <summary>Hears that a pointer came over the node or something below it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}
