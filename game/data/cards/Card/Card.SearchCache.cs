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

    /// <summary>Lower-cases the texts once, so that a search does not do it for every card.</summary>
    public void EnsureSearchCache()
    {
        if (searchCached) return;
        (SearchName, SearchNameAscii) = Lowered(Name);
        (SearchDesc, SearchDescAscii) = Lowered(Desc);
        (SearchSet, SearchSetAscii) = Lowered(strSetName);
        searchCached = true;
    }

    public void ClearSearchCache() => searchCached = false;

    private static (string Text, bool Ascii) Lowered(string? text) =>
        ((text ?? "").ToLowerInvariant(), CardsManager.IsAscii(text));
}
