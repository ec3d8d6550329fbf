using Corvane3.Engine.Scene;
using Corvane3.Media;
using Corvane3.Puzzles;

namespace Corvane3.UI;

/// <summary>The portal's classic view: the next puzzles and the last one played, and a button for each group.</summary>
public sealed class PuzzlePortalUI : ServantUI
{
    /// <summary>The last one stands in the place of the puzzle that was played last, as long as there is none.</summary>
    private const int Recommendations = 3;

    private readonly List<Node> puzzleGroupButtons = [];

    /// <summary>False for a player who has solved nothing yet, since then everything is new.</summary>
    private bool marksNew;

    public override bool IsLoadingPictures => CardPictureHolder.AnyLoading(Node);

    private static PuzzleSelector Screen => Program.instance.puzzle;

    public override void ShowEvent()
    {
        base.ShowEvent();
        var groups = PuzzleCatalog.GetGroups().Select(group => (Group: group, Puzzles: PuzzleCatalog.GetPuzzles(group))).ToList();
        var all = groups.SelectMany(group => group.Puzzles).ToList();
        marksNew = all.Exists(puzzle => puzzle.IsCleared);
        foreach (var button in puzzleGroupButtons) button.Destroy();
        puzzleGroupButtons.Clear();
        foreach (var (group, puzzles) in groups) AddGroupButton(group, puzzles);

        var recommended = PuzzleCatalog.GetRecommendPuzzles(all, Recommendations);
        var last = all.Find(puzzle => puzzle.Path == Config.Get(GameOptions.LastPlayPuzzle));
        for (var i = 0; i < Recommendations; i++)
            FillPuzzleButton($"RecommendButton{i + 1}", i == Recommendations - 1 && last is not null ? null : recommended.ElementAtOrDefault(i));
        FillPuzzleButton("LastPlayButton", last);
        Manager!.GetElement("TextLastPlayed")!.Active = Manager.GetElement("LastPlayButton")!.Active;
        defaultSelectable = (all.Count > 0 ? Manager.GetElement("RecommendButton1")! : puzzleGroupButtons[0]).Get<Engine.Elements.Control>();
    }

    private void AddGroupButton(PuzzleGroup group, List<Puzzle> puzzles)
    {
        var template = Manager!.GetElement("GateListTemplate")!;
        var node = template.Clone(template.Parent);
        node.Active = true;
        puzzleGroupButtons.Add(node);
        var cleared = puzzles.Count(puzzle => puzzle.IsCleared);
        var button = node.Get<PuzzleButton>()!;
        button.Show(group.Name, Loc.Text("[?] solved", $"{cleared} / {puzzles.Count}"), puzzles.FirstOrDefault()?.firstCard,
            marksNew && puzzles.Exists(puzzle => puzzle.IsNew), cleared == puzzles.Count);
        button.Pressed = () => Screen.OpenGroup(group);
    }

    private void FillPuzzleButton(string label, Puzzle? puzzle)
    {
        var button = Manager!.GetElement<PuzzleButton>(label)!;
        button.Node.Active = puzzle is not null;
        if (puzzle is null) return;
        button.Show(puzzle.Title, puzzle.group.Name, puzzle.firstCard, marksNew && puzzle.IsNew, puzzle.IsCleared);
        button.Pressed = () => Screen.OpenPuzzle(puzzle.Path);
    }
}
