using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Puzzles;

namespace Corvane3.UI;

/// <summary>The puzzle screen's classic view: the puzzles of one group with their marks, and the chosen one's task and solution.</summary>
public sealed class PuzzleSelectorUI : ListViewUI
{
    public const int DEFAULT_CARD = SoloSelector.DEFAULT_CARD;

    private List<Puzzle> puzzles = [];

    /// <summary>False in a group without a solved puzzle, since there everything is new.</summary>
    private bool marksNew;

    /// <summary>The puzzle whose solution is shown until another one is chosen, or -1.</summary>
    private int revealed;

    private static PuzzleSelector Screen => Game.puzzle;

    /// <summary>The card whose art stands for a puzzle with this first card.</summary>
    public static int PictureOf(int? firstCard) => CardsManager.Find(firstCard ?? 0)?.Id ?? DEFAULT_CARD;

    public override void ShowEvent()
    {
        base.ShowEvent();
        revealed = -1;
        Title!.Text = Screen.puzzleGroup.Name;
        Element<SelectionButton>("ButtonPlay").SetButtonText(PuzzleRun.StartText(Screen.puzzleGroup));
        puzzles = PuzzleCatalog.GetPuzzles(Screen.puzzleGroup);
        marksNew = puzzles.Exists(puzzle => puzzle.IsCleared);
        PrintRows(puzzles.Count, puzzles.FindIndex(puzzle => puzzle.Path == Screen.currentPuzzle));
        if (Program.instance.kelcore.Puzzles.ShowsSolution && selectedIndex >= 0) ShowText(withSolution: true);
        Program.instance.kelcore.Puzzles.ShowsSolution = false;
        PuzzleCatalog.GetProblems(Screen.puzzleGroup).ForEach(Notify.Warn);
    }

    public override void OnPlay()
    {
        if (Screen.showing && selectedIndex >= 0) Screen.StartPuzzle(puzzles[selectedIndex].Path);
    }

    public void OnShowSolution()
    {
        ShowText(withSolution: true);
        if (UserInput.NeedDefaultSelect()) SelectOnRight();
    }

    protected override void Refresh(ListRow row)
    {
        var puzzle = puzzles[row.index];
        ((PictureRow)row).Show(puzzle.Title, PictureOf(puzzle.firstCard), marksNew && puzzle.IsNew && !puzzle.IsCleared, puzzle.IsCleared);
    }

    protected override void ShowDetails(int index)
    {
        Element<Label>("TextName").Text = puzzles[index].Title;
        Element<ArtRawImageHandler>("ArtImage").SetArt(PictureOf(puzzles[index].firstCard));
        ShowText(withSolution: index == revealed);
    }

    /// <summary>Shows the puzzle's description, or scrolls on to the solution below it.</summary>
    private void ShowText(bool withSolution)
    {
        var puzzle = puzzles[selectedIndex];
        revealed = withSolution ? selectedIndex : -1;
        Element("ButtonSolution").Active = !withSolution && puzzle.solution.Count > 0;
        SetOverview(Translate(puzzle.description));
        if (!withSolution) return;
        var (overview, text) = (Element<ScrollArea>("Overview"), Element<Label>("TextOverview"));
        text.Text += "\n";
        overview.Content!.LayoutNow();
        var above = overview.Content.Size.Y;
        text.Text += "\n" + Translate(puzzle.solution);
        overview.Content.LayoutNow();
        overview.ScrollBy(new Vector2(0, above));
    }

    /// <summary>The lines of the game's own puzzles have translations.</summary>
    private static string Translate(IEnumerable<string> lines) => string.Join('\n', lines.Select(line => Loc.Text(line)));
}
