using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    public string SearchName = "";
    public string SearchDesc = "";
    public string SearchSet = "";
    public bool SearchNameAscii;
    public bool SearchDescAscii;
    public bool SearchSetAscii;
    public bool searchCached;

    // None where only the slow comparison gives the right answer.
    internal string? FoldedName;
    internal string? FoldedDesc;
    internal string? FoldedSet;

    /// <summary>Prepares the texts once, so that a search does not do it for every card.</summary>
    public void EnsureSearchCache()
    {
        if (searchCached) return;
        (SearchName, SearchNameAscii, FoldedName) = Prepare(Name);
        (SearchDesc, SearchDescAscii, FoldedDesc) = Prepare(Desc);
        (SearchSet, SearchSetAscii, FoldedSet) = Prepare(strSetName);
        searchCached = true;
    }

    public void ClearSearchCache() => searchCached = false;

    private static (string Lowered, bool IsAscii, string? Folded) Prepare(string? text)
    {
        if (string.IsNullOrEmpty(text)) return ("", true, "");
        var lowered = text.ToLowerInvariant();
        return CardsManager.IsAscii(text) ? (lowered, true, lowered) : (lowered, false, TextFolding.Fold(text));
    }
}
