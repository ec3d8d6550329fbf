using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>How the collection is filtered and ordered. It outlives the editor's view, but not the program.</summary>
public sealed class CollectionQuery
{
    public SortOrder SortOrder { get; set; } = SortOrder.ByType;

    /// <summary>Empty, or one number for each <see cref="CardFilterEntry"/>.</summary>
    public IReadOnlyList<long> filters { get; set; } = [];

    /// <summary>Empty for all packs.</summary>
    public string packName { get; set; } = "";

    public CardCollectionView.Area LastArea { get; set; }

    /// <summary>Where the filter popup was scrolled to: 1 is the top.</summary>
    public float FilterScrollPosition { get; set; } = 1;

    public bool IsFiltered => filters.Count > 0 || packName != "";

    /// <summary>The codes of the matching cards, the best match first.</summary>
    /// <param name="among">Null searches all cards.</param>
    public List<int> Find(string text, IEnumerable<int>? among = null)
    {
        var banlist = BanlistManager.MarkingBanlist;
        var found = among is null ? CardsManager.Search(text, filters, banlist, packName) : CardsManager.Search(text, filters, banlist, packName, among);
        return [.. CardSearchRank.Ranked(CardsManager.Sorted(found, SortOrder), text).Select(card => card.Id)];
    }
}
