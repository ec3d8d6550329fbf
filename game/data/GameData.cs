using System.Collections.Concurrent;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Data;

/// <summary>All game data of one data folder. The static names (CardsManager, FileManager ...) speak of the current folder's.</summary>
public sealed class GameData
{
    private readonly SemaphoreSlim loading = new(1);

    public GameData(DataFolder folder)
    {
        HotReload = new ExpansionHotReload(folder);
        Files = new FileLookup(folder);
        Resources = new ResourceLayer(folder, Files);
        EditionTexts = new EditionTexts(folder);
        Strings = new StringTables(folder, Resources);
        Cards = new CardStore(folder, Resources, Strings, Packs);
        CodeChanges = new CardCodeChanges(folder, Cards);
        EditionIds = new EditionCardIds(folder, Cards);
        Banlists = new BanlistStore(folder, Resources);
        Decks = new DeckFiles(folder);
        PlayCounts = new DeckTable<int>(folder, DeckPlayCounts.FILE);
        DeckOrigins = new DeckTable<string>(folder, Kestrel.Services.DeckOrigins.FILE);
        DeckCreationTimes = new DeckTable<long>(folder, Kestrel.Services.DeckCreationTimes.FILE);
        Characters = new CharacterStore(folder);
        Voices = new VoiceFiles(folder);

        Marks = new CardMarks(folder, Cards, () => Orders!);
        Traits = new CardTraits { Rarity = Marks.GetRarity, HasVideo = Resources.CardHasVideo, HasOverFrame = Resources.CardHasOverFrame };
        Finder = new CardFinder(Cards);
        Orders = new CardSorter(() => Finder.SearchedName, Traits);
        Related = new RelatedCards(Cards, Strings, Orders);
    }

    /// <summary>
    /// Reads everything anew: files, banlists, texts, cards. False when the cards could not be read; those from before stay.
    /// Who calls while another load runs waits for it, and then loads again.
    /// </summary>
    public async Task<bool> LoadAsync()
    {
        await loading.WaitAsync();
        HotReload.NotifyReloadStarted();
        try
        {
            await Resources.InitializeAsync();
            var banlists = Task.Run(Banlists.Initialize);
            var cards = Task.Run(() =>
            {
                Strings.Initialize();
                return Cards.Initialize();
            });
            await banlists;
            return IsLoaded = await cards;
        }
        finally
        {
            HotReload.NotifyReloadFinished();
            loading.Release();
        }
    }

    /// <summary>Whether the last load brought everything.</summary>
    public bool IsLoaded { get; private set; }

    public VoiceFiles Voices { get; }

    public ExpansionHotReload HotReload { get; }

    public FileLookup Files { get; }

    public ResourceLayer Resources { get; }

    public EditionTexts EditionTexts { get; }

    public StringTables Strings { get; }

    public PackCatalog Packs { get; } = new();

    public CardStore Cards { get; }

    public CardCodeChanges CodeChanges { get; }

    public EditionCardIds EditionIds { get; }

    public BanlistStore Banlists { get; }

    public DeckFiles Decks { get; }

    public DeckTable<int> PlayCounts { get; }

    public DeckTable<string> DeckOrigins { get; }

    public DeckTable<long> DeckCreationTimes { get; }

    public CharacterStore Characters { get; }

    /// <summary>The cache of <see cref="DeckStore.GetDeckArt"/>, by file path.</summary>
    internal ConcurrentDictionary<string, (DateTime Stamp, int DeckCase, int[] Pickup)> DeckArt { get; } = new();

    public CardMarks Marks { get; }

    public CardTraits Traits { get; }

    public CardFinder Finder { get; }

    public CardSorter Orders { get; }

    public RelatedCards Related { get; }
}
