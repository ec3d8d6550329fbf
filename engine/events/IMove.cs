namespace Corvane3.Engine.Events;

/// <summary>Hears that the user goes on by key or pad while the selection is here.</summary>
public interface IMove
{
    void OnMove(MoveEvent e);
}
