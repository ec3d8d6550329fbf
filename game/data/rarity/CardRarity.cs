namespace Corvane3.Data;

/// <summary>How cards are printed and which are bookmarked, for the running program. See <see cref="CardMarks"/>.</summary>
public static class CardRarity
{
    public enum Rarity
    {
        Unknown = 0,
        Normal = 1,
        Shine = 2,
        Royal = 4,
        Gold = 8,
        Millennium = 16,
    }

    private static CardMarks Marks => DataFolder.Current.GameData.Marks;

    [Contract] public static void Save() => Marks.Save();

    public static Rarity GetRarity(int card) => Marks.GetRarity(card);

    public static void SetRarity(int card, Rarity rarity) => Marks.SetRarity(card, rarity);

    /// <summary>Adds the card to the current list.</summary>
    public static void BookmarkCard(int card) => Marks.BookmarkCard(card);

    /// <summary>Takes the card out of the current list.</summary>
    public static void UnbookmarkCard(int card) => Marks.UnbookmarkCard(card);

    /// <summary>Whether the current list holds the card.</summary>
    public static bool CardBookmarked(int card) => CardInBookmarkList(card, GetCurrentBookListName());

    /// <summary>1 when the card was added, 2 when it was taken out, 0 when there is no such list.</summary>
    public static int ToggleCardTo(int card, string listName) => Marks.ToggleCardTo(card, listName);

    public static bool CardInBookmarkList(int card, string listName) => Marks.ListOf(listName)?.Contains(card) == true;

    public static bool BookmarkListExists(string listName) => Marks.Find(listName) != null;

    public static List<string> GetBookmarkListNames() => Marks.Names;

    /// <summary>False without a name, and when the name is taken.</summary>
    public static bool AddBookmarkList(string listName) => Marks.Add(listName);

    public static bool RenameBookmarkList(string oldName, string newName) => Marks.Rename(oldName, newName);

    public static bool DeleteBookmarkList(string listName) => Marks.Delete(listName);

    /// <summary>The cards of the current list that are known, in the given order.</summary>
    public static List<int> GetBookCards(SortOrder order = SortOrder.ByType) => GetBookCards(GetCurrentBookListName(), order);

    public static List<int> GetBookCards(string listName, SortOrder order = SortOrder.ByType) => Marks.GetBookCards(listName, order);

    /// <summary>Chooses a list. An empty name stands for the list without one. A name that no list has changes nothing.</summary>
    public static void SetCurrentBookListName(string listName) => Marks.SetCurrent(listName);

    public static string GetCurrentBookListName() => Marks.Current;
}
