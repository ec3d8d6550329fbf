using Corvane3.Engine.Elements;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The classic room: its rules, up to four seats, and the buttons to get ready, watch, add an AI and start.</summary>
public sealed class RoomServantUI : ServantUI
{
    public const string LABEL_TXT_ROOMINFO = "TextRoomInfo", LABEL_SBN_DECKSELECTOR = "DeckSelector", LABEL_SBN_ADDBOT = "ButtonAddBot";
    public const string LABEL_SBN_TODUEL = "ButtonToDuel", LABEL_SBN_READY = "ButtonReady", LABEL_SBN_TOWATCH = "ButtonToWatch";
    public const string LABEL_SBN_START = "ButtonStart";

    private RoomServant room = null!;
    private bool isReadyQuiet;

    public Label TextRoomInfo => Manager!.GetElement<Label>(LABEL_TXT_ROOMINFO)!;
    public SelectionButton_DeckSelector ButtonDeckSelector => Manager!.GetElement<SelectionButton_DeckSelector>(LABEL_SBN_DECKSELECTOR)!;
    public SelectionButton ButtonAddBot => Button(LABEL_SBN_ADDBOT);
    public SelectionButton ButtonToDuel => Button(LABEL_SBN_TODUEL);
    public SelectionButton ButtonReady => Button(LABEL_SBN_READY);
    public SelectionButton ButtonToWatch => Button(LABEL_SBN_TOWATCH);
    public SelectionButton ButtonStart => Button(LABEL_SBN_START);

    /// <summary>The players' rows in seat order.</summary>
    public IReadOnlyList<SelectionButton_RoomPlayer> roomPlayers { get; private set; } = [];

    private static Program Game => Program.instance;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        room = (RoomServant)servant;
        roomPlayers = [.. Enumerable.Range(0, RoomSeat.MaxDuelists).Select(seat => (SelectionButton_RoomPlayer)Button($"ButtonPlayer{seat}"))];
        room.Changed += Realize;
    }

    public override void ShowEvent()
    {
        RefreshDeckSelector();
        Realize();
    }

    /// <summary>Closes the view if the duel has begun during the transition.</summary>
    public override void AfterShowEvent()
    {
        if (Game.currentServant != room) ShutDown();
    }

    /// <summary>Selects what comes next. Once the duel has begun keys and pad wait on the own seat, where a press too many opens nothing.</summary>
    public override void SelectDefaultSelectable()
    {
        SelectionButton[] wanted = room.HasBegun
            ? [roomPlayers[Math.Max(0, MultiplayerService.SelfSeat())]]
            : [ButtonReady, ButtonStart, ButtonToDuel, ButtonDeckSelector];
        Array.Find(wanted, button => button.Node.ActiveInTree)?.Selectable!.Select();
    }

    public void Realize()
    {
        var (state, focus) = (room.State, Game.Tree.Events.Focus);
        var hadFocus = focus.Selected is not null;
        TextRoomInfo.Text = RoomTexts.Describe(state);
        foreach (var seat in roomPlayers) seat.Realize(state);
        Manager!.GetElement("Versus")!.Order = state.TeamSize;

        var (isOpen, isReady, couldStart) = (!room.HasBegun, MultiplayerService.SelfReady, ButtonStart.Selectable!.CanBeUsed);
        if (isReadyQuiet != isReady) ButtonLook.Swap(ButtonReady.Node, Manager.GetElement("LookOfNotYet")!); // brass marks what comes next
        isReadyQuiet = isReady;
        Offer(ButtonStart, isOpen && state.IsHost, state.AllReady);
        Offer(ButtonAddBot, isOpen && state.IsHost && !RoomServant.FromSolo, !state.IsFull);
        Offer(ButtonReady, isOpen && state.Self.IsDuelist, true);
        Offer(ButtonToWatch, isOpen && state.Self.IsDuelist, !isReady);
        Offer(ButtonToDuel, isOpen && (state.IsTag || !state.Self.IsDuelist), !isReady && !state.IsFull);
        ButtonReady.SetButtonText(isReady ? Loc.Text("Not Ready") : Loc.Text("Ready"));
        ButtonToDuel.SetButtonText(state.Self.IsDuelist ? Loc.Text("Change Seat") : Loc.Text("Take a Seat"));
        Button("ButtonChat").SetButtonText(Program.instance.ui_.chatPanel.Caption);
        Manager.GetElement<Label>("TextStatus")!.Text = room.Status;
        if (!couldStart && ButtonStart.Selectable.CanBeUsed && ButtonReady.Selectable!.IsSelected) ButtonStart.Selectable.Select(); // not on "Not Ready"
        if (hadFocus && focus.Selected is null) room.Select(forced: false); // its button is locked or gone
    }

    public void RefreshDeckSelector() => ButtonDeckSelector.SetConfigDeck(Loc.Text("Choose a deck here"));

    public void OnReady() => room.ToggleReady();

    public void OnToDuel() => TcpHelper.CtosMessage_HsToDuelist();

    public void OnToObserver() => TcpHelper.CtosMessage_HsToObserver();

    public void OnStart() => MultiplayerService.StartDuel();

    public void OnChat() => room.SwitchChat();

    public void OnKick(int player) => room.Kick(player);

    public void OnAddBot() => room.AddBot();

    public void OnSelectDeck()
    {
        if (!room.CanChangeDeck()) return;
        Game.deckSelector.SwitchCondition(DeckSelector.Condition.ForDuel);
        Game.ShiftToServant(Game.deckSelector);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (room is not null) room.Changed -= Realize;
    }

    private static void Offer(SelectionButton button, bool isShown, bool isEnabled) =>
        (button.Node.Active, button.Selectable!.Interactable) = (isShown, isEnabled);

    private SelectionButton Button(string label) => Manager!.GetElement<SelectionButton>(label)!;
}
