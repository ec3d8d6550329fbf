using System.Text.RegularExpressions;

namespace Corvane3;

/// <summary>The KEY=VALUE arguments of an AI seat. They stay a list, so a value may hold blanks and quotes. Keys ignore case.</summary>
public sealed partial class AiCommand
{
    private readonly (string Key, string Value)[] arguments;

    private AiCommand(IEnumerable<(string, string)> arguments) => this.arguments = [.. arguments];

    public static AiCommand Empty { get; } = new([]);

    public bool IsEmpty => arguments.Length == 0;

    /// <summary>Null when the key is missing.</summary>
    public string? this[string key] => IndexOf(key) is >= 0 and var index ? arguments[index].Value : null;

    /// <summary>Reads pairs separated by blanks, as bot lists have them. A value with blanks stands in single or double quotes.</summary>
    public static AiCommand Parse(string line) =>
        Pair().Matches(line).Aggregate(Empty, (command, pair) => command.With(pair.Groups["key"].Value, pair.Groups["value"].Value));

    /// <summary>Replaces the key's value, or appends the pair: the AI refuses a key that is given twice.</summary>
    public AiCommand With(string key, string value)
    {
        var index = IndexOf(key);
        return new AiCommand(index < 0 ? [.. arguments, (key, value)] : [.. arguments[..index], (key, value), .. arguments[(index + 1)..]]);
    }

    public string[] ToArguments() => [.. arguments.Select(argument => $"{argument.Key}={argument.Value}")];

    private int IndexOf(string key) => Array.FindIndex(arguments, argument => argument.Key.Equals(key, StringComparison.OrdinalIgnoreCase));

    /// <summary>A quote closes a value only before a blank or the end, so apostrophes inside it do no harm.</summary>
    [GeneratedRegex("""(?<key>[^\s=]+)=(?:(?<quote>['"])(?<value>.*?)\k<quote>(?=\s|$)|(?<value>\S*))""")]
    private static partial Regex Pair();
}
