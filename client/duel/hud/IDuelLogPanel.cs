namespace Corvane3.UI;

/// <summary>The duel log as the overlay sees it: a panel that takes turns with the pile viewer at the right side.</summary>
public interface IDuelLogPanel
{
    bool showing { get; }

    void Show();

    void Hide(bool silent);

    void ClearLog();
}
