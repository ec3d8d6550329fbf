using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>A face of the deck library screen, as <see cref="DeckActions"/> updates it.</summary>
public interface IDeckLibraryView
{
    /// <summary>The group that is shown; empty for the root group.</summary>
    string deckType { get; }

    void ShowGroup(string group);

    /// <summary>Reads the library again.</summary>
    void RefreshList();

    /// <summary>Reads the library again, where a deck has a new name and with it another place.</summary>
    void ShowRenamed(DeckKey deck) => RefreshList();
}
