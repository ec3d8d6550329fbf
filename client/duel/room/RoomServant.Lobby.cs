using ArcanSharp.Network.Enums;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Server;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The server's packets about the room and its seats.</summary>
public sealed partial class RoomServant
{
    private const string MissingCardsText = "Cards of this deck are missing. Their pack is not installed or is turned off.";
    private const int DeckErrorTitle = 1406, BanlistText = 1407, SideErrorTitle = 1408, SideErrorText = 1410, DeckErrorTexts = 1411;
    private const int ChinesePool = 2, CustomPool = 3;

    /// <summary>The captions of the card pools begin with this text.</summary>
    internal const int FirstPoolText = 1481;

    /// <summary>The least time between two lines with our look, in seconds.</summary>
    private const double LookPause = 2;

    private bool isLookWanted;
    private double nextLookAt;

    /// <summary>The server has told who is in the room since the join.</summary>
    private bool knowsGuests;

    private bool isClosedByHost;

    private Popup.PopupConfirm? deckError;

    internal JoinRefusal JoinRefusal { get; } = new();

    public void StocMessage_JoinGame(JoinGame room)
    {
        State.Apply(room);
        stage = Stage.Lobby;
        duelEnded = wasReadySent = wasStartSent = knowsGuests = isClosedByHost = false;
        ResetMatch();
        awaited = null;
        coreShowing = 0;
        Game.ui_.chatPanel.BeginRoom();
        if (origin == RoomOrigin.HandTest) return;
        Game.ui_.Holders.Interrupt(); // a match may be found while a question is open
        Game.ShiftToServant(this);
    }

    public void StocMessage_LeaveGame() => isClosedByHost = origin == RoomOrigin.Remote;

    public void StocMessage_TypeChange(TypeChange seat)
    {
        State.Apply(seat);
        Trace($"TypeChange self={seat.Seat} host={seat.IsHost}");
        if (State.Self.IsDuelist) TcpHelper.CtosMessage_UpdateAppearanceFromCurrentDeck();
        Realize();
    }

    public void StocMessage_HsPlayerEnter(HsPlayerEnter player)
    {
        if (origin != RoomOrigin.HandTest) Sounds.PlaySE("SE_ROOM_SITDOWN");
        State.Apply(player with { Name = Duelist.Translate(player.Name) });
        Trace($"PlayerEnter pos={player.Seat} name={player.Name}");
        if (State[State.Self] is not null && State.Self.Number != player.Seat) ShowLookToNewcomers().Forget();
        Realize();
    }

    public void StocMessage_HsPlayerChange(HsPlayerChange change)
    {
        Trace($"PlayerChange pos={change.Seat} state=0x{(int)change.Change:X} host={State.IsHost} p0={ReadyMark(0)} p1={ReadyMark(1)}");
        State.Apply(change);
        var hasLeft = change.Change == PlayerChange.Leave;
        if (hasLeft && State.Self.IsDuelist && change.Seat == State.Self.Number) Abort(Loc.Text("The host removed you from the room."));
        else if (hasLeft && origin == RoomOrigin.Solo) Abort(Loc.Text("The opponent left before the duel began."));
        else Realize();

        string ReadyMark(int seat) => State.Players[seat]?.ready.ToString() ?? "none";
    }

    public void StocMessage_HsWatchChange(HsWatchChange observers)
    {
        var hasNewcomer = observers.Observers > State.ObserverCount;
        if (hasNewcomer && !HasBegun && State[State.Self] is not null) ShowLookToNewcomers().Forget();
        State.ObserverCount = observers.Observers;
        if (!knowsGuests && !State.Self.IsDuelist && State.IsFull && !Game.IsInPlatformRoom)
            Notify.Done(Loc.Text("The room has no free seat, so you are watching."));
        knowsGuests = true;
        Realize();
    }

    public void StocMessage_Chat(Chat line)
    {
        if (Kestrel.Duel.DuelLineSync.TryHandle(line.Seat, line.Text)) return;
        if (!OnlineAppearanceSync.IsSyncMessage(line.Text))
        {
            Game.ui_.chatPanel.AddChatItem(line.Seat, line.Text);
            Changed?.Invoke();
            return;
        }
        var seat = ChatPanel.GetRoomPlayerIndex(line.Seat);
        if (!OnlineAppearanceSync.TryParse(line.Text, out var look) || !State.SetAppearance(new RoomSeat(seat), look))
        {
            Log.Warn($"[OnlineAppearance] Ignored sync chat. seat={seat}");
            return;
        }
        int[] items = [look.Case, look.Protector, look.Field, look.Grave, look.Stand, look.Mate, look.Face, look.Frame];
        Log.Info($"[OnlineAppearance] Received sync from seat {seat}: {string.Join(',', items)} deck=\"{look.DeckName}\"");
        Changed?.Invoke();
    }

