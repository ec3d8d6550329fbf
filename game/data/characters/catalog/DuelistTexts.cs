namespace Corvane3;

/// <summary>The JSON form of the name table and of the profile table: rows by key, each with a column for every language.</summary>
public sealed record DuelistTexts(Dictionary<string, DuelistTexts.Row?>? NPC_NAME = null, Dictionary<string, DuelistTexts.Row?>? PROFILE = null)
{
    public const string NameKey = "NAME_ID", ProfileKey = "ID";

    /// <summary>Texts by language code. Other columns, such as a note or a date, may hold anything.</summary>
    public sealed class Row() : Dictionary<string, object?>(StringComparer.OrdinalIgnoreCase)
    {
        /// <summary>Returns the text in a language, or the English one if there is none.</summary>
        public string In(string language) => (this.GetValueOrDefault(language) ?? this.GetValueOrDefault(Language.English))?.ToString() ?? "";
    }
}
