using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    /// <summary>The name in small letters.</summary>
    public string SearchName = "";

    // Folded texts; none where only a slow comparison gives the right answer.
    internal string? FoldedName;
    internal string? FoldedDesc;
    internal string? FoldedSet;

    private bool searchCached;

    /// <summary>Prepares the texts once, so that a search does not do it for every card.</summary>
    public void EnsureSearchCache()
    {
        if (searchCached) return;
        SearchName = (Name ?? "").ToLowerInvariant();
        FoldedName = TextFolding.Fold(Name ?? "");
        FoldedDesc = TextFolding.Fold(Desc ?? "");
        FoldedSet = TextFolding.Fold(strSetName);
        searchCached = true;
    }

    public void ClearSearchCache() => searchCached = false;
}
