using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>All game data of one data folder. The static names (CardsManager, FileManager ...) speak of the current folder's.</summary>
public sealed class GameData
{
    public GameData(DataFolder folder)
    {
        Files = new FileLookup(folder);
        Resources = new ResourceLayer(folder, Files);
        EditionTexts = new EditionTexts(folder);
        Strings = new StringTables(folder, Resources);
        Cards = new CardStore(folder, Resources, Strings, Packs);
        Banlists = new BanlistStore(folder, Resources);
        Decks = new DeckFiles(folder);
        CodeChanges = new CardCodeChanges(folder, Cards);
        EditionIds = new EditionCardIds(folder, Cards);
    }

    public FileLookup Files { get; }

    public ResourceLayer Resources { get; }

    public StringTables Strings { get; }

    public EditionTexts EditionTexts { get; }

    public PackCatalogue Packs { get; } = new();

    public CardStore Cards { get; }

    public BanlistStore Banlists { get; }

    public DeckFiles Decks { get; }

    public CardCodeChanges CodeChanges { get; }

    public EditionCardIds EditionIds { get; }
}
