using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>Knows which card codes were replaced by others, and brings old decks up to date.</summary>
public sealed partial class CardCodeChanges(DataFolder folder, CardStore cards)
{
    private const string FileName = "Data/idChangelog.jsonp";
    private const int LastNonCode = 100;

    private readonly Lock gate = new();
    private Dictionary<int, int>? changes;

    /// <summary>Forgets the list when a new one has come; the next use reads it.</summary>
    public void SetDirty()
    {
        lock (gate) changes = null;
    }

    /// <summary>The code that has replaced this one, provided that the database knows it.</summary>
    public int ToOfficial(int code) =>
        Changes.TryGetValue(code, out var current) && cards.GetRaw(current) != null ? current : code;

    /// <summary>Replaces old codes in place, and counts them.</summary>
    public int NormalizeList(List<int> codes)
    {
        var known = Changes;
        var changed = 0;
        for (var i = 0; i < codes.Count; i++)
        {
            if (!known.TryGetValue(codes[i], out var current) || current == codes[i]) continue;
            codes[i] = current;
            changed++;
        }
        return changed;
    }

    /// <summary>Replaces old codes in a deck file and leaves everything else in it as it is. The result is their number.</summary>
    public int NormalizeZdkFile(string path)
    {
        if (Changes.Count == 0 || string.IsNullOrEmpty(path) || !File.Exists(folder.PathOf(path))) return 0;
        var text = DeckFiles.ReadText(folder.PathOf(path));
        var lines = text.Replace("\r\n", "\n").Split('\n');
        var changed = 0;
        var inCards = false;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].AsSpan().TrimStart();
            if (line.StartsWith("#main") || line.StartsWith("#extra") || line.StartsWith("!side")) inCards = true;
            else if (CardLine().Match(lines[i]) is not { Success: true } card)
            {
                if (line is ['#' or '!', ..]) inCards = false;
            }
            else if (inCards && int.TryParse(card.Groups[2].ValueSpan, CultureInfo.InvariantCulture, out var code)
                && code > LastNonCode && ToOfficial(code) is var current && current != code)
            {
                lines[i] = card.Groups[1].Value + current.ToString(CultureInfo.InvariantCulture) + card.Groups[3].Value;
                changed++;
            }
        }
        if (changed > 0) SafeFile.WriteText(folder.PathOf(path), '\uFEFF' + string.Join(text.Contains("\r\n") ? "\r\n" : "\n", lines));
        return changed;
    }

    private Dictionary<int, int> Changes
    {
        get
        {
            lock (gate) return changes ??= Load();
        }
    }

    private Dictionary<int, int> Load()
    {
        var path = folder.PathOf(FileName);
        if (!File.Exists(path)) return [];
        try { return Json.Read<Dictionary<int, int>>(File.ReadAllText(path)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warn($"[ZDK_Helper] Failed to load mappings: {failure.Message}");
            return [];
        }
    }

    [GeneratedRegex(@"^(\s*(?:#\s*)?)([0-9]+)(\s*)$")]
    private static partial Regex CardLine();
}
