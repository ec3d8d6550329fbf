using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>The view of the appearance screen: a page for the name, one for each kind of item, and one for a deck's showcase cards.</summary>
public sealed class AppearanceUI : ChooserUI
{
    private const string NamePage = "PlayerName", PickupPage = "Pickup";

    private static readonly string[] PlayerPages = [NamePage, "Wallpaper", "Face", "Frame"], DeckPages = ["Case", PickupPage];

    /// <summary>What solo duels take from the opponent's deck.</summary>
    private static readonly string[] SoloPages = ["Field", "Grave", "Stand", "Mate"];

    /// <summary>Once a visit is enough: players try many looks in a row.</summary>
    private bool hasToldOfDecks;

    public string currentContent { get; private set; } = NamePage;

    public bool InPickupPage => currentContent == PickupPage;

    public AppearanceDetail Detail => Manager!.GetElement<AppearanceDetail>("Details")!;

    public TextInput InputPlayerName => Manager!.GetElement<TextInput>("InputFieldPlayerName")!;

    private static Program Game => Program.instance;

    private static Option<string> PlayerName => SeatOptions.PlayerName(Appearance.Mode, Appearance.player);

    private SelectionToggle ToggleOverwrite => Manager!.GetElement<SelectionToggle>("ToggleOverwrite")!;

    public override void ShowEvent()
    {
        base.ShowEvent();
        hasToldOfDecks = false;
        Title!.Text = Appearance.condition switch
        {
            Appearance.Condition.Watch => Loc.Text("Watching Appearance"),
            Appearance.Condition.Replay => Loc.Text("Replay Appearance"),
            Appearance.Condition.DeckEditor => Loc.Text("Deck Appearance"),
            _ => Loc.Text("Duel Appearance"),
        };
        if (Config.Get(GameOptions.OverrideDeckAppearance)) ToggleOverwrite.SetToggleOn(callEvent: false);
        else ToggleOverwrite.SetToggleOff(callEvent: false);
        foreach (var tab in Tabs) tab.Node.Active = !(Appearance.IsEditingDeck ? PlayerPages : DeckPages).Contains(tab.page);
        Appearance.player = FirstSeat.playerCode;
        FirstSeat.SetToggleOn(callEvent: false);
        Tabs.First(tab => tab.page == (Appearance.IsEditingDeck ? PickupPage : NamePage)).SetToggleOn();
    }

    public override void HideEvent()
    {
        base.HideEvent();
        var wallpaper = Config.Get(ClientOptions.Wallpaper);
        if (!Appearance.IsEditingDeck && wallpaper != Game.ui_.currentWallpaper) Game.ui_.ChangeWallpaper(wallpaper);
    }

    public override void SwitchPlayer(string seat)
    {
        InputPlayerName.EndEditing();
        Appearance.player = seat;
        ShowPage(currentContent);
    }

    public override void ShowPage(string page)
    {
        currentContent = page;
        var items = AppearancePage.Named(page);
        SeatRow.Active = !Appearance.IsEditingDeck && items?.Kind != Items.ItemType.Wallpaper;
        Part("Pages").Rect!.OffsetMax = Part("Pages").Rect!.OffsetMax with { Y = SeatRow.Active ? -SeatRow.Rect!.Height : 0 };
        ToggleOverwrite.Node.Active = Appearance.condition == Appearance.Condition.Duel && Appearance.player == "0" && items?.OfDeck is not null;
        Part("SoloHint").Active = Appearance.condition == Appearance.Condition.Duel && Appearance.player == "1" && SoloPages.Contains(page);
        (Part("ItemPage").Active, Part("NameTable").Active, Part("PickupPage").Active) = (items is not null, page == NamePage, page == PickupPage);
        if (items is not null) ShowItems(items);
        else if (page == NamePage) ShowName();
        else Manager!.GetElement<DeckPickup>("DeckPickup")!.SetDeck(AppearancePage.EditedDeck);
    }

    public override Control? GetCurrentContentItem() => currentContent switch
    {
        NamePage => InputPlayerName,
        PickupPage => Manager!.GetElement<Control>("ButtonPickupChange"),
        _ => base.GetCurrentContentItem(),
    };

    public override void SelectBelowTiles() => MoveFocusTo(ToggleOverwrite.Selectable);

    public void SetOverride(bool on)
    {
        Config.Set(GameOptions.OverrideDeckAppearance, on);
        AppearancePage.AnnounceToRoom();
    }

    public void SavePlayerName(string name) => Config.Set(PlayerName, string.IsNullOrWhiteSpace(name) ? "" : name);

    public void OnPickupChange() => Game.ShiftToServant(Game.deckBrowser);

    internal void Choose(int code)
    {
        var page = AppearancePage.Named(currentContent)!;
        if (!hasToldOfDecks && code != page.Chosen && ToggleOverwrite.Node.Active && !Config.Get(GameOptions.OverrideDeckAppearance))
        {
            Notify.Done(Loc.Text("In duels each deck keeps its own look. Tick the box below to see your choice there."));
            hasToldOfDecks = true;
        }
        Track(page.ChooseAsync(code));
    }

    private void ShowItems(AppearancePage page)
    {
        // Frames are shown around the seat's face, so each face has tiles of its own.
        var pool = page.Kind == Items.ItemType.Frame ? $"{page.Name} {Appearance.player} {AppearancePage.Named("Face")!.Chosen}" : page.Name;
        var tiles = ShowTiles(pool, () => page.Options().Select(MakeTile));
        if (Appearance.player.StartsWith('0'))
        {
            foreach (var tile in tiles.Where(tile => tile.Option.IsOpponentOnly)) tile.Node.Active = false;
        }
        if (tiles.Find(tile => tile.Node.Active && tile.Option.Code == page.Chosen) is { } chosen) chosen.Mark();
        else Detail.SetItem(null);
    }

    private SelectionToggle_AppearanceItem MakeTile(AppearanceOption option, int index)
    {
        var tile = AddTile<SelectionToggle_AppearanceItem>("ItemAppearance");
        tile.Refresh(option, framesToWait: index);
        return tile;
    }

    private void ShowName()
    {
        InputPlayerName.SetText(Config.Get(PlayerName), tells: false);
        Manager!.GetElement<Label>("TextInputHint")!.Text = Appearance.player switch
        {
            "1" => Loc.Text("Enter your opponent's name. Leave it empty to show the real one:"),
            "0Tag" => Loc.Text("Enter your partner's name. Leave it empty to show the real one:"),
            "1Tag" => Loc.Text("Enter the opponent's partner's name. Leave it empty to show the real one:"),
            _ => Loc.Text("Enter your name:"),
        };
        Track(ShowProfileAsync());
    }

    private async Task ShowProfileAsync()
    {
        var (seat, picture) = (PlayerName, Manager!.GetElement<Picture>("ImageProfile")!);
        var profile = await ItemPreview.LoadProfileAsync();
        if (seat == PlayerName) ItemPreview.Show(picture, profile);
    }
}
