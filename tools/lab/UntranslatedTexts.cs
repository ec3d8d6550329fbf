using Corvane3.Engine.Views;

namespace Corvane3.Tools.Lab;

/// <summary>The texts of views that have no Chinese in the translation table. Who plays in Chinese would read them in English.</summary>
internal static class UntranslatedTexts
{
    private static readonly Lazy<HashSet<string>> Translated = new(() =>
    {
        var texts = new DataFolder("").Texts;
        texts.InitializeContent(File.ReadAllText(Path.Combine(Places.Content, "data/Data/locales/en-US/translation.conf")), TextTables.Ui);
        return [.. texts.GetTranslations(TextTables.Ui).Values];
    });

    /// <summary>Builds the view and notes what it gives to be translated. Scenes of the lab are only in English, and so is "ATK".</summary>
    public static IEnumerable<string> In(ViewLibrary views, string address)
    {
        if (address.StartsWith("lab/", StringComparison.Ordinal)) return [];
        var missing = new List<string>();
        views.Texts.Translator = text =>
        {
            if (text.Any(char.IsLower) && !Translated.Value.Contains(text)) missing.Add($"{address}.xml: no Chinese for \"{text}\" in translation.conf");
            return text;
        };
        views.Make(address).Destroy();
        return missing;
    }
}
