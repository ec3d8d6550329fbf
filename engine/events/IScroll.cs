namespace Corvane3.Engine.Events;

/// <summary>Hears of the wheel.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent e);
}
