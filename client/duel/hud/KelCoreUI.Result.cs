using Corvane3.Duel;
using Corvane3.Server;
using Kestrel.Replays;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>The end of a duel: the result stays until the player goes on, and the replay is saved before that.</summary>
public sealed partial class KelCoreUI
{
    private string? savedReplay;
    private bool isReplayNamed;

    public DuelResultPanel Result { get; set; } = null!;

    /// <summary>Whether the player can play this once more. A match has to end first, and one of a tournament returns elsewhere and counts.</summary>
    public bool CanRetry => IsPuzzle || IsHandTest
        || Setup.condition == KelCore.Condition.Duel && RoomServant.FromSolo && SoloReturnTarget.Override is null && !IsMatchRunning;

    /// <summary>A puzzle or lesson, not a board of the sandbox.</summary>
    public bool IsPuzzle => Setup.inPuzzle && Setup.condition == KelCore.Condition.Duel && !SandboxState.Active;

    public bool IsHandTest => Setup.condition == KelCore.Condition.Duel && RoomServant.FromHandTest;

    /// <summary>Whether there is a replay to save.</summary>
    public bool IsRecorded => Setup.IsOfRoom && TcpHelper.HasRecord;

    /// <summary>Whether the player goes on at once, and wants to hear nothing of a defeat.</summary>
    public bool PassesResult => (Game.Link.PlaysAgain || IsHandTest && Session.surrendered) && !IsMatchRunning;

    private DuelSetup Setup => Session.Setup;

    private static bool IsMatchRunning => (RoomMode)RoomServant.Mode == RoomMode.Match && !Game.kelcore.DuelEndNeedExit();

    public void ShowResult(string reason)
    {
        var isRecorded = IsRecorded;
        if (Game.currentSubServant is { } settings) Game.CloseSubServant(settings);
        if (!RoomServant.HasPeople) Game.ui_.chatPanel.Hide(); // Enter goes on
        Game.ui_.Holders.Interrupt();
        Reveal();
        CloseHint();
        CardList.Hide(force: true);
        ShowWins();
        Result.ShowSides(NearPlate, FarPlate, Session.Score.Take());
        if (Setup.isTag) Result.ShowTeams(Session.Cast);
        Result.ShowBlow(DescribeLastBlow());
        var result = Setup.condition == KelCore.Condition.Duel && !IsHandTest ? State.duelResult : (KelCore.DuelResult?)null;
        Result.Show(Headline(), reason, result, canSave: isRecorded, WaysOn());
        if (isRecorded) ShowSaveReplay();
        if (PassesResult) OnResultConfirmed();
    }

    /// <summary>A solved puzzle leads to the next unsolved one, a lost one can be tried again at once.</summary>
    private DuelResultPanel.Ways WaysOn()
    {
        if (IsHandTest) return new(Loc.Text("New Hand"), Loc.Text("Continue"), IsAgainFirst: true);
        if (!IsPuzzle)
        {
            return CanRetry
                ? new(Loc.Text("Play Again"), Loc.Text("Continue"), IsAgainFirst: State.duelResult == KelCore.DuelResult.Lose)
                : new(null, Loc.Text("Continue"), IsAgainFirst: false);
        }
        if (State.duelResult != KelCore.DuelResult.Win) return new(Loc.Text("Try Again"), null, IsAgainFirst: true, HasSolution: true, HasBack: true);
        var puzzles = Game.kelcore.Puzzles;
        if (puzzles.Next is null) return new(null, Loc.Text("Back"), IsAgainFirst: false);
        return new(null, Loc.Text(puzzles.Group.HasLessons ? "Next Lesson" : "Next Puzzle"), IsAgainFirst: false, HasBack: true);
    }

    public void ShowSaveReplay()
    {
        if (!RoomServant.FromHandTest || Config.Get(ClientOptions.HandTestSaveReplay)) OnSaveReplay(ReplayStore.NextAutoSaveName());
    }

    /// <summary>Asks for a name to keep the replay under.</summary>
    public void OnForcedSaveReplay() =>
        Game.ui_.Prompt(Loc.Text("Save Replay"), isReplayNamed ? savedReplay! : "", name =>
        {
            OnSaveReplay(name);
            isReplayNamed = true;
        }, validation: ValidationType.Path);

    /// <summary>Saves the replay under this name. It is written once; after that it is only renamed.</summary>
    public void OnSaveReplay(string name)
    {
        if (savedReplay is null ? !ReplayStore.ReplayExists(name) && TcpHelper.SaveRecord(name) : ReplayStore.Rename(savedReplay, name))
            Game.Link.Record.NoteStored(TcpHelper.ShownDuel, savedReplay = name);
        else if (savedReplay is not null || ReplayStore.ReplayExists(name)) ReplayStore.WarnOfName(name);
        Result.SetReplayNote(savedReplay is null
            ? Loc.Text("The replay could not be saved.")
            : Loc.Text("Replay saved: [?]", ReplayReader.DisplayName(savedReplay)!));
    }

    /// <summary>Plays this once more, at once or, if that means to surrender, when the player has confirmed it.</summary>
    public void OnPlayAgain()
    {
        if (IsHandTest) StartNewHand();
        else if (IsPuzzle)
        {
            if (Game.kelcore.Puzzles.Start(Game.kelcore.Puzzles.Current)) Result.Hide();
        }
        else
        {
            Game.kelcore.onSurrenderConfirmed = () => Game.Link.PlaysAgain = true;
            Game.kelcore.OnDuelResultConfirmed(manual: true); // leads to the result, as long as that is not in sight
            Result.Hide();
        }
    }

    /// <summary>Replaces this hand test by another. Its replay goes with it, unless the player has named that.</summary>
    private void StartNewHand()
    {
        if (savedReplay is not null && !isReplayNamed) ReplayStore.Delete(savedReplay);
        Result.Hide();
        Game.Link.PlaysAgain = true;
        Game.kelcore.OnExit();
    }

    public void OnShowSolution()
    {
        Game.kelcore.Puzzles.ShowsSolution = true;
        OnResultConfirmed();
    }

    public void OnResultConfirmed()
    {
        if (IsPuzzle && State.duelResult == KelCore.DuelResult.Win) Game.kelcore.Puzzles.GoOn(leave: OnLeaveResult);
        else OnLeaveResult();
    }

    /// <summary>Leaves the duel. The list of puzzles then shows the one that was played.</summary>
    public void OnLeaveResult()
    {
        Result.Hide();
        Game.kelcore.returnAction = null;
        Game.kelcore.OnDuelResultConfirmed(manual: false);
    }

    /// <summary>Describes the last damage if a side has lost its last life points by it; otherwise empty.</summary>
    private string DescribeLastBlow() =>
        State.LastBlow is var (side, amount, card) && State.Sides[side].Life <= 0 ? Loc.Text("Last blow: “{0}”, {1} damage", card, $"{amount}") : "";

    private string Headline() => State.duelResult switch
    {
        _ when IsHandTest => Loc.Text("Test Hand"), // nobody plays against it
        KelCore.DuelResult.Win or KelCore.DuelResult.Lose when Setup.IsWatched => Loc.Text("The duel is over"),
        KelCore.DuelResult.Win => Loc.Text("Victory"),
        KelCore.DuelResult.Lose => Loc.Text("Defeat"),
        KelCore.DuelResult.Draw => Loc.Text("Draw"),
        _ when Setup.condition == KelCore.Condition.Replay => Loc.Text("End of the replay."),
        _ => Loc.Text("Connection Lost"),
    };
}
