namespace Corvane3.Engine.Events;

/// <summary>Takes drags and is called at every step.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}
