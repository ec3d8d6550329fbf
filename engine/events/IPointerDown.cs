namespace Corvane3.Engine.Events;

/// <summary>Hears that a button went down.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}
