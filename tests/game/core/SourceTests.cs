using System.Text.RegularExpressions;

namespace Corvane3.Tests.Game;

/// <summary>Holds the sources against the tables that they rely on.</summary>
public partial class SourceTests
{
    private static readonly IReadOnlyDictionary<string, string> English = ReadEnglish();

    [Fact]
    public void Every_text_has_its_English() => Assert.Empty(
        from source in Repository.Sources()
        from call in TextCall().Matches(source.Text)
        from literal in ChineseLiteral().Matches(ArgumentsAt(source.Text, call.Index + call.Length))
        let text = Regex.Unescape(literal.Groups[1].Value)
        where !English.ContainsKey(text)
        select $"{source.Path}: {text}");

    /// <summary>A page says the English beside the text; the table has it for all who ask without one.</summary>
    [Fact]
    public void Every_text_of_a_page_has_the_same_English_in_the_table() => Assert.Empty(
        from file in Directory.GetFiles(Path.Combine(Repository.Root, "content/pages"), "*.js")
        from pair in PageText().Matches(File.ReadAllText(file))
        where English.GetValueOrDefault(pair.Groups["chinese"].Value) != pair.Groups["english"].Value
        select $"{Path.GetFileName(file)}: {pair}");

    [Fact]
    public void English_keeps_the_places_that_are_filled_in() => Assert.Empty(
        from entry in English
        where !Places(entry.Key).SequenceEqual(Places(entry.Value))
        select entry.Key);

    [Fact]
    public void Every_configuration_key_and_its_default_stand_in_the_table() => Assert.Empty(
        from source in Repository.Sources()
        where !source.Text.Contains("namespace Auton") // the AI's Config is another
        from call in ConfigCall().Matches(source.Text)
        let key = call.Groups["key"].Value
        where ConfigKeys.Find(key) == null || call.Groups["default"].Success
        select $"{source.Path}: {key}");

    private static IReadOnlyDictionary<string, string> ReadEnglish()
    {
        var texts = new DataFolder("").Texts;
        texts.InitializeContent(File.ReadAllText(Path.Combine(Repository.Root, "content/data/Data/locales/en-US/translation.conf")), TextTables.Ui);
        return texts.GetTranslations(TextTables.Ui);
    }

    private static IEnumerable<string> Places(string text) => Place().Matches(text).Select(match => match.Value).Order();

    private static string ArgumentsAt(string text, int start)
    {
        var depth = 1;
        var end = start;
        for (; depth > 0 && end < text.Length; end++) depth += text[end] switch { '(' => 1, ')' => -1, _ => 0 };
        return text[start..end];
    }

    [GeneratedRegex(@"\b(?:InterString\.Get|Loc\.TrF|Texts\.Get)\(")]
    private static partial Regex TextCall();

    [GeneratedRegex("\"((?:[^\"\\\\]|\\\\.)*\\p{IsCJKUnifiedIdeographs}(?:[^\"\\\\]|\\\\.)*)\"")]
    private static partial Regex ChineseLiteral();

    [GeneratedRegex("""
        "(?<chinese>[^"]*\p{IsCJKUnifiedIdeographs}[^"]*)", "(?<english>[^"]+)"
        """)]
    private static partial Regex PageText();

    [GeneratedRegex("""\bConfig\.(?:Get(?:Bool|Float|Int)?\("(?<key>[^"{}]+)"(?<default>\s*,)?|Set(?:Bool|Float|Int)?\("(?<key>[^"{}]+)")""")]
    private static partial Regex ConfigCall();

    [GeneratedRegex(@"\[\?\]|\{\d\}")]
    private static partial Regex Place();
}
