namespace Corvane3.Data;

/// <summary>The content of "Data/Rarity.json": how cards are printed, and which are bookmarked.</summary>
public sealed class RarityCards
{
    public List<int> ShineCards { get; set; } = [];

    public List<int> RoyalCards { get; set; } = [];

    public List<int> GoldCards { get; set; } = [];

    public List<int> MillenniumCards { get; set; } = [];

    /// <summary>The bookmarks without a list of their own.</summary>
    public List<int> BookCards { get; set; } = [];

    public List<BookmarkListData> BookmarkLists { get; set; } = [];
}
