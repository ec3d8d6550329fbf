using System.Text.RegularExpressions;

namespace Corvane3.Tests.Game;

/// <summary>Holds the sources against the tables that they rely on.</summary>
public partial class SourceTests
{
    /// <summary>Files that read Chinese card texts or names of files, write stored notes, or have samples in both languages.</summary>
    private static readonly string[] ChineseData =
    [
        "QuotedNames", "SpeedFormat", "ChoicePurpose", "SpentEffects", "StringHelper.Masks", "PuzzleCatalog", "FileGroupConfig", "tools/content/", "bench/",
        "PlatformSamples", "PlatformScene", "Monkey", "FlowLine", "LineBreaks", "SummonTerms",
    ];

    private static readonly IReadOnlyDictionary<string, string> English = ReadEnglish();
    private static readonly HashSet<string> Chinese = [.. English.Values];

    [Fact]
    public void Every_text_has_its_Chinese() => Assert.Empty(
        from source in Repository.Sources()
        from call in TextCall().Matches(source.Text)
        from text in TextsOfArgument(source.Text, call.Index + call.Length)
        where !Chinese.Contains(text)
        select $"{source.Path}: {text}");

    [Fact]
    public void Only_data_is_written_in_Chinese() => Assert.Empty(
        from source in Repository.Sources()
        where !ChineseData.Any(source.Path.Contains) && ChineseWord().IsMatch(source.Text)
        select $"{source.Path}: {ChineseWord().Match(source.Text)}");

    /// <summary>A page says the English beside the text; the table has it for all who ask without one.</summary>
    [Fact]
    public void Every_text_of_a_page_has_the_same_English_in_the_table() => Assert.Empty(
        from file in Directory.GetFiles(Path.Combine(Repository.Root, "content/pages"), "*.js")
        from pair in PageText().Matches(File.ReadAllText(file))
        where English.GetValueOrDefault(pair.Groups["chinese"].Value)?.Replace("@ui", "") != pair.Groups["english"].Value
        select $"{Path.GetFileName(file)}: {pair}");

    [Fact]
    public void English_keeps_the_places_that_are_filled_in() => Assert.Empty(
        from entry in English
        where !Places(entry.Key).SequenceEqual(Places(entry.Value))
        select entry.Key);

    /// <summary>The Chinese calls the keys by other names, so only their number counts.</summary>
    [Fact]
    public void Both_languages_list_as_many_keys_and_the_same_buttons()
    {
        var different = from line in Lines("Controls_en.txt").Zip(Lines("Controls.txt"))
                        where !Buttons(line.First).SequenceEqual(Buttons(line.Second))
                        select line;
        Assert.Empty(different);

        static string[] Lines(string file) => File.ReadAllLines(Path.Combine(Repository.Root, "content/about", file));

        static IEnumerable<string> Buttons(string line) => line.Split('·').Select(entry => PadButton().Match(entry).Value);
    }

    private static IReadOnlyDictionary<string, string> ReadEnglish()
    {
        var texts = new DataFolder("").Texts;
        texts.InitializeContent(File.ReadAllText(Path.Combine(Repository.Root, "content/data/Data/locales/en-US/translation.conf")), TextTables.Ui);
        return texts.GetTranslations(TextTables.Ui);
    }

    private static IEnumerable<string> Places(string text) => Place().Matches(text).Select(match => match.Value).Order();

    /// <summary>The literals of one argument, without those that a switch compares with.</summary>
    private static IEnumerable<string> TextsOfArgument(string source, int start)
    {
        var depth = 0;
        for (var token = Token().Match(source, start); token.Success && depth >= 0; token = token.NextMatch())
        {
            if (token.Value is "," && depth == 0) break;
            depth += token.Value[0] switch { '(' or '[' or '{' => 1, ')' or ']' or '}' => -1, _ => 0 };
            if (token.Groups["text"] is { Success: true, Value: var text } && text.Any(char.IsLetter)) yield return Regex.Unescape(text);
        }
    }

    /// <summary>The ways to say a text, and methods that hand one on.</summary>
    [GeneratedRegex(@"(?<!\.)\b(?:Loc\.TextIn\([^,]+,|(?:Loc\.Text|SandboxResult\.(?:Ok|Fail)|Refuse|PrintDuelLog|NameCard|Add(?:Card|Summon|LifeChange))\()")]
    private static partial Regex TextCall();

    [GeneratedRegex("""'.'|== "(?:[^"\\]|\\.)*"|"(?:[^"\\]|\\.)*" =>|"(?<text>(?:[^"\\]|\\.)*)"|[()\[\]{},]""")]
    private static partial Regex Token();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}+")]
    private static partial Regex ChineseWord();

    [GeneratedRegex("""
        "(?<chinese>[^"]*\p{IsCJKUnifiedIdeographs}[^"]*)",\s+"(?<english>[^"]+)"
        """)]
    private static partial Regex PageText();

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex PadButton();

    [GeneratedRegex(@"\[\?\]|\{\d\}")]
    private static partial Regex Place();
}
