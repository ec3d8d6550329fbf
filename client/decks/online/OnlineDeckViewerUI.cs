using System.Globalization;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Rules.Messages;

namespace Corvane3.UI;

/// <summary>The view of the online deck list: two search fields over a grid of tiles.</summary>
public sealed class OnlineDeckViewerUI : DeckGridUI
{
    /// <summary>No deck file has a longer name. All letters are measured, though a tile has room for twenty, and other users can send thousands.</summary>
    private const int MaxNameLength = 200;

    public TextInput InputDeckName => Part<TextInput>("InputFieldDeckName");

    public TextInput InputDeckAuthor => Part<TextInput>("InputFieldDeckAuthor");

    private static OnlineDeckViewer Viewer => Program.instance.onlineDeckViewer;

    public void Print()
    {
        var decks = Viewer.decks ?? [];
        TextDeckNumValue.Text = Text(decks.Length);
        PrintRows([.. decks.Select(RowOf)]);
        ShowStatus(Loc.Text("No decks found."));
        Viewer.lastSelectedDeckItem = superScrollView.GetItemByIndex(0) as SelectionToggle_DeckOnline;
        if (Viewer.NeedResponseInput()) Viewer.Select(false);
    }

    /// <summary>Says why the grid is empty. A grid with tiles shows no status.</summary>
    public void ShowStatus(string status) => ShowNote(superScrollView.items.Count == 0 ? status : "");

    public void OnSearchSubmit() => Viewer.RefreshList();

    public override void ItemOnListRefresh(string[] task, Node item)
    {
        var tile = item.Get<SelectionToggle_DeckOnline>()!;
        tile.deckName = task[0];
        tile.deckAuthor = task[1];
        tile.deckId = task[2];
        tile.deckCase = Number(task[3]);
        (tile.card0, tile.card1, tile.card2) = (Number(task[4]), Number(task[5]), Number(task[6]));
        (tile.protector, tile.like, tile.lastDate) = (task[7], Number(task[8]), task[9]);
        tile.Refresh();
    }

    private static string[] RowOf(OnlineDeck.OnlineDeckData deck) =>
    [
        Short(deck.deckName), Short(deck.deckContributor), deck.deckId ?? "",
        Text(deck.deckCase == 0 ? Items.CODE_DEFAULT_DECK_CASE : deck.deckCase),
        Text(deck.deckCoverCard1), Text(deck.deckCoverCard2), Text(deck.deckCoverCard3),
        Text(deck.deckProtector == 0 ? Items.CODE_DEFAULT_PROTECTOR : deck.deckProtector),
        Text(deck.deckLike), deck.GetOnlineDeckLocalTime().ToString(CultureInfo.CurrentCulture),
    ];

    private static string Short(string? name) => MessageWriter.Fit(name, MaxNameLength).ToString();
}
