using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>The ids by which the edition's texts, voices and items name cards.</summary>
public sealed partial class EditionCardIds(DataFolder folder, CardStore cards)
{
    private const string CardsPath = "Data/cards.json";
    private const string AltPath = "Data/cards_Alt.json";
    private const string LitePath = "Data/cards_Lite.json";

    private readonly Lock gate = new();
    private OrderedDictionary<string, Id2Zdk>? ids;

    public bool HaveCid(int cid) => Ids.ContainsKey(Key(cid));

    /// <summary>The card's code here, or the id itself.</summary>
    public int GetZDK(int cid) => Ids.TryGetValue(Key(cid), out var card) ? card.id : cid;

    /// <summary>The edition's id of a card or of the card it is a print of; else the code itself.</summary>
    public int GetCID(int code)
    {
        var start = cards.Find(code) is { Alias: not 0 } print ? print.Alias : code;
        return Ids.Values.FirstOrDefault(card => card.id == start || card.id == code)?.cid ?? start;
    }

    /// <summary>Puts card names in the place of the references in an edition's text.</summary>
    public string ReplaceWithCardName(string text) =>
        CardReference().Replace(text.Replace(" get='name'", ""), reference =>
            int.TryParse(reference.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var cid) ? cards.Get(GetZDK(cid)).Name ?? "" : reference.Value);

    private OrderedDictionary<string, Id2Zdk> Ids
    {
        get
        {
            lock (gate) return ids ??= Load();
        }
    }

    /// <summary>The two lists are merged into a third, which is used as long as it is the newest.</summary>
    private OrderedDictionary<string, Id2Zdk> Load()
    {
        if (IsUpToDate() && Read(LitePath) is { Count: > 0 } merged) return merged;
        var all = Read(CardsPath);
        foreach (var (cid, card) in Read(AltPath)) all[cid] = card;
        if (all.Count == 0) return all;
        try { SafeFile.WriteText(folder.PathOf(LitePath), JsonSerializer.Serialize(all)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(LitePath, failure);
        }
        return all;
    }

    private bool IsUpToDate()
    {
        var merged = File.GetLastWriteTimeUtc(folder.PathOf(LitePath));
        return File.GetLastWriteTimeUtc(folder.PathOf(CardsPath)) <= merged && File.GetLastWriteTimeUtc(folder.PathOf(AltPath)) <= merged;
    }

    private OrderedDictionary<string, Id2Zdk> Read(string path)
    {
        try { return Json.Read<OrderedDictionary<string, Id2Zdk>>(File.ReadAllText(folder.PathOf(path))); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return [];
        }
    }

    private static string Key(int cid) => cid.ToString(CultureInfo.InvariantCulture);

    [GeneratedRegex("<card mrk='([0-9]+)'/>")]
    private static partial Regex CardReference();
}
