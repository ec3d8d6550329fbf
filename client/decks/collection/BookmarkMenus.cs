using Corvane3.Data;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The player's bookmark lists: marking cards, and the popups that choose, create, rename and delete lists.</summary>
public sealed class BookmarkMenus
{
    private const string DefaultList = "", MarkedColor = "g", ActionColor = "b", DeleteColor = "r";

    /// <summary>A list has changed, or another one is active.</summary>
    public event Action? Changed;

    private static string ActiveList => CardRarity.GetCurrentBookListName();

    private static IEnumerable<string> Lists => CardRarity.GetBookmarkListNames().Prepend(DefaultList);

    private static UIManager Ui => Program.instance.ui_;

    public static string GetBookmarkDropdownButtonText() => $"{DisplayName(ActiveList)} ({CardRarity.GetBookCards().Count})";

    /// <summary>Trims the name. On false the player has been told what is wrong with it.</summary>
    /// <param name="ignoreListName">A list that does not count as taken, because it is being renamed.</param>
    public static bool TryNormalizeBookmarkListName(string? listName, out string normalized, string ignoreListName = "")
    {
        normalized = listName?.Trim() ?? "";
        var problem = normalized == "" ? Loc.Text("Enter a name for the list.")
            : normalized.Contains(':') ? Loc.Text("The name can't contain “:”.")
            : normalized.AsSpan().ContainsAny('\r', '\n') ? Loc.Text("The name must fit on one line.")
            : CardRarity.BookmarkListExists(normalized) && !IsSame(normalized, ignoreListName) ? Loc.Text("There is already a list of that name.")
            : null;
        if (problem is not null) Notify.Warn(problem);
        return problem is null;
    }

    public void BookmarkCard(int code) => Change(() => CardRarity.BookmarkCard(code));

    public void UnbookmarkCard(int code) => Change(() => CardRarity.UnbookmarkCard(code));

    /// <summary>Lets the player add the card to any list, or take it off.</summary>
    /// <param name="showsNew">A new list becomes the active one, because the player has the lists in sight.</param>
    public void ShowBookmarkListSelection(int code, bool showsNew) => ShowMenu(Loc.Text("Choose a list to add this card to, or to take it off"),
    [
        .. Lists.Select(list => ListEntry(list, CardRarity.CardInBookmarkList(code, list), () => CardRarity.ToggleCardTo(code, list))),
        (new Choice(Loc.Text("New List with This Card"), ActionColor), () => CreateBookmarkList(list =>
        {
            CardRarity.ToggleCardTo(code, list);
            if (showsNew) CardRarity.SetCurrentBookListName(list);
        })),
    ]);

    /// <summary>Lets the player choose the active list, and manage the lists.</summary>
    public void ShowBookmarkListMenu()
    {
        var entries = Lists.Select(list => ListEntry(list, list == ActiveList, () => CardRarity.SetCurrentBookListName(list))).ToList();
        entries.Add((new Choice(Loc.Text("New List"), ActionColor), () => CreateBookmarkList(CardRarity.SetCurrentBookListName)));
        if (ActiveList != DefaultList)
        {
            entries.Add((new Choice(Loc.Text("Rename List"), ActionColor), RenameBookmarkList));
            entries.Add((new Choice(Loc.Text("Delete List"), DeleteColor), DeleteActiveBookmarkList));
        }
        ShowMenu(GetBookmarkDropdownButtonText(), entries);
    }

    private static string DisplayName(string list) => list == DefaultList ? Loc.Text("Default List") : list;

    private static bool IsSame(string list, string other) => string.Equals(list, other, StringComparison.InvariantCultureIgnoreCase);

    private static void ShowMenu(string message, List<(Choice Choice, Action Run)> entries) =>
        Ui.Choose(Loc.Text("Favourite Lists"), message, entries.ConvertAll(entry => entry.Choice), index => entries[index].Run());

    private (Choice Choice, Action Run) ListEntry(string list, bool isMarked, Action change) =>
        (new Choice(DisplayName(list), isMarked ? MarkedColor : ""), () => Change(change));

    private void CreateBookmarkList(Action<string> use) => Ui.Prompt(Loc.Text("New List"), "", typed =>
    {
        if (TryNormalizeBookmarkListName(typed, out var list) && CardRarity.AddBookmarkList(list)) Change(() => use(list));
    });

    private void RenameBookmarkList() => Ui.Prompt(Loc.Text("Rename List"), ActiveList, typed =>
    {
        if (TryNormalizeBookmarkListName(typed, out var list, ActiveList)) Change(() => CardRarity.RenameBookmarkList(ActiveList, list));
    });

    private void DeleteActiveBookmarkList()
    {
        var question = CardRarity.GetBookCards().Count switch
        {
            0 => Loc.Text("This list is empty. Delete it?"),
            1 => Loc.Text("This list holds one card. Delete the list?"),
            var count => Loc.Text("This list holds [?] cards. Delete the list?", $"{count}"),
        };
        Ui.Confirm(Loc.Text("Delete List"), $"{ActiveList}\n{question}", Loc.Text("OK"), Loc.Text("Cancel"), warning: true,
            onYes: () => Change(() => CardRarity.DeleteBookmarkList(ActiveList)));
    }

    private void Change(Action change)
    {
        change();
        Changed?.Invoke();
    }
}
