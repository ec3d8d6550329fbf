using Corvane3.Duel;
using Corvane3.Puzzles;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>Two screens in one: its page is the sandbox, its classic view lists a group of puzzles. It owns the running puzzle's host.</summary>
public sealed class PuzzleSelector : Servant, IEditor
{
    private ThimbleKel? thimble;

    /// <summary>Which of the two screens this is. Set by whoever opens it, and kept for the way back from a duel.</summary>
    public bool ShowsSandbox { get; private set; }

    public SandboxCore Sandbox { get; } = new();

    /// <summary>The board on the sandbox page.</summary>
    public SandboxDraft Board { get; } = new();

    public string? UnsavedName => Board.IsDirty ? Board.scenario.name : null;

    public PuzzleGroup puzzleGroup { get; private set; } = PuzzleGroup.Root;

    /// <summary>The puzzles that teach the rules are called lessons.</summary>
    public bool HasLessons => puzzleGroup == PuzzleGroup.Root;

    /// <summary>The group has another unsolved puzzle.</summary>
    public bool HasNext => Next is not null;

    public string StartText => Loc.Text(HasLessons ? "Start the Lesson" : "Start the Puzzle");

    /// <summary>The puzzle that was started last in this run, as in <see cref="Puzzle.Path"/>.</summary>
    public string currentPuzzle { get; private set; } = "";

    /// <summary>The list opens with the solution in sight.</summary>
    public bool ShowsSolution { get; set; }

    public override int Depth => 2;

    public override string Label_UI => "ServantUI/SandboxReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/PuzzleSelectorUI.prefab";

    private Puzzle? Next
    {
        get
        {
            var puzzles = PuzzleCatalog.GetPuzzles(puzzleGroup);
            var path = PuzzleCatalog.NextAfter(currentPuzzle, puzzles);
            return path == currentPuzzle ? null : puzzles.Find(puzzle => puzzle.Path == path);
        }
    }

    protected override ScreenFace? FixedFace => ShowsSandbox ? ScreenFace.Page : ScreenFace.Classic;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        Game.kelcore.SessionStarted += EndHostWith;
    }

    public override bool Launch(LaunchArguments given)
    {
        var name = given.Puzzle!;
        return StartPuzzle(Program.PATH_PUZZLE + (name.EndsWith(Program.EXPANSION_LUA, StringComparison.OrdinalIgnoreCase) ? name[..^4] : name));
    }

    public void OpenSandbox()
    {
        (ShowsSandbox, returnServant) = (true, Game.menu);
        Game.ShiftToServant(this);
    }

    public void AskToSave(Action then) => SandboxReactUI.GuardUnsaved(Loc.Text("Leaving Sandbox will discard them."), () =>
    {
        Board.Revert();
        then();
    });

    public string Keep() => Board.Keep();

    public void Restore(string kept)
    {
        Board.Restore(kept);
        OpenSandbox();
    }

    public void OpenGroup(PuzzleGroup group)
    {
        PrepareList(group);
        Game.ShiftToServant(this);
    }

    /// <summary>Opens the page on which a puzzle is explained and started.</summary>
    /// <param name="puzzle">The path as in <see cref="Puzzle.Path"/>.</param>
    public void OpenPuzzle(string puzzle)
    {
        currentPuzzle = puzzle;
        OpenGroup(PuzzleCatalog.GetPuzzleGroupByPath(puzzle));
    }

    /// <summary>Opens the first lesson that is not solved yet.</summary>
    public void OpenLessons() => OpenPuzzle(PuzzleCatalog.NextAfter("", PuzzleCatalog.GetPuzzles(PuzzleGroup.Root)));

    /// <summary>Chooses the next unsolved puzzle, and tells its task before it starts. Without one, or if the player would rather not, it leaves.</summary>
    public void GoOnToNext(Action leave)
    {
        if (Next is not { } next)
        {
            leave();
            return;
        }
        currentPuzzle = next.Path;
        Game.ui_.Confirm(next.Title, string.Join('\n', next.description.Select(line => Loc.Text(line))), StartText, Loc.Text("Back"),
            onYes: () => StartPuzzle(next.Path), onNo: leave);
    }

    /// <summary>Starts a puzzle. Leaving its duel leads to the list of its group. If it returns false, the player has been told why.</summary>
    /// <param name="puzzle">The path as in <see cref="Puzzle.Path"/>.</param>
    public bool StartPuzzle(string puzzle)
    {
        DuelLauncher.ClearDuelHooks();
        thimble?.Dispose();
        thimble = new ThimbleKel();
        PrepareList(PuzzleCatalog.GetPuzzleGroupByPath(puzzle));
        currentPuzzle = puzzle;
        if (!thimble.StartPuzzle(puzzle + Program.EXPANSION_LUA)) return false;
        Config.Set(PuzzleCatalog.LastPlayedKey, puzzle);
        Config.Save();
        return true;
    }

    public override void OnExit()
    {
        if (Program.exitOnReturn) Program.GameQuit();
        else base.OnExit();
    }

    protected override void OnDestroyed()
    {
        thimble?.Dispose();
        Sandbox.Shutdown();
        base.OnDestroyed();
    }

    /// <summary>Prepares the list of a group. Back returns to the screen that has opened it.</summary>
    private void PrepareList(PuzzleGroup group)
    {
        (ShowsSandbox, puzzleGroup) = (false, group);
        if (Game.currentServant is { } opener and not (PuzzleSelector or KelCore)) returnServant = opener;
    }

    private void EndHostWith(DuelSession session)
    {
        if (thimble is { } host && session.Setup.handler?.Target == host) session.Token.Register(host.Dispose);
    }
}
