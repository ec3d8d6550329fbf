using Corvane3.Engine.Elements;
using Corvane3.Loop;

namespace Corvane3.UI.Popup;

/// <summary>Asks for rock, paper or scissors. It cannot be canceled.</summary>
public sealed class PopupRockPaperScissors : Popup
{
    /// <summary>Sends the hand that was chosen: scissors 1, rock 2, paper 3.</summary>
    public Action<int>? handAction { get; set; }

    public override void Initialize()
    {
        cancelCallHide = false;
        base.Initialize();
        Offer("RockButton", Hands.Rock);
        Offer("PaperButton", Hands.Paper);
        Offer("ScissorsButton", Hands.Scissors);
    }

    protected override void OnFirstFrame() => Hands.LoadPictures(this,
        ("Rock", Manager!.GetElement("RockButton")), ("Paper", Manager.GetElement("PaperButton")), ("Scissors", Manager.GetElement("ScissorsButton"))).Forget();

    private void Offer(string label, int hand) => Manager!.GetElement<Button>(label)?.Clicked.Add(_ => Answer(() =>
    {
        handAction?.Invoke(hand);
        Hide();
    }));
}
