using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Start, names and end of a duel.</content>
public sealed partial class DuelMessage
{
    private const double ReadingTime = 5;

    /// <summary>More than one for each location of both players. A server can queue thousands while it asks the player, and all would take one frame.</summary>
    private const int MaxPreloaded = 32;

    /// <summary>The bytes of all of them together, which hold some hundred cards. Updates as long as a packet can be would take seconds.</summary>
    private const int MaxPreloadedLength = 1 << 16;

    /// <summary>Updates the stage after a jump within a replay. The cards have settled already.</summary>
    public void CatchUp()
    {
        HideAttack();
        Stage.CardEffects.EndChain();
        view.CardList.Hide();
        view.SetLifePoints();
        for (var side = 0; side < 2; side++) Stage.UpdateBgEffects(side, first: true);
    }

    /// <summary>Whether a side has won, and the player is on neither.</summary>
    private bool IsWatchedWin => Setup.IsWatched && State.duelResult is KelCore.DuelResult.Win or KelCore.DuelResult.Lose;

    protected override async Task GameMessage_Start(Start message)
    {
        ResetViews();
        Stage.BackgroundFieldInitialize();
        RoomServant.CoreShowing = 2;
        Game.ui_.chatPanel.AddChatItem(ChatPanel.Flush, "");
        if (Session.IsJumping)
        {
            if (!Stage.HasMusic) Stage.PlayMusic(); // it goes back from the end
            return;
        }
        if (Session.JoinsLate)
        {
            Stage.ShowDecksAsync().Forget();
            return;
        }
        await Session.Delay(Game.kelcore.TransitionTime);
        await Stage.ShowDecksWithDuelStartTextAsync();
    }

    protected override Task GameMessage_ReloadField(ReloadField message)
    {
        PreloadUpdateCardMessages();
        ResetViews();
        Stage.UpdateBgEffects(0, first: true);
        Stage.UpdateBgEffects(1, first: true);
        return Session.IsJumping ? Done : Stage.ShowDecksAsync();
    }

    protected override Task GameMessage_TagSwap(TagSwap message)
    {
        var hand = Change.Cards;
        Session.Cast.SwapActiveMember(Change.Side);
        view.ShowPlayers();
        PreloadUpdateCardMessages();
        Session.Settle();
        if (Session.IsJumping) return Done;
        view.CardList.FollowSwap(Change.Side);
        return ShuffleHand(hand);
    }

    protected override Task GameMessage_AiName(AiName message) => ShowNewCast();

    protected override Task GameMessage_augur_name(RecordedNames message) => ShowNewCast();

    protected override Task GameMessage_augur_chat(RecordedChat message)
    {
        if (!Setup.ShowsChatOf(message.Speaker) || OnlineAppearanceSync.IsSyncMessage(message.Text)) return Done;
        MessageManager.Cast(Setup.RecordedSpeaker(message.Speaker) is { Length: > 0 } name ? $"{name}: {message.Text}" : message.Text, wanted: true);
        return Done;
    }

    protected override Task GameMessage_Retry()
    {
        MessageManager.Cast(Loc.Text("Something went wrong. Try again, or save the replay and send it to the developers."));
        return Done;
    }

    /// <summary>
    /// Shows the duel's end. The result panel is the way out, so it comes even if the pictures before it fail, but not when a replay has gone back meanwhile.
    /// </summary>
    protected override async Task GameMessage_Win(Win message)
    {
        try
        {
            NoteSolvedPuzzle();
            StopPlaying();
            if (view.PassesResult) return;
            await view.SettleLifePoints();
            await Stage.PlaySpecialWin(message.Reason);
            if (!State.duelEnded) return;
            Stage.ShowBGEnd(State.duelResult);
            await Stage.ShowDuelResultText(IsWatchedWin ? "DuelTextOver" : $"DuelText{State.duelResult}");
        }
        finally
        {
            if (!Session.IsOver && State.duelEnded) ShowResult(message);
            if (Session.Queue.DuelsAhead > 0) await KeepResult();
        }
    }

    protected override Task GameMessage_augur_quit()
    {
        if (State.duelResult != KelCore.DuelResult.DisLink) return Done;
        view.ShowResult(Session.LossReason);
        StopPlaying();
        return Done;
    }

    private void ResetViews()
    {
        Session.inputMode = false;
        Session.InFlight.Clear();
        Stage.CardEffects.EndChain();
        Game.kelcore.returnAction = null;
        Game.kelcore.GreenBackgroundOff();
        Config.Set(ClientOptions.MateViewTips, "0");
        view.ResetForDuel();
        view.SetLifePoints();
        ShowNewCast();
        Session.Settle();
    }

    private Task ShowNewCast()
    {
        Session.Cast.Build();
        Session.Cast.BeginLoad();
        view.ShowPlayers();
        return Done;
    }

    /// <summary>Applies card updates ahead of their turn, so that new cards get their faces before they are shown. The updates stay queued.</summary>
    private void PreloadUpdateCardMessages()
    {
        var left = MaxPreloadedLength;
        foreach (var package in Session.Queue.packages.Take(MaxPreloaded))
        {
            if (package.Id != GameMessage.UpdateData || (left -= package.Body.Length) < 0) return;
            State.Apply(package);
        }
    }