    public void StocMessage_ErrorMsg(ErrorMsg error)
    {
        Trace($"ErrorMsg msg={(int)error.Kind} code={error.Code}");
        switch (error.Kind)
        {
            case ErrorKind.Join or ErrorKind.Version:
                JoinRefusal.Note(error);
                break;
            case ErrorKind.Deck:
                if (origin is RoomOrigin.Solo or RoomOrigin.HandTest) OnExit(); // decks are chosen on the screen that launched the duel
                ShowDeckError(DeckErrorTitle, DeckErrorText(DeckFault.FromCode(error.Code)));
                break;
            case ErrorKind.SideDeck:
                TakeBackSideDeck();
                ShowDeckError(SideErrorTitle, StringHelper.GetUnsafe(SideErrorText));
                break;
        }
    }

    /// <summary>
    /// Shows our look at once, and again to all who come soon after. A guest can change seats without end, and a server that got a line for each time would let
    /// us say nothing more, and then hang up.
    /// </summary>
    private async Task ShowLookToNewcomers()
    {
        if (isLookWanted) return;
        isLookWanted = true;
        await Frame.Until(() => Frame.Clock.RealTime >= nextLookAt);
        (isLookWanted, nextLookAt) = (false, Frame.Clock.RealTime + LookPause);
        if (State[State.Self] is not null) TcpHelper.CtosMessage_UpdateAppearanceFromCurrentDeck();
    }

    /// <summary>Takes the place of the last one: a server can send thousands, and each would have to be closed.</summary>
    private void ShowDeckError(int title, string text) =>
        Game.ui_.ShowPopup<Popup.PopupConfirm>("Popup/PopupConfirm.prefab", popup =>
        {
            if (deckError.Alive()) deckError.Hide();
            deckError = popup;
            popup.args = [StringHelper.GetUnsafe(title), text];
        });

    internal static string DeckErrorText(DeckFault fault)
    {
        if (fault.Kind == DeckFaultKind.UnknownCard && CardsManager.Find(fault.Card) is null)
            return Loc.Text(MissingCardsText);
        // The protocol has numbers for two regions only, and other pools get that of the first.
        if (fault.Kind == DeckFaultKind.NotInKel && Room.Settings.CardPool is ChinesePool or CustomPool)
            return Loc.Text("“{0}” is not in the card pool of this room: {1}.",
                CardsManager.Get(fault.Card).Name, StringHelper.GetUnsafe(FirstPoolText + Room.Settings.CardPool));
        var deck = DeckStore.TryRead(DeckKey.InUse);
        if (fault.Kind == DeckFaultKind.Banlist && BanlistManager.GetByHash(Room.Settings.BanlistHash) is { } list
            && list.GetQuantity(fault.Card) >= DeckLimits.Copies && deck is not null
            && list.FindExcess([.. deck.Main, .. deck.Extra, .. deck.Side]) is (var cost, var limit))
            return Loc.Text("The deck costs {0} Vexillum Points. The banlist allows {1}.", $"{cost}", $"{limit}");
        if (fault.Kind == DeckFaultKind.MainCount && Room.Settings.NoCheckDeck && deck?.Main.Count < Room.Settings.StartHand)
            return Loc.Text("The Main Deck has fewer cards than the opening hand.");
        var (text, number) = fault.Kind switch
        {
            DeckFaultKind.Banlist => (BanlistText, null),
            >= DeckFaultKind.NotInKel and <= DeckFaultKind.TooManyCopies => (DeckErrorTexts + (int)fault.Kind, fault.Card),
            DeckFaultKind.MainCount => (DeckErrorTexts + (int)fault.Kind, deck?.Main.Count),
            DeckFaultKind.ExtraCount => (DeckErrorTexts + (int)fault.Kind, deck?.Extra.Count),
            DeckFaultKind.SideCount => (DeckErrorTexts + (int)fault.Kind, deck?.Side.Count),
            _ => (DeckErrorTitle, (int?)null),
        };
        return StringHelper.GetUnsafe(text).Replace("%d", $"{number}").Replace("%ls", CardsManager.Get(fault.Card).Name);
    }

    private void Trace(string line)
    {
        if (origin == RoomOrigin.HandTest) Log.Info($"[KSTR handtest] {line}");
    }
}
