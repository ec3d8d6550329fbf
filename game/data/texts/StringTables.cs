using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>The string tables of the interface, of the cards and of cards not yet released. Replaced whole, so any thread may ask.</summary>
public sealed class StringTables(DataFolder folder, ResourceLayer resources)
{
    private volatile StringTable[] tables = [new(""), new(""), new("")];

    public StringTable this[int type] => tables[type];

    /// <summary>Reads the tables of the languages that are set now. What expansions add never changes a text that is there.</summary>
    public void Initialize()
    {
        var hasExpansions = folder.Config.Get(GameOptions.Expansions);
        var byLanguage = new Dictionary<string, StringTable>();
        tables = [.. Language.Chosen.Select(Table)];

        StringTable Table(Option<string> chosen)
        {
            var language = folder.Config.Get(chosen);
            if (!byLanguage.TryGetValue(language, out var table))
                byLanguage.Add(language, table = new StringTable(string.Join("\r\n", [OwnText(language), .. hasExpansions ? OfExpansions(language) : []])));
            return table;
        }
    }

    private IEnumerable<string> OfExpansions(string language) =>
        resources.GetTextsByExtensions([Language.FileMark(CardStore.CardLanguage(folder, language)) + "conf"])
            .Concat(resources.GetTextsByExtensions([".conf"], ["lflist", .. Language.FileMarks]));

    private string OwnText(string language)
    {
        // Where a language has no cards of its own they are Chinese, and so are then the words around them.
        var path = new[] { language, Language.SimplifiedChinese }.Select(name => folder.PathOf($"Data/locales/{name}/strings.conf"))
            .FirstOrDefault(File.Exists, folder.PathOf($"Data/locales/{language}/strings.conf"));
        try { return File.ReadAllText(path); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return "";
        }
    }
}
