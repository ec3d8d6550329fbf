namespace Corvane3;

/// <summary>The text tables of the interface, of the cards and of cards not yet released. Languages that are equal share one.</summary>
public sealed class TextTables
{
    public const int Ui = 0;
    public const int Render = 1;
    public const int Prerelease = 2;

    private readonly DataFolder folder;
    private volatile Lazy<TextTable> english;
    private volatile TextTable[] tables;

    public TextTables(DataFolder folder)
    {
        this.folder = folder;
        var empty = new TextTable(folder, "");
        tables = [empty, empty, empty];
        english = ReadEnglishLater();
    }

    /// <summary>Reads the tables of the languages that are set now.</summary>
    public void Initialize()
    {
        var byLanguage = new Dictionary<string, TextTable>();
        TextTable Table(string key)
        {
            var language = folder.Config.Get(key);
            if (!byLanguage.TryGetValue(language, out var table))
                byLanguage.Add(language, table = TextTable.OfLanguage(folder, language));
            return table;
        }
        tables = [Table(Language.ConfigName), Table(Language.CardConfigName), Table(Language.PrereleaseName)];
        english = ReadEnglishLater(); // it may have been read before the data was installed
    }

    public string Get(string original, int type) => Expand(tables[type].Translate(original));

    internal static string Expand(string text) => text.Replace("@n", "\r\n").Replace("@ui", "");

    /// <summary>The interface's words for a text that is written in English, as it stands in views.</summary>
    public string FromEnglish(string text) =>
        folder.Config.Get(Language.ConfigName) == Language.English || !text.Any(char.IsLetter) ? text : Get(english.Value.OriginalOf(text), Ui);

    public string GetOriginal(string value) => tables[Ui].OriginalOf(value);

    public IReadOnlyDictionary<string, string> GetTranslations(int type) => tables[type].All();

    public string GetSavePath(int type) => tables[type].Path;

    public void InitializeContent(string text, int type) => tables[type].AddEntries(text);

    private Lazy<TextTable> ReadEnglishLater() => new(() => TextTable.OfLanguage(folder, Language.English));
}
