using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Corvane3.Utility;

public static partial class Tools
{
    /// <summary>Cuts a command line at its blanks, except for those in quotes.</summary>
    [Contract] public static string[] SplitWithPreservedQuotes(string text)
    {
        var pieces = new List<string>();
        var inQuotes = false;
        var start = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '"') inQuotes = !inQuotes;
            if (text[i] != ' ' || inQuotes) continue;
            pieces.Add(text[start..i]);
            start = i + 1;
        }
        pieces.Add(text[start..]);
        return [.. pieces.Select(piece => piece.Replace("\"", ""))];
    }

    [Contract] public static bool StringIsAlphaNumeric(string text) => AlphaNumeric().IsMatch(text);

    [Contract] public static bool StringIsLowerAlphaNumeric(string text) => LowerAlphaNumeric().IsMatch(text);

    /// <summary>Formats JSON with one member a line. Any other text comes back unchanged.</summary>
    [Contract] public static string FormatJsonString(string text)
    {
        try { return JsonNode.Parse(text)?.ToJsonString(Json.Options) ?? text; }
        catch (JsonException) { return text; }
    }

    /// <summary>Drops the first lines that are not empty, and all empty ones. A text with fewer lines stays as it is.</summary>
    [Contract] public static string RemoveFirstLines(string text, int linesToRemove)
    {
        if (string.IsNullOrEmpty(text) || linesToRemove < 1) return text;
        var lines = text.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries);
        return lines.Length < linesToRemove ? text : string.Join(text.Contains("\r\n") ? "\r\n" : "\n", lines.Skip(linesToRemove));
    }

    [Contract] public static string MergeWithNewLine(string? first, string? second) =>
        string.Join(Environment.NewLine, new[] { first, second }.Where(text => !string.IsNullOrWhiteSpace(text)));

    /// <summary>"99+" for a number above 99.</summary>
    public static string GetNormalizedNumText(int num, int maxNum) =>
        num > maxNum && num >= 0 ? maxNum.ToString(CultureInfo.InvariantCulture) + "+" : Math.Max(num, 0).ToString(CultureInfo.InvariantCulture);

    /// <summary>The number that a text begins with.</summary>
    [Contract] public static int? ExtractLeadingInt(string? text)
    {
        var digits = string.Concat((text ?? "").TakeWhile(char.IsDigit));
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    [GeneratedRegex("^[A-Za-z0-9]+$")]
    private static partial Regex AlphaNumeric();

    [GeneratedRegex("^[a-z0-9]+$")]
    private static partial Regex LowerAlphaNumeric();
}