    private void NoteSolvedPuzzle()
    {
        if (State.duelResult != KelCore.DuelResult.Win || Setup is not { inPuzzle: true, currentPuzzle: { } puzzle }) return;
        Config.Set(Puzzles.Puzzle.Cleared(puzzle), true);
        Config.Save();
    }

    private void StopPlaying()
    {
        Game.kelcore.GreenBackgroundOff();
        view.CardDescription.Hide();
        HideAttack(); // who surrenders in the face of one does not wait for its end
        Stage.StopMusic();
        Stage.DuelEndEvent();
    }

    /// <summary>Gives an observer who is behind the time to read who has won, before the next duel takes the table.</summary>
    private Task KeepResult()
    {
        Session.Current.WaitsForPlayer = true; // who may be typing a name for the replay
        var end = Frame.Clock.RealTime + ReadingTime;
        return Frame.Until(() => !view.Result.Node.Active || (Frame.Clock.RealTime >= end && Game.ui_.Holders.Top is null or ChatPanel), Session.Token);
    }

    /// <summary>Plays the music for a victory or defeat, or that of the menu for a draw or a watched duel.</summary>
    private void PlayResultMusic()
    {
        var result = Setup.IsWatched ? KelCore.DuelResult.Draw : State.duelResult;
        if (result == KelCore.DuelResult.Win) AudioManager.PlayBGM("BGM_VICTORY");
        else if (result == KelCore.DuelResult.Lose) AudioManager.PlayBGM("BGM_DEFEAT");
        else AudioManager.PlayMenuBGM();
    }

    /// <summary>Says who won, and who surrendered or was lost if that was why.</summary>
    private string TellWatchers(Win end)
    {
        var (winner, loser) = WinnerOf(end) == 0 ? (0, 1) : (1, 0);
        return (WinReason)end.Reason switch
        {
            WinReason.Surrender => Loc.Text("{0} won: {1} surrendered", Session.Cast.NamesOf(winner), Session.Cast.NamesOf(loser)),
            WinReason.ConnectionLost =>
                Loc.Text("{0} won: The connection to {1} was lost", Session.Cast.NamesOf(winner), Session.Cast.NamesOf(loser, "{0} or {1}")),
            _ => Loc.Text("{0} won: {1}", Session.Cast.NamesOf(winner), State.winReason),
        };
    }

    /// <summary>The side that has won; null for a draw.</summary>
    private int? WinnerOf(Win end) => State.duelResult switch
    {
        KelCore.DuelResult.Draw => null,
        _ when Setup.IsWatched => Setup.LocalPlayer(end.Winner),
        var result => result == KelCore.DuelResult.Win ? 0 : 1,
    };

    /// <summary>Counts the duel and tells how the match stands; empty if the result says already who has won the match.</summary>
    private string TellMatch(Win end)
    {
        var winner = WinnerOf(end);
        var isBehind = Session.Queue.packages.Any(package => package.Id == GameMessage.Win); // then this is the end of the duel before
        if (isBehind || !Game.room.IsCalledOff) Game.room.CountDuel(winner);
        var isEarly = State.cookie_matchKill > 0 || end.Reason == (int)WinReason.ConnectionLost;
        if (!isEarly || winner is null) return Game.room.DescribeMatch();
        var isSaid = State.cookie_matchKill > 0 && Setup.condition == KelCore.Condition.Duel;
        return isSaid ? "" : Game.room.DescribeEarlyEnd(winner.Value);
    }

    private void ShowResult(Win end)
    {
        var text = (State.duelResult, State.cookie_matchKill > 0) switch
        {
            _ when IsWatchedWin => TellWatchers(end),
            (KelCore.DuelResult.Win, false) when end.Reason == (int)WinReason.Surrender =>
                Loc.Text(Setup.isTag ? "You won: Both opponents surrendered" : "You won: Your opponent surrendered"),
            (KelCore.DuelResult.Lose, false) when end.Reason == (int)WinReason.Surrender =>
                Loc.Text(Setup.isTag ? "You lost: You and your partner surrendered" : "You lost: You surrendered"),
            (KelCore.DuelResult.Lose, false) when end.Reason == (int)WinReason.ConnectionLost =>
                Loc.Text("You lost: The connection to your partner was lost"), // in a duel of two it is always the other player's
            (KelCore.DuelResult.Win, false) when end.Reason == (int)WinReason.ConnectionLost =>
                Loc.Text("You won: The connection to [?] was lost", Session.Cast.NamesOf(1, "{0} or {1}")),
            (KelCore.DuelResult.Win, false) => Loc.Text("You won: [?]", State.winReason),
            (KelCore.DuelResult.Win, true) => Loc.Text("You won the match with [?]", State.winReason),
            (KelCore.DuelResult.Lose, false) when Setup.inPuzzle && State.duelPhase == DuelPhase.End =>
                Loc.Text("Your turn ended before you had won."),
            (KelCore.DuelResult.Lose, false) => Loc.Text("You lost: [?]", State.winReason),
            (KelCore.DuelResult.Lose, true) => Loc.Text("You lost the match to [?]", State.winReason),
            _ => "",
        };
        if (Setup.IsOfMatch) text = $"{text}\n{TellMatch(end)}".Trim();
        view.ShowResult(text);
        if (Session.IsOver) return; // the player went on at once
        PlayResultMusic();
        if (text != "") MessageManager.Cast(text);
        Session.NotifyReplayPlaybackEnded();
    }
}
