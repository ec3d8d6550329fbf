namespace Corvane3.Engine.Events;

/// <summary>Hears that the user confirms while the selection is here.</summary>
public interface ISubmit
{
    void OnSubmit(SelectionEvent e);
}
