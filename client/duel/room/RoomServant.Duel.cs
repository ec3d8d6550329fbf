using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The server's packets about the duel, and the handover to the duel screen.</summary>
public sealed partial class RoomServant
{
    /// <summary>The turn in which the player has joined a running duel; otherwise 0.</summary>
    private int joinedTurn;

    private Deck? deckBeforeSiding;

    /// <summary>A side deck was handed in, and the server has neither taken nor refused it.</summary>
    public bool IsSideDeckUnanswered => stage == Stage.SideDecking && TcpHelper.deck != deckBeforeSiding;

    /// <summary>Notes that a duel begins. The room stays in view and can be left while players choose hand, first turn and side deck.</summary>
    public void StocMessage_DuelStart()
    {
        Trace("DuelStart");
        stage = IsBetweenDuels ? Stage.NextOpening : Stage.FirstOpening;
        awaited = null;
        sideDeadline = null;
        duelEnded = false;
        joinedTurn = 0;
        if (origin == RoomOrigin.HandTest)
        {
            Game.deckEditor.Hide(NoHandover);
            Hide(NoHandover);
            Game.ui_.HideExitButton(TransitionTime);
            return;
        }
        if (IsBetweenDuels && Game.deckEditor.showing)
        {
            if (TcpHelper.deck != deckBeforeSiding) MessageManager.Cast(Loc.Text("Your Side Deck is set. Waiting for your opponent."));
            else Notify.Warn(Loc.Text("Time is up. You play on with the deck as it was."));
        }
        if (!showing && !Game.kelcore.showing)
        {
            Game.ui_.Holders.Interrupt();
            Game.ShiftToServant(this);
        }
        Realize();
    }

    /// <summary>Only observers come late, and see the duel from this turn on. A player has to see all of it, whatever the server says.</summary>
    public void StocMessage_RunningTurn(RunningTurn turn) => joinedTurn = State.Self.IsDuelist ? 0 : turn.Turn;

    public void StocMessage_GameMsg(ReadOnlySpan<byte> message)
    {
        var package = Package.Parse(message);
        var isFirst = stage is not (Stage.Dueling or Stage.CalledOff);
        if (isFirst) Game.ui_.Holders.Interrupt();
        ShowKelCore();
        if (isFirst)
        {
            Game.kelcore.Session.JoinedTurn = joinedTurn;
            stage = Stage.Dueling;
            if (package.TryRead(out Win end))
            {
                (stage, coreShowing) = (Stage.CalledOff, 2);
                package = Package.Of(AtTable(end));
            }
        }
        Game.kelcore.AddPackage(package);
    }

    public void StocMessage_DuelEnd()
    {
        var hasComeTooLate = stage == Stage.FirstOpening && !State.Self.IsDuelist;
        if (hasComeTooLate) Notify.Done(Loc.Text("The duel in this room is over. Join again when the host has opened a new one."));
        duelEnded = true;
        TcpHelper.StoreLateReplays();
        Game.kelcore.ForceMSquit();
        Realize();
    }

    public void StocMessage_ChangeSide()
    {
        var isBack = JoinWithReconnect; // in a match that was left: there is no result to go on from
        TcpHelper.StoreLateReplays();
        stage = Stage.SideDecking;
        deckBeforeSiding = TcpHelper.deck;
        Realize();
        if (KelCore.condition != KelCore.Condition.Duel || isBack) Game.kelcore.OnDuelResultConfirmed(false);
    }

    public void StocMessage_TimeLimit(Net.FromServer.TimeLimit time) => Game.kelcore.StocMessage_TimeLimit(time);

    public void StocMessage_TeammateSurrender() => Game.kelcore.StocMessage_TeammateSurrender();

    public void StocMessage_WaitingSide()
    {
        TcpHelper.StoreLateReplays();
        stage = Stage.SideDecking;
        Realize();
        MessageManager.Cast(Loc.Text("Waiting for both players to set their Side Decks."));
    }

    public void StocMessage_Replay(ReadOnlySpan<byte> file) => TcpHelper.AddRecordLine(new Package(GameMessage.augur_replay, file));

    /// <summary>Sets the duel screen up for this room and shows it, unless it shows already.</summary>
    public void ShowKelCore()
    {
        if (coreShowing == 0 || !Game.kelcore.showing) coreShowing = 1; // a solo match goes on without the room screen
        CancelQuestion();
        if (Game.kelcore.showing || TcpHelper.tcpClient is null) return;
        var setup = Game.kelcore.Setup;
        setup.name_0 = NameOf(0, 0);
        setup.name_0_tag = NameOf(0, 1);
        setup.name_1 = NameOf(1, 0);
        setup.name_1_tag = NameOf(1, 1);
        (setup.MasterRule, setup.timeLimit, setup.lpLimit) = (State.Settings.Rule, State.Settings.TimeLimit, State.Settings.StartLp);
        (setup.isTag, setup.inPuzzle, setup.handler) = (State.IsTag, false, TcpHelper.CtosMessage_Response);
        setup.condition = State.Self.IsDuelist ? KelCore.Condition.Duel : KelCore.Condition.Watch;
        if (State.Self.IsDuelist && origin != RoomOrigin.HandTest)
        {
            DeckPlayCounts.NoteDuelStarted();
            if (origin != RoomOrigin.Remote && TcpHelper.deck is { } deck && deck.Main.Concat(deck.Extra).Any(code => CardsManager.Find(code) is null))
                Notify.Warn(Loc.Text(MissingCardsText));
        }
        Game.kelcore.returnServant = ReturnScreen;
        Game.ShiftToServant(Game.kelcore);
    }

    /// <summary>
    /// When somebody leaves before a duel, the server names the winning side of the room. The table knows only the engine's players, and an observer's may not
    /// have come to the last duel yet.
    /// </summary>
    private Win AtTable(Win end) => end.Winner > 1 ? end : end with
    {
        Winner = DuelSetup.LocalPlayer(State.IsInFirstTeam ? end.Winner : 1 - end.Winner, Game.kelcore.Session.IsFirstInNewestDuel),
    };

    /// <summary>Goes back to the deck that the server still has: the next duel may begin with it, and the next exchange does.</summary>
    private void TakeBackSideDeck()
    {
        if (Game.Link.Submitted is var (_, key) && deckBeforeSiding is { } deck) Game.Link.Submitted = (deck, key);
    }

    private string NameOf(int side, int member) => State.TeamSeat(side, member) is { } seat ? ChatPanel.GetPlayerName(seat.Number) : RecordedSide.NoPartner;

    private void EndDuelByDisconnect()
    {
        if (duelEnded) return;
        Game.kelcore.Session.LossReason = LossReason ?? "";
        StocMessage_DuelEnd();
        var reason = LossReason ?? Loc.Text(State.Self.IsDuelist ? "Your opponent has left. You can leave now." : "The connection to the room was lost.");
        if (IsBetweenDuels) ShowEnd(Loc.Text("The Match Is Over"), reason); // the result on the screen is that of the duel before
        else Notify.Warn(reason);
    }
}
