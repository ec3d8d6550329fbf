using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Tells how the duel ended and why, and stays until the player goes on.</summary>
public sealed class DuelResultPanel : Component, IFlat
{
    public Label Headline { get; set; } = null!;

    public Label Reason { get; set; } = null!;

    public Label ReplayNote { get; set; } = null!;

    public Control ButtonContinue { get; set; } = null!;

    public Node ButtonAgain { get; set; } = null!;

    public Node ButtonSaveAs { get; set; } = null!;

    public Node ButtonSolution { get; set; } = null!;

    /// <summary>Comes after <see cref="Show"/>. A solved puzzle leads to the next, a lost one can be tried again at once.</summary>
    public void OfferForPuzzle(bool isSolved)
    {
        ButtonAgain.Active = ButtonSolution.Active = !isSolved;
        ButtonAgain.Get<SelectionButton>()!.SetButtonText(Loc.Text("Try Again"));
        ButtonContinue.Node.Get<SelectionButton>()!.SetButtonText(isSolved ? Loc.Text("Next Puzzle") : Loc.Text("Back"));
    }

    public void Show(string headline, string reason, bool canSave, bool canPlayAgain)
    {
        Headline.Text = headline;
        SetLine(Reason, reason);
        SetReplayNote("");
        (ButtonSaveAs.Active, ButtonAgain.Active, ButtonSolution.Active) = (canSave, canPlayAgain, false);
        ButtonAgain.Get<SelectionButton>()!.SetButtonText(Loc.Text("Play Again"));
        ButtonContinue.Node.Get<SelectionButton>()!.SetButtonText(Loc.Text("Continue"));
        Node.Active = true;
        var group = Node.Get<CanvasGroup>()!;
        group.Opacity = 0;
        group.FadeTo(1, Program.instance.Library.Theme.Number("swing"));
        if (UserInput.NeedDefaultSelect()) ButtonContinue.Select();
    }

    public void SetReplayNote(string note) => SetLine(ReplayNote, note);

    public void Hide() => Node.Active = false;

    private static void SetLine(Label label, string text) => (label.Text, label.Node.Active) = (text, text.Length > 0);
}
