using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A popup or panel that has the user's input while it is open and nothing was opened after it.</summary>
public interface IInputHolder
{
    Node Node { get; }

    /// <summary>It can be used: it neither comes nor goes, and nothing covers it.</summary>
    bool TakesInput { get; }

    /// <summary>Called when the user presses Back.</summary>
    void GoBack();

    /// <summary>Selects for keys and pad the control that was selected last, or the first one. Without force only if they are in use.</summary>
    void Select(bool forced);
}
