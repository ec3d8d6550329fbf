using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// All cards of the loaded databases by code: once in the language of the interface, once in that of the card faces.
/// Both sets are replaced whole, so any thread may read while another loads.
/// </summary>
public sealed class CardStore(DataFolder folder, ResourceLayer resources, StringTables strings, PackCatalog packs)
{
    /// <summary>A look-up also accepts codes of other prints, which lie up to this far above the card's own.</summary>
    private const int PrintsAbove = 9;

    private const string MainDatabase = "cards.cdb";

    private readonly Lock loading = new();
    private volatile Dictionary<int, Card> cards = [];
    private volatile Dictionary<int, Card> cardsForRender = [];

    /// <summary>The stored records themselves; never change one.</summary>
    public IReadOnlyDictionary<int, Card> Cards => cards;

    /// <summary>The name of an unknown card.</summary>
    public string UnknownName { get; private set; } = "";

    /// <summary>
    /// Loads the databases of the languages that are set now. Where a main database fails, the cards from before stay and the result is false.
    /// </summary>
    public bool Initialize()
    {
        lock (loading)
        {
            UnknownName = folder.Texts.FromEnglish("Unknown Card");
            var language = folder.Config.Get(GameOptions.Language);
            var cardLanguage = folder.Config.Get(GameOptions.CardLanguage);

            var forInterface = Load(language);
            var forRender = cardLanguage == language ? forInterface : Load(cardLanguage);
            Prepare(forInterface ?? cards);
            cards = forInterface ?? cards;
            cardsForRender = forRender ?? (cardLanguage == language ? cards : cardsForRender);
            return forInterface != null && forRender != null;
        }
    }

    /// <summary>A copy of the card or of one whose code lies up to nine below; else a placeholder.</summary>
    public Card Get(int id, bool noneIsZero = false)
    {
        if (id < 1) return new Card();
        if (Find(id) is { } card) return card.Clone();
        return noneIsZero ? new Card() : new Card { Id = id, Desc = id.ToString(CultureInfo.InvariantCulture) };
    }

    /// <summary>The stored record that <see cref="Get"/> would copy, or none.</summary>
    public Card? Find(int id)
    {
        if (id < 1) return null;
        var known = cards;
        for (var code = id; code >= id - PrintsAbove; code--)
        {
            if (known.TryGetValue(code, out var card)) return card;
        }
        return null;
    }

    /// <summary>The stored record with exactly this code.</summary>
    public Card? GetRaw(int id) => cards.GetValueOrDefault(id);

    public Card? GetCard(int id) => GetRaw(id)?.Clone();

    public Card? GetRenderCard(int id) => cardsForRender.GetValueOrDefault(id)?.Clone();

    public int GetAlias(int id) => GetRaw(id)?.Alias ?? 0;

    /// <summary>Fills in what a record gets from elsewhere, before anyone sees it.</summary>
    private void Prepare(Dictionary<int, Card> loaded)
    {
        var setNames = new Dictionary<long, string>();
        foreach (var card in loaded.Values)
        {
            if (!setNames.TryGetValue(card.Setcode, out var name))
                setNames[card.Setcode] = name = strings[TextTables.Ui].GetSetName(card.Setcode);
            card.strSetName = name;
            card.ClearSearchCache();
            card.EnsureSearchCache();
        }
        packs.Load(folder.PathOf("Data/pack"), loaded);
    }

    private Dictionary<int, Card>? Load(string language)
    {
        var loaded = new Dictionary<int, Card>();
        var main = DatabasePath(folder, language);
        if (!CardDatabase.Read(main, loaded) && !(new PackagedArchives(folder).Restore(main) && CardDatabase.Read(main, loaded)))
        {
            Log.Error("Load CDB Error.");
            return null;
        }
        var speedFormat = folder.PathOf($"Data/locales/{language}/hastel_cards.cdb");
        if (File.Exists(speedFormat)) CardDatabase.Read(speedFormat, loaded);
        var budgets = new Dictionary<string, CardBudget>(DataPath.Comparer);
        foreach (var database in resources.GetExpansionDatabases(CardLanguage(folder, language)))
        {
            if (!budgets.TryGetValue(database.Source, out var budget)) budgets[database.Source] = budget = new CardBudget();
            CardDatabase.Read(folder.PathOf(database.Path), loaded, database.IsPrerelease, budget: budget, translates: database.IsTranslation);
        }
        return loaded;
    }

    /// <summary>The language's card database, or the Chinese one for a language that has none.</summary>
    public static string DatabasePath(DataFolder folder, string language, string fileName = MainDatabase)
    {
        var own = PathIn(folder, language, fileName);
        return File.Exists(own) ? own : PathIn(folder, Language.SimplifiedChinese, fileName);
    }

    /// <summary>The language in which cards are shown to somebody who has chosen this one.</summary>
    public static string CardLanguage(DataFolder folder, string language) =>
        File.Exists(PathIn(folder, language, MainDatabase)) ? language : Language.SimplifiedChinese;

    private static string PathIn(DataFolder folder, string language, string fileName) => folder.PathOf($"Data/locales/{language}/{fileName}");
}
