using static Corvane3.Data.CardRarity;

namespace Corvane3.Data;

/// <summary>How the player wants cards to be printed, and the bookmarked cards. Every change is saved at once.</summary>
public sealed class CardMarks(DataFolder folder, CardStore cards, Func<CardSorter> orders)
{
    private const string FilePath = "Data/Rarity.json";

    private readonly Lock gate = new();
    private RarityCards? marks;

    private Exception? unread;

    /// <summary>The list that bookmarks go to; empty for the one without a name.</summary>
    public string Current { get; private set; } = "";

    public List<string> Names => [.. Marks.BookmarkLists.Select(list => list.Name)];

    public void Save()
    {
        var place = folder.PathOf(FilePath);
        try
        {
            if (unread is null) Json.SaveToFile(place, Marks);
            else folder.ReportNoAccess(place, unread);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(place, failure);
        }
    }

    public Rarity GetRarity(int card)
    {
        foreach (var (rarity, list) in Printed)
        {
            if (list.Contains(card)) return rarity;
        }
        return Rarity.Normal;
    }

    public void SetRarity(int card, Rarity rarity)
    {
        foreach (var (other, list) in Printed)
        {
            list.RemoveAll(code => code == card);
            if (other == rarity) list.Add(card);
        }
        Save();
    }

    public void BookmarkCard(int card)
    {
        if (ListOf(Current) is not { } list) return;
        if (!list.Contains(card)) list.Add(card);
        Save();
    }

    public void UnbookmarkCard(int card)
    {
        if (ListOf(Current) is not { } list) return;
        list.Remove(card);
        Save();
    }

    public int ToggleCardTo(int card, string listName)
    {
        var list = ListOf(listName);
        var removed = list?.Remove(card) == true;
        if (!removed) list?.Add(card);
        Save();
        return list == null ? 0 : removed ? 2 : 1;
    }

    /// <summary>The cards of a list, or of the one without a name for the empty text.</summary>
    public List<int>? ListOf(string listName) => listName == "" ? Marks.BookCards : Find(listName)?.Cards;

    public BookmarkListData? Find(string listName)
    {
        var name = listName.Trim();
        return name == "" ? null : Marks.BookmarkLists.Find(list => IsSame(list.Name, name));
    }

    public bool Add(string listName)
    {
        var name = listName.Trim();
        if (name == "" || Find(name) != null) return false;
        Marks.BookmarkLists.Add(new BookmarkListData { Name = name });
        Save();
        return true;
    }

    public bool Rename(string oldName, string newName)
    {
        var name = newName.Trim();
        if (Find(oldName) is not { } list || name == "" || Find(name) is { } other && other != list) return false;
        if (Current == list.Name) Current = name;
        list.Name = name;
        Save();
        return true;
    }

    public bool Delete(string listName)
    {
        if (Find(listName) is not { } list) return false;
        Marks.BookmarkLists.Remove(list);
        if (Current == list.Name) Current = "";
        Save();
        return true;
    }

    public void SetCurrent(string listName)
    {
        if (listName == "" || Names.Contains(listName)) Current = listName;
    }

    /// <summary>Bookmarks of cards that no database holds now are kept, but not shown.</summary>
    public List<int> GetBookCards(string listName, SortOrder order)
    {
        var known = (ListOf(listName.Trim()) ?? []).Select(cards.GetRaw).OfType<Duel.ArcanSharp.Card>().ToList();
        known.Sort(orders().Get(order));
        return [.. known.Select(card => card.Id)];
    }

    private RarityCards Marks
    {
        get
        {
            lock (gate) return marks ??= Json.ReadKept<RarityCards>(folder.PathOf(FilePath), out unread) is { } read ? Mended(read) : new();
        }
    }

    private (Rarity Rarity, List<int> Cards)[] Printed =>
    [
        (Rarity.Shine, Marks.ShineCards),
        (Rarity.Royal, Marks.RoyalCards),
        (Rarity.Gold, Marks.GoldCards),
        (Rarity.Millennium, Marks.MillenniumCards),
    ];

    /// <summary>Corrects mistakes of files edited by hand: missing lists, duplicate cards, names that differ only in case.</summary>
    private static RarityCards Mended(RarityCards read) => new()
    {
        ShineCards = read.ShineCards ?? [],
        RoyalCards = read.RoyalCards ?? [],
        GoldCards = read.GoldCards ?? [],
        MillenniumCards = read.MillenniumCards ?? [],
        BookCards = [.. (read.BookCards ?? []).Distinct()],
        BookmarkLists =
        [
            .. (read.BookmarkLists ?? []).Where(list => !string.IsNullOrWhiteSpace(list?.Name))
                .GroupBy(list => list.Name.Trim(), StringComparer.InvariantCultureIgnoreCase)
                .Select(same => new BookmarkListData { Name = same.Key, Cards = [.. same.SelectMany(list => list.Cards ?? []).Distinct()] }),
        ],
    };

    private static bool IsSame(string name, string other) => string.Equals(name, other, StringComparison.InvariantCultureIgnoreCase);
}
