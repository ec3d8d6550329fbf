using Corvane3.Puzzles;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>Two screens in one: its page is the sandbox, its classic view lists a group of puzzles.</summary>
public sealed class PuzzleSelector : Servant, IEditor
{
    /// <summary>Which of the two screens this is. Set by whoever opens it, and kept for the way back from a duel.</summary>
    public bool ShowsSandbox { get; private set; }

    public SandboxCore Sandbox { get; } = new();

    /// <summary>The board on the sandbox page.</summary>
    public SandboxDraft Board { get; } = new();

    public string? UnsavedName => Board.IsDirty ? Board.scenario.Title() : null;

    public string? UnsavedFile => Board.loadedFile == "" ? null : SandboxScenario.PathForFile(Board.loadedFile);

    public PuzzleGroup puzzleGroup { get; private set; } = PuzzleGroup.Root;

    /// <inheritdoc cref="PuzzleRun.Current"/>
    public string currentPuzzle => Game.kelcore.Puzzles.Current;

    public override int Depth => 2;

    public override string Label_UI => "ServantUI/SandboxReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/PuzzleSelectorUI.prefab";

    protected override ScreenFace? FixedFace => ShowsSandbox ? ScreenFace.Page : ScreenFace.Classic;

    protected override bool IsStartingPlace => true;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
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
        Game.kelcore.Puzzles.Current = puzzle;
        OpenGroup(PuzzleCatalog.GetPuzzleGroupByPath(puzzle));
    }

    /// <summary>Opens the first lesson that is not solved yet.</summary>
    public void OpenLessons() => OpenPuzzle(PuzzleCatalog.NextAfter("", PuzzleCatalog.GetPuzzles(PuzzleGroup.Root)));

    /// <summary>Starts a puzzle. Leaving its duel leads to the list of its group. If it returns false, the player has been told why.</summary>
    /// <param name="puzzle">The path as in <see cref="Puzzle.Path"/>.</param>
    public bool StartPuzzle(string puzzle)
    {
        PrepareList(PuzzleCatalog.GetPuzzleGroupByPath(puzzle));
        return Game.kelcore.Puzzles.Start(puzzle);
    }

    protected override void OnDestroyed()
    {
        Sandbox.Shutdown();
        base.OnDestroyed();
    }

    /// <summary>Prepares the list of a group. Back returns to the screen that has opened it.</summary>
    private void PrepareList(PuzzleGroup group)
    {
        (ShowsSandbox, puzzleGroup) = (false, group);
        returnAction = null; // an unsaved board may wait on the other screen, if a match was found meanwhile
        if (Game.currentServant is { } opener and not (PuzzleSelector or KelCore)) returnServant = opener;
    }
}
