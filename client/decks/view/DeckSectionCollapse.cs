using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>Whether a section shows only its header. Extra and side deck collapse when they become empty, and open with their first card.</summary>
public sealed class DeckSectionCollapse(DeckLocation location)
{
    private int? lastCount;

    public bool IsCollapsed { get; private set; }

    public void OnCount(int count)
    {
        if (lastCount is null) IsCollapsed = location != DeckLocation.MainDeck && count == 0;
        else if (location != DeckLocation.MainDeck && (count == 0) != (lastCount == 0)) IsCollapsed = count == 0;
        lastCount = count;
    }

    public void Toggle() => IsCollapsed = !IsCollapsed;

    /// <summary>Forgets the last count, for another deck.</summary>
    public void Reset() => lastCount = null;
}
