using Corvane3.Loop;
using Corvane3.Server;

namespace Corvane3.UI;

/// <content>Surrendering, confirming the result, and leaving.</content>
public sealed partial class KelCore
{
    private const double SurrenderPatience = 1.5;

    /// <summary>Runs once when the player confirms a surrender, or leaves a duel that is over.</summary>
    public Action? onSurrenderConfirmed { get; set; }

    private static RoomMode RoomMode => (RoomMode)RoomServant.Mode;

    /// <summary>Whether the player has surrendered, and the server has not ended the duel yet.</summary>
    private bool IsSurrenderUnanswered =>
        Session.surrendered && !Session.State.duelEnded && !Game.room.duelEnded && !RoomServant.NeedSide && TcpHelper.Connected;

    /// <summary>The duel is decided, but moves that came before that still wait to be shown, or the result is only being announced.</summary>
    private bool IsResultAhead =>
        Setup.IsContest && (Session.State.duelEnded ? !Session.IsIdle && !Hud.Result.Node.Active : Session.Queue.IsEndQueued);

    /// <summary>A surrender only asks the partner, who has not given up yet.</summary>
    internal bool IsPartnerAsked => RoomMode == RoomMode.Tag && !Session.tagSurrendered;

    /// <summary>Whether nothing follows this duel on this connection.</summary>
    public bool DuelEndNeedExit() =>
        Game.room.duelEnded || !TcpHelper.Connected
        || Session.surrendered && (RoomMode == RoomMode.Single || RoomMode == RoomMode.Tag && Session.tagSurrendered);

    /// <summary>Goes on when the player wants to: by hand in the middle of a duel, or from its result.</summary>
    public void OnDuelResultConfirmed(bool manual)
    {
        if (Setup.condition == Condition.Watch) StopWatching(manual);
        else if (RoomServant.FromHandTest && !Session.State.duelEnded) ActionSurrender(); // there is nobody to lose to
        else if (IsSurrenderUnanswered) AskToLeave();
        else if (manual && IsResultAhead && !Session.IsJumping) GoToResult();
        else if (DuelEndNeedExit()) Leave();
        else if (manual && RoomServant.NeedSide && TcpHelper.deck is null) Game.room.AskToGiveUp(Leave); // there is no deck to change
        else if (RoomServant.NeedSide) ChangeSideDeck();
        else if (!Session.State.duelEnded && !IsResultAhead) AskToSurrender();
        else if (RoomMode != RoomMode.Match) Leave();
        else if (manual) Game.room.AskToGiveUp(Leave);
        else GoOnWhenServerHasSpoken().Forget();
    }

    public void ActionSurrender()
    {
        RunConfirmed();
        Session.surrendered = true;
        if (!TcpHelper.Connected)
        {
            OnExit();
            return;
        }
        TcpHelper.CtosMessage_Surrender();
        Session.pause = false;
        CloseSubScreen();
        if (IsPartnerAsked) Notify.Done(Loc.Text("You asked to surrender. Your partner has to agree."));
        else ReportSilence().Forget();
    }

    public void ActionCancelSurrender() => onSurrenderConfirmed = null;

    public void StocMessage_TeammateSurrender()
    {
        if (Session.surrendered) return;
        Session.tagSurrendered = true;
        Notify.Done(Loc.Text("Your partner asks to surrender. If you agree, surrender in the menu."));
    }

    public void CloseConnection() => TcpHelper.CloseConnection();

    public override void OnExit()
    {
        CloseConnection();
        TcpHelper.DropReceived();
        returnServant ??= Game.menu;
        base.OnExit();
        (Setup.CurrentReplayGodView, Setup.sideChangedDeck) = (false, null);
    }

    private static void CloseSubScreen()
    {
        if (Game.currentSubServant is { } open) Game.CloseSubServant(open);
    }

    private static void ChangeSideDeck()
    {
        MessageManager.Cast(Loc.Text("The card history shows what your opponent played in the last duel."));
        Nav.ToSideDeck();
    }

    private void RunConfirmed()
    {
        var confirmed = onSurrenderConfirmed;
        onSurrenderConfirmed = null;
        confirmed?.Invoke();
    }

    /// <summary>There is nothing left to surrender, and to leave now would lose the result.</summary>
    private void GoToResult()
    {
        RunConfirmed();
        Session.pause = false;
        CloseSubScreen();
        if (!Session.State.duelEnded) Session.GoToTurn(int.MaxValue);
    }

    private void Leave()
    {
        RunConfirmed();
        CloseSubScreen();
        OnExit();
    }

    private void AskToSurrender()
    {
        var (title, question) = onSurrenderConfirmed is null
            ? (Loc.Text("Surrender"), Loc.Text("Do you really want to surrender?"))
            : (Loc.Text("Retry"), Loc.Text("Do you want to start this duel again from the beginning?"));
        Ask(title, question, ActionSurrender);
    }

    /// <summary>Asks whether to leave, when the player has surrendered but the partner has not, or the server says nothing.</summary>
    private void AskToLeave() => Ask(
        Loc.Text("Leave"),
        IsPartnerAsked
            ? Loc.Text("Your partner hasn't agreed yet. If you leave now, you both lose. Leave the duel?")
            : Loc.Text("You have surrendered, but the server doesn't answer. Leave the duel?"),
        () =>
        {
            if (IsSurrenderUnanswered && GetUI<KelCoreUI>() is { IsRecorded: true } hud) hud.ShowSaveReplay();
            Leave();
        });

    /// <summary>Asks the player. Without a yes, also when Back or the end of the duel closes the question, nothing starts the duel again later.</summary>
    private void Ask(string title, string question, Action onYes)
    {
        var confirmed = onSurrenderConfirmed;
        ActionCancelSurrender();
        Game.ui_.Confirm(title, question, Loc.Text("Yes"), Loc.Text("No"), warning: true, onYes: () =>
        {
            onSurrenderConfirmed = confirmed;
            onYes();
        });
    }

    /// <summary>The result usually shows at once, so that there is nothing to say.</summary>
    private async Task ReportSilence()
    {
        await Frame.DelayReal(SurrenderPatience, Session.Token);
        if (IsSurrenderUnanswered) Notify.Warn(Loc.Text("You have surrendered. Waiting for the server…"));
    }

    /// <summary>Waits until the server says whether the match goes on, when the result was confirmed before. There is nothing left to surrender.</summary>
    private async Task GoOnWhenServerHasSpoken()
    {
        await Frame.Until(() => DuelEndNeedExit() || RoomServant.NeedSide || !Session.State.duelEnded, Session.Token);
        if (!Session.State.duelEnded) return; // the time for side decks ran out, and the next duel has begun
        Game.ui_.Holders.Interrupt(); // the player may be asked whether to leave before that
        if (RoomServant.NeedSide) ChangeSideDeck();
        else Leave();
    }

    /// <summary>Ends watching a duel. Between the duels of a match an observer waits in the room.</summary>
    private void StopWatching(bool manual)
    {
        if (manual && Game.room is { HasGuests: true, duelEnded: false }) Game.room.AskToClose(LeaveRoom);
        else if (manual) LeaveRoom();
        else if (Session.Queue.DuelsAhead > 0) return; // the next duel follows on this table
        else if (Game.room.duelEnded || !TcpHelper.Connected) Leave();
        else if (Session.State.duelEnded) Game.ShiftToServant(Game.room);

        void LeaveRoom()
        {
            TcpHelper.CtosMessage_LeaveGame();
            Leave();
        }
    }
}
