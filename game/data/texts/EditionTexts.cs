using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>The texts of the digital edition, by table, language and key. A table is read when it is first asked for.</summary>
public sealed class EditionTexts(DataFolder folder)
{
    private const string SystemTable = "IDS_SYS";

    private readonly ConcurrentDictionary<(string Table, string Language), IReadOnlyDictionary<string, string>> tables = new();

    /// <summary>Returns a text; empty for an unknown key.</summary>
    public string Get(string key, string language, string table = SystemTable) => tables.GetOrAdd((table, language), Read).GetValueOrDefault(key, "");

    private IReadOnlyDictionary<string, string> Read((string Table, string Language) from)
    {
        var path = folder.PathOf($"Data/locales/{from.Language}/IDS/{from.Table}.txt");
        if (!File.Exists(path)) return new Dictionary<string, string>();
        try { return Parse(File.ReadAllText(path), $"[{from.Table}."); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return new Dictionary<string, string>();
        }
    }

    /// <summary>A key's text is the last line before the next key; a key without a line repeats the text before.</summary>
    private static Dictionary<string, string> Parse(string text, string marker)
    {
        var texts = new Dictionary<string, string>();
        string? open = null;
        var last = "";
        foreach (var line in text.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (KeyIn(line, marker) is not { } key) { last = line; continue; }
            if (open != null) texts[open] = last;
            open = key;
        }
        if (open != null) texts[open] = last;
        return texts;
    }

    private static string? KeyIn(string line, string marker)
    {
        var start = line.IndexOf(marker, StringComparison.Ordinal);
        if (start < 0) return null;
        start += marker.Length;
        var end = line.IndexOf(']', start);
        return end < 0 ? null : line[start..end];
    }
}
