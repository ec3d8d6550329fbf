namespace Corvane3.Data;

/// <summary>A list of bookmarks that the player has named.</summary>
public sealed class BookmarkListData
{
    public string Name { get; set; } = "";

    public List<int> Cards { get; set; } = [];
}
