using Corvane3.Engine.Scene;
using Corvane3.Media;
using Corvane3.Puzzles;

namespace Corvane3.UI;

/// <summary>The portal's classic view: the next puzzles and the last one played, and a button for each group.</summary>
public sealed class PuzzlePortalUI : ServantUI
{
    /// <summary>The last one stands in the place of the puzzle that was played last, as long as there is none.</summary>
    private const int Recommendations = 3;

    /// <summary>They stay from visit to visit, so that keys and pad go on from the group that was opened.</summary>
    private readonly List<PuzzleButton> puzzleGroupButtons = [];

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
        while (puzzleGroupButtons.Count < groups.Count) puzzleGroupButtons.Add(MakeGroupButton());
        foreach (var (button, (group, puzzles)) in puzzleGroupButtons.Zip(groups)) FillGroupButton(button, group, puzzles);
        foreach (var (place, button) in puzzleGroupButtons.Index()) button.Node.Active = place < groups.Count;

        var recommended = PuzzleCatalog.GetRecommendPuzzles(all, Recommendations);
        var last = all.Find(puzzle => puzzle.Path == Config.Get(GameOptions.LastPlayPuzzle));
        for (var i = 0; i < Recommendations; i++)
            FillPuzzleButton($"RecommendButton{i + 1}", i == Recommendations - 1 && last is not null ? null : recommended.ElementAtOrDefault(i));
        FillPuzzleButton("LastPlayButton", last);
        Manager!.GetElement("TextLastPlayed")!.Active = Manager.GetElement("LastPlayButton")!.Active;
        defaultSelectable = (all.Count > 0 ? Manager.GetElement("RecommendButton1")! : puzzleGroupButtons[0].Node).Get<Engine.Elements.Control>();
    }

    private PuzzleButton MakeGroupButton()
    {
        var template = Manager!.GetElement("GateListTemplate")!;
        return template.Clone(template.Parent).Get<PuzzleButton>()!;
    }

    private void FillGroupButton(PuzzleButton button, PuzzleGroup group, List<Puzzle> puzzles)
    {
        var cleared = puzzles.Count(puzzle => puzzle.IsCleared);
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
