namespace Corvane3.Engine.Events;

/// <summary>Hears that the selection left.</summary>
public interface IDeselected
{
    void OnDeselected(SelectionEvent e);
}
