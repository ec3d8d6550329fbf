using Corvane3.Duel;
using Corvane3.Puzzles;

namespace Corvane3;

/// <summary>Plays puzzles, one after another, and owns the host of the running one.</summary>
public sealed class PuzzleRun : IDisposable
{
    private ThimbleKel? thimble;

    /// <summary>The puzzle that was chosen last, as in <see cref="Puzzle.Path"/>.</summary>
    public string Current { get; set; } = "";

    public PuzzleGroup Group => PuzzleCatalog.GetPuzzleGroupByPath(Current);

    /// <summary>The list to which the player returns opens with the solution in sight.</summary>
    public bool ShowsSolution { get; set; }

    /// <summary>The next unsolved puzzle of the group; null if there is no other.</summary>
    public Puzzle? Next
    {
        get
        {
            var puzzles = PuzzleCatalog.GetPuzzles(Group);
            var path = PuzzleCatalog.NextAfter(Current, puzzles);
            return path == Current ? null : puzzles.Find(puzzle => puzzle.Path == path);
        }
    }

    public static string StartText(PuzzleGroup group) => Loc.Text(group.HasLessons ? "Start the Lesson" : "Start the Puzzle");

    /// <summary>If it returns false, the player has been told why.</summary>
    public bool Start(string puzzle)
    {
        DuelLauncher.ClearDuelHooks();
        Dispose();
        thimble = new ThimbleKel();
        Current = puzzle;
        if (!thimble.StartPuzzle(puzzle + Program.EXPANSION_LUA)) return false;
        Config.Set(GameOptions.LastPlayPuzzle, puzzle);
        Config.Save();
        return true;
    }

    /// <summary>
    /// Tells the task of the next unsolved puzzle before it starts. Without one, or if the player would rather not, it leaves, and the list shows that puzzle.
    /// </summary>
    public void GoOn(Action leave)
    {
        if (Next is not { } next)
        {
            leave();
            return;
        }
        Program.instance.ui_.Confirm(next.Title, string.Join('\n', next.description.Select(line => Loc.Text(line))), StartText(Group), Loc.Text("Back"),
            onYes: () => Start(next.Path),
            onNo: () =>
            {
                Current = next.Path;
                leave();
            });
    }

    public void Dispose() => thimble?.Dispose();

    internal void EndHostWith(DuelSession session)
    {
        if (thimble is { } host && session.Setup.handler?.Target == host) session.Token.Register(host.Dispose);
    }
}
