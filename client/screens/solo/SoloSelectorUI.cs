using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Server;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>
/// The solo screen's classic view: every bot of the list, and the options of a duel against it. The opponent from the page is chosen already,
/// and brings the same deck.
/// </summary>
public sealed class SoloSelectorUI : ListViewUI
{
    public const int DEFAULT_PORT = 7911, DEFAULT_LP = 8000, DEFAULT_HAND = 5, DEFAULT_DRAW = 1;

    /// <summary>The executor that plays any deck.</summary>
    private const string AnyDeckExecutor = "Lucky";

    private List<SoloSelector.BotInfo> printed = [];

    /// <summary>What <see cref="printed"/> was made for. Forgotten with the way back to the page, where another opponent may be chosen.</summary>
    private (IReadOnlyList<SoloSelector.BotInfo>? Bots, bool IsForRoom) printedFor;

    /// <summary>The row of the opponent from the page, or -1.</summary>
    private int seatedIndex;

    /// <summary>The deck that this opponent brings, whatever is chosen meanwhile for the one who plays any deck.</summary>
    private string seatedDeck = "";

    public bool IsLockHand => Element<SelectionToggle>("Settings/ToggleLockHand").isOn;

    public bool IsNoCheck => Element<SelectionToggle>("Settings/ToggleNoCheck").isOn;

    public bool IsNoShuffle => Element<SelectionToggle>("Settings/ToggleNoShuffle").isOn;

    private static SoloSelector Solo => Game.solo;

    private static bool IsForRoom => Solo.condition == SoloSelector.Condition.ForRoom;

    private SelectionButton ButtonDeck => Element<SelectionButton>("ButtonDeck");

    public static string GetAIDeck() => SoloReactUI.AiSeatDeckPath;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        Element<SelectionToggle>("Settings/ToggleNoCheck").SetQuietly(true);
    }

    public override void ShowEvent()
    {
        base.ShowEvent();
        Title!.Text = IsForRoom ? Loc.Text("Add an AI") : Loc.Text("House Rules");
        Element("Settings/RoomOptions").Active = !IsForRoom;
        Element<SelectionButton>("ButtonPlay").SetButtonText(IsForRoom ? Loc.Text("Give Them a Seat") : Loc.Text("Start the Duel"));
        ButtonDeck.SetButtonText(GetAIDeck() is { Length: > 0 } deck ? Loc.DeckTitle(deck) : Loc.Text("Choose a deck for this seat."));
        if (printedFor != (Solo.bots, IsForRoom)) Print();
    }

    public override void Hide(bool cover)
    {
        DuelLauncher.GiveUpJoin(); // the way back may lead to the page only
        base.Hide(cover);
        if (Solo.Face == ScreenFace.Page) printedFor = default;
    }

    public void Print()
    {
        printedFor = (Solo.bots, IsForRoom);
        printed = [.. Solo.bots];
        (seatedIndex, seatedDeck) = (IsForRoom ? -1 : Seat(SoloSelector.SeatedBot), GetAIDeck());
        PrintRows(printed.Count, seatedIndex);
    }

    public int GetPort() => ReadNumber("Port", 1, ushort.MaxValue, DEFAULT_PORT);

    public int GetLP() => ReadNumber("LP", 1, int.MaxValue, DEFAULT_LP);

    public int GetHand() => ReadNumber("Hand", 1, byte.MaxValue, DEFAULT_HAND);

    public int GetDraw() => ReadNumber("Draw", 0, byte.MaxValue, DEFAULT_DRAW);

    public override void OnPlay()
    {
        if (selectedIndex < 0 || !Solo.showing) return;
        var deck = ButtonDeck.Node.Active ? GetAIDeck() : selectedIndex == seatedIndex ? seatedDeck : null;
        if (IsForRoom) Solo.StartAIForRoom(selectedIndex, deck, IsLockHand);
        else if (TcpHelper.canJoin && Solo.StartAIForSolo(printed[selectedIndex], deck, ReadOptions())) DuelSeats.DeclareOpponentDeck(deck);
    }

    public void OnSelectAIDeck()
    {
        Game.deckSelector.SwitchCondition(DeckSelector.Condition.ForSolo);
        Game.ShiftToServant(Game.deckSelector);
    }

    public override void SelectOnRight() => Element<Control>("Settings/ToggleLockHand").Select();

    protected override void Refresh(ListRow row)
    {
        var (bot, shown) = (printed[row.index], (PictureRow)row);
        shown.Show(bot.name, bot.main0, character: bot.Character?.id);
        shown.ShowDifficulty(bot.flags);
    }

    protected override void ShowDetails(int index)
    {
        var bot = printed[index];
        Element<Label>("TextName").Text = bot.name;
        SetOverview(bot.desc);
        ShowPortraitAsync(index).Forget();
        ButtonDeck.Node.Active = bot.command["Deck"] == AnyDeckExecutor;
    }

    /// <summary>Puts the bot in the place of its own entry, or behind the others if it has none, and returns its row.</summary>
    private int Seat(SoloSelector.BotInfo? bot)
    {
        if (bot is null) return -1;
        var row = printed.FindIndex(listed => listed.name == bot.name);
        if (row < 0) (row, printed) = (printed.Count, [.. printed, bot]);
        else printed[row] = bot;
        return row;
    }

    private async Task ShowPortraitAsync(int index)
    {
        var picture = Element<Picture>("Portrait");
        picture.Node.Active = false;
        var portrait = await Game.ScriptPictures.Characters.LoadPortraitAsync(printed[index].Character?.id);
        if (!picture.Alive() || portrait is null || index != selectedIndex) return;
        picture.Texture = portrait;
        picture.Node.Active = true;
    }

    private SoloOptions ReadOptions() => new()
    {
        LockHand = IsLockHand,
        Port = GetPort() is not DEFAULT_PORT and var port ? port : null,
        Room = new RoomOptions { NoCheckDeck = IsNoCheck, NoShuffleDeck = IsNoShuffle, StartLp = GetLP(), StartHand = GetHand(), DrawCount = GetDraw() },
    };

    /// <summary>A text that is no number in the range is replaced by the default.</summary>
    private int ReadNumber(string name, int min, int max, int fallback) =>
        Element<TextInput>("Settings/InputField" + name).ReadNumber(min, max, fallback);
}
