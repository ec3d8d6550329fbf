namespace Corvane3.Engine.Events;

/// <summary>Takes drags and hears of every step.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}
