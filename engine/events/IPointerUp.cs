namespace Corvane3.Engine.Events;

/// <summary>Hears that the button which went down here was released, wherever that is, or that a drag took the press away.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}
