using System.Globalization;
using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab;

/// <summary>What stands behind the command's name: plain words, and options written as "--name value" or "--name".</summary>
public sealed partial class LabArguments
{
    private readonly Dictionary<string, string> options = new(StringComparer.Ordinal);
    private readonly string help;

    /// <param name="help">The command's help. An option that stands alone in brackets there, as in "[--show]", takes no value.</param>
    public LabArguments(IReadOnlyList<string> words, string help = "")
    {
        this.help = help;
        var plain = new List<string>();
        for (var i = 0; i < words.Count; i++)
        {
            if (!words[i].StartsWith("--", StringComparison.Ordinal)) { plain.Add(words[i]); continue; }
            var name = words[i][2..];
            var hasValue = name != "help" && !StandsAlone(name) && i + 1 < words.Count;
            options[name] = hasValue && !words[i + 1].StartsWith("--", StringComparison.Ordinal) ? words[++i] : "";
        }
        Words = plain;
    }

    public IReadOnlyList<string> Words { get; }

    /// <summary>Refuses an option that the command's help does not name: misspelled, it would change nothing. So would one that lacks its value.</summary>
    public void Check()
    {
        var known = OptionName().Matches(help).Select(match => match.Value[2..]).ToHashSet();
        if (options.Keys.FirstOrDefault(name => !known.Contains(name)) is { } unknown) throw new LabUsageException($"there is no option --{unknown}");
        if (options.Keys.FirstOrDefault(name => options[name] == "" && !StandsAlone(name)) is { } empty)
            throw new LabUsageException($"--{empty} needs a value");
    }

    public string Word(int index) =>
        index < Words.Count ? Words[index] : throw new LabUsageException($"argument {index + 1} is missing");

    public bool Has(string option) => options.ContainsKey(option);

    public string? Option(string option) => options.GetValueOrDefault(option);

    public int Number(string option, int otherwise)
    {
        if (!options.TryGetValue(option, out var text)) return otherwise;
        return int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new LabUsageException($"--{option} takes a whole number");
    }

    /// <summary>How many things may be done at once: as "--threads" says, or else as many as there are processors.</summary>
    public ParallelOptions Threads(int? otherwise = null) =>
        new() { MaxDegreeOfParallelism = Math.Max(1, Number("threads", otherwise ?? Environment.ProcessorCount)) };

    private bool StandsAlone(string name) => help.Contains($"[--{name}]", StringComparison.Ordinal);

    [GeneratedRegex("--[a-z]+")]
    private static partial Regex OptionName();
}
