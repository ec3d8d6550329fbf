namespace Corvane3.Engine.Events;

/// <summary>Hears of every move of the pointer over it. While the left button is down, moves go to what it was pressed on.</summary>
public interface IPointerMove
{
    void OnPointerMove(PointerEvent e);
}
