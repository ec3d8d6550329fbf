using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>The system texts of the digital edition, by language and key. A language is read when it is first asked for.</summary>
public sealed class EditionTexts(DataFolder folder)
{
    private const string Marker = "[IDS_SYS.";

    private readonly ConcurrentDictionary<string, IReadOnlyDictionary<string, string>> languages = new();

    /// <summary>Empty for an unknown key.</summary>
    public string Get(string key, string language) => languages.GetOrAdd(language, Read).GetValueOrDefault(key, "");

    private IReadOnlyDictionary<string, string> Read(string language)
    {
        var path = folder.PathOf($"Data/locales/{language}/IDS/IDS_SYS.txt");
        if (!File.Exists(path)) return new Dictionary<string, string>();
        try { return Parse(File.ReadAllText(path)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return new Dictionary<string, string>();
        }
    }

    /// <summary>A key's text is the last line before the next key; a key without a line repeats the text before.</summary>
    private static Dictionary<string, string> Parse(string text)
    {
        var texts = new Dictionary<string, string>();
        string? open = null;
        var last = "";
        foreach (var line in text.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (KeyIn(line) is not { } key) { last = line; continue; }
            if (open != null) texts[open] = last;
            open = key;
        }
        if (open != null) texts[open] = last;
        return texts;
    }

    private static string? KeyIn(string line)
    {
        var start = line.IndexOf(Marker, StringComparison.Ordinal);
        if (start < 0) return null;
        start += Marker.Length;
        var end = line.IndexOf(']', start);
        return end < 0 ? null : line[start..end];
    }
}
