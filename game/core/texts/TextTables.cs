namespace Corvane3;

/// <summary>The text tables of the interface, of the cards and of cards not yet released. Languages that are equal share one.</summary>
public sealed class TextTables
{
    public const int Ui = 0;
    public const int Render = 1;
    public const int Prerelease = 2;

    /// <summary>Ends the names of decks and groups in the game's own table.</summary>
    private const string DeckMark = "@deck";

    /// <summary>Ends the names of packs and banlists there.</summary>
    private const string NameMark = "@name";

    private readonly DataFolder folder;
    private readonly Lazy<TextTable> shipped;
    private volatile Lazy<TextTable> english;
    private volatile TextTable[] tables;

    public TextTables(DataFolder folder)
    {
        this.folder = folder;
        shipped = new(ReadShipped);
        var empty = new TextTable(folder, "");
        tables = [empty, empty, empty];
        english = ReadEnglishLater();
    }

    /// <summary>Reads the tables of the languages that are set now.</summary>
    public void Initialize()
    {
        var byLanguage = new Dictionary<string, TextTable>();
        TextTable Table(Option<string> chosen)
        {
            var language = folder.Config.Get(chosen);
            if (!byLanguage.TryGetValue(language, out var table))
                byLanguage.Add(language, table = TextTable.OfLanguage(folder, language));
            return table;
        }
        tables = [.. Language.Chosen.Select(Table)];
        english = ReadEnglishLater(); // it may have been read before the data was installed
    }

    /// <summary>The text of the chosen language for a Chinese one. The game's own need no translation into Chinese.</summary>
    public string Get(string original, int type)
    {
        var isOwn = folder.Config.Get(Language.Chosen[type]) == Language.SimplifiedChinese && shipped.Value.Find(original) is not null;
        return Expand((isOwn ? tables[type].Find(original) : tables[type].Translate(original)) ?? original);
    }

    internal static string Expand(string text) => text.Replace("@n", "\r\n").Replace("@ui", "");

    /// <summary>
    /// The text of the chosen language for one that is written in English, as it stands in code and views.
    /// The English also stands in for a translation that a table lacks, except in Chinese, the language of the source texts.
    /// </summary>
    public string FromEnglish(string text, int type = Ui)
    {
        var original = OriginalOf(text);
        if (original == text && !text.Any(char.IsLetter)) return Expand(text);
        var language = folder.Config.Get(Language.Chosen[type]);
        // English and Chinese are the two sides of the game's own pairs, and lack nothing. What has no pair is a player's, such as the text of a puzzle:
        // no stranger writes into the table.
        var isLacked = language is not (Language.English or Language.SimplifiedChinese) && (original != text || shipped.Value.Find(text) is not null);
        var translation = (isLacked ? tables[type].Translate(original) : tables[type].Find(original)) ?? original;
        return Expand(translation == original && !Language.IsChinese(language) ? text : translation);
    }

    /// <summary>A deck, a group or "group/deck" as players read it: Chinese players have Chinese names for all that the game brings.</summary>
    public string DeckTitle(string path) =>
        ShowsChinese ? string.Join('/', path.Split('/').Select(name => ChineseName(name, DeckMark))) : path;

    /// <summary>A pack, a banlist or a sandbox board as players read it.</summary>
    public string NameTitle(string name) => ShowsChinese ? ChineseName(name, NameMark) : name;

    public string GetOriginal(string value) => tables[Ui].OriginalOf(value);

    public IReadOnlyDictionary<string, string> GetTranslations(int type) => tables[type].All();

    public string GetSavePath(int type) => tables[type].Path;

    public void InitializeContent(string text, int type) => tables[type].AddEntries(text);

    /// <summary>The game's own pairs come first: players may write their tables anew, and add texts of their own puzzles.</summary>
    private string OriginalOf(string text) => shipped.Value.OriginalOf(text) is var original && original != text ? original : english.Value.OriginalOf(text);

    private string ChineseName(string name, string mark) =>
        shipped.Value.OriginalOf(name + mark) is var title && title != name + mark ? Expand(title) : name;

    private bool ShowsChinese => Language.IsChinese(folder.Config.Get(GameOptions.Language));

    private TextTable ReadShipped()
    {
        using var reader = new StreamReader(typeof(TextTables).Assembly.GetManifestResourceStream(TextTable.FileName)!);
        var table = new TextTable(folder, "");
        table.AddEntries(reader.ReadToEnd());
        return table;
    }

    private Lazy<TextTable> ReadEnglishLater() => new(() => TextTable.OfLanguage(folder, Language.English));
}
