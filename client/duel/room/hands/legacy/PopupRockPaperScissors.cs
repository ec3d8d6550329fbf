using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>Lets the user show a hand.</summary>
public sealed class PopupRockPaperScissors : PopupBase
{
    public Button? rock { get; set; }
    public Button? paper { get; set; }
    public Button? scissors { get; set; }

    /// <summary>Sends the hand that was chosen: scissors 1, rock 2, paper 3.</summary>
    public Action<int>? handAction { get; set; }

    protected override void OnFirstFrame()
    {
        Offer(rock, Hands.Rock);
        Offer(paper, Hands.Paper);
        Offer(scissors, Hands.Scissors);
        Hands.LoadPictures(this, ("Rock", rock?.Node), ("Paper", paper?.Node), ("Scissors", scissors?.Node)).Forget();
    }

    private void Offer(Button? button, int hand) => button?.Clicked.Add(_ => Answer(() =>
    {
        handAction?.Invoke(hand);
        Hide();
    }));
}
