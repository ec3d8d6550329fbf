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

    public void Show(string headline, string reason, bool canSave, bool canPlayAgain)
    {
        Headline.Text = headline;
        SetLine(Reason, reason);
        SetReplayNote("");
        (ButtonSaveAs.Active, ButtonAgain.Active) = (canSave, canPlayAgain);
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
