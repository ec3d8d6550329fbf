namespace Corvane3.Engine.Events;

/// <summary>Hears that the selection came here, and why.</summary>
public interface ISelected
{
    void OnSelected(SelectionEvent e);
}
