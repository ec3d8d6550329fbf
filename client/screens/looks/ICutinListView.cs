namespace Corvane3.UI;

/// <summary>What the cut-in viewer asks of its view.</summary>
public interface ICutinListView
{
    /// <summary>Lists the cards of <see cref="CutinViewer.cards"/> that match the search text.</summary>
    void Print(string search);

    void FocusOnInputField();
}
