using System.Globalization;
using Corvane3.Rules.Messages;

namespace Corvane3.Data;

/// <summary>The texts behind the numbers of the rules engine, in one language.</summary>
public sealed class StringTable
{
    /// <summary>Twice as long as any of the game's own. Packs bring texts, too, and every card has a copy of its sets' names to be searched.</summary>
    private const int MaxLength = 256;

    private readonly List<HashedString> entries = [];
    private readonly Dictionary<(string Region, int Code), string> contents = [];

    /// <summary>Where each code stands in <see cref="SetNames"/>.</summary>
    private readonly Dictionary<int, int> setPlaces;

    /// <summary>Reads lines of the form "!region code text"; all others are comments. The first text of a code stays.</summary>
    public StringTable(string text)
    {
        foreach (var line in text.Replace("\r", "").Split('\n'))
        {
            if (line.Length < 2 || line[0] != '!') continue;
            if (line[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var region, var number, .. { Length: > 0 } words]) continue;
            var entry = new HashedString(region, StringToInt(number), MessageWriter.Fit(string.Join(' ', words), MaxLength).ToString());
            if (contents.TryAdd((entry.region, entry.hashCode), entry.content)) entries.Add(entry);
        }
        SetNames = [.. entries.Where(entry => entry is { region: "setname", hashCode: not 0 }).Select(entry => (entry.hashCode, entry.content.Split('\t')[0]))];
        setPlaces = SetNames.Index().ToDictionary(set => set.Item.Code, set => set.Index);
    }

    public IReadOnlyList<HashedString> Entries => entries;

    /// <summary>Without a set 0, such as a code with a typing mistake makes: every card of fewer than four sets would belong to it.</summary>
    public IReadOnlyList<(int Code, string Name)> SetNames { get; }

    /// <summary>Returns a text; empty for an unknown code.</summary>
    public string Get(string region, int code) => contents.GetValueOrDefault((region, code), "");

    /// <summary>The names of the up to four sets that a set code holds, joined by "|".</summary>
    public string GetSetName(long setCode)
    {
        var places = new List<int>();
        for (var part = 0; part < 4; part++)
            if (setPlaces.TryGetValue((int)(setCode >> part * 16 & 0xFFFF), out var place)) places.Add(place);
        places.Sort();
        return string.Join('|', places.Select(place => SetNames[place].Name));
    }

    /// <summary>Parses a number, decimal or hexadecimal behind "0x"; 0 for anything else.</summary>
    public static int StringToInt(string text)
    {
        if (text.Length > 2 && text.StartsWith("0x", StringComparison.Ordinal))
            return uint.TryParse(text.AsSpan(2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits) ? unchecked((int)bits) : 0;
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
