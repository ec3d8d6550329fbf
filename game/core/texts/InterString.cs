namespace Corvane3;

/// <summary>
/// Gives the text of the chosen language for a Chinese source text. The types of tables are those of <see cref="TextTables"/>.
/// Code that speaks English asks <see cref="Loc.Text"/>. Any thread may ask.
/// </summary>
public static class InterString
{
    private static TextTables Tables => DataFolder.Current.Texts;

    /// <summary>Reads the tables anew, after the start and after a change of language.</summary>
    public static void Initialize() => Tables.Initialize();

    public static string Get(string original, int type = TextTables.Ui) => Tables.Get(original, type);

    /// <summary>Puts the second text in the place of each "[?]".</summary>
    public static string Get(string original, string replace, int type = TextTables.Ui) => Get(original, type).Replace("[?]", replace);

    /// <summary>The source text of a text shown, or the text itself when it is not one of the interface's.</summary>
    public static string GetOriginal(string value) => Tables.GetOriginal(value);

    [Contract] public static IReadOnlyDictionary<string, string> GetTranslations(int type) => Tables.GetTranslations(type);

    [Contract] public static string GetSavePath(int type) => Tables.GetSavePath(type);

    /// <summary>Adds the entries of a table file's text; texts that are there already keep theirs.</summary>
    [Contract] public static void InitializeContent(string text, int type) => Tables.InitializeContent(text, type);
}
