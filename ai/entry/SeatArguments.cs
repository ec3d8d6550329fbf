using System.Globalization;

namespace Auton;

/// <summary>The KEY=VALUE arguments of one seat, with those of the config file that they may name. Keys ignore case.</summary>
public sealed class SeatArguments
{
    public const string CONFIG_FILE_OPTION = "Config";
    public const char SEPARATOR_CHAR = '=';
    public const char COMMENT_CHAR = '#';
    private const string PASSWORD_OPTION = "HOSTINFO";

    private readonly Dictionary<string, string> fields;

    /// <summary>Reads the arguments, and the config file if they name one. Arguments take precedence over the file.</summary>
    public SeatArguments(IEnumerable<string> args)
    {
        fields = ReadArguments(args);
        if (!fields.TryGetValue(CONFIG_FILE_OPTION, out var file)) return;
        foreach (var (key, value) in ReadFile(file)) fields.TryAdd(key, value);
    }

    public static Dictionary<string, string> ReadArguments(IEnumerable<string> args)
    {
        var read = NewTable();
        foreach (var argument in args)
        {
            if (!TrySplit(argument, out var key, out var value))
                throw new FormatException($"Invalid argument '{argument}': no key/value separator");
            if (!read.TryAdd(key, value))
                throw new FormatException($"Invalid argument '{argument}': duplicate key '{key}'");
        }
        return read;
    }

    public static Dictionary<string, string> ReadFile(string filename)
    {
        var read = NewTable();
        var number = 0;
        foreach (var line in File.ReadLines(filename).Select(line => line.Trim()))
        {
            number++;
            if (line.Length == 0 || line[0] == COMMENT_CHAR) continue;
            if (!TrySplit(line, out var key, out var value))
                throw new FormatException($"Invalid configuration file: no key/value separator line {number}");
            if (!read.TryAdd(key, value.TrimStart()))
                throw new FormatException($"Invalid configuration file: duplicate key '{key}' line {number}");
        }
        return read;
    }

    public string? GetString(string key, string? defaultValue = null) =>
        fields.TryGetValue(key, out var text) ? text : defaultValue;

    public int GetInt(string key, int defaultValue = 0)
    {
        if (!fields.TryGetValue(key, out var text)) return defaultValue;
        return text.StartsWith("0x", StringComparison.OrdinalIgnoreCase)
            ? int.Parse(text.AsSpan(2), NumberStyles.HexNumber, CultureInfo.InvariantCulture)
            : int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    }

    public bool GetBool(string key, bool defaultValue = false) =>
        fields.TryGetValue(key, out var text) ? bool.Parse(text) : defaultValue;

    private static bool TrySplit(string text, out string key, out string value)
    {
        var at = text.IndexOf(SEPARATOR_CHAR);
        key = at < 0 ? "" : text[..at].Trim().ToUpperInvariant();
        value = text[(at + 1)..];
        if (key != PASSWORD_OPTION) value = value.Trim(); // a password may begin or end with blanks
        return at >= 0;
    }

    private static Dictionary<string, string> NewTable() => new(StringComparer.OrdinalIgnoreCase);
}
