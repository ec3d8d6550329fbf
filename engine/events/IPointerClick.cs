namespace Corvane3.Engine.Events;

/// <summary>Hears that a button went down and up here.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}
