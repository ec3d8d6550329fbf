using System.Numerics;
using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.UI;
using Kestrel.Replays;

namespace Kestrel.UI;

/// <summary>One player of the chosen replay: name, deck, and the opening hand as a fan.</summary>
public sealed class ReplaySeatPanel : Component, IFlat
{
    private const float FanRadius = 474, FanStepDegrees = 8, FanWidth = 490;

    private ReplayHandCard[]? cards;

    public int Seat { get; set; }

    public Label PlayerName { get; set; } = null!;

    public Label DeckName { get; set; } = null!;

    public Node CaseButton { get; set; } = null!;

    public DeckCasePicture Case { get; set; } = null!;

    public Node Fan { get; set; } = null!;

    private ReplayHandCard[] Cards => cards ??= [.. Fan.GetInChildren<ReplayHandCard>(inactive: true)];

    /// <summary>Shows the seat's player and deck. The cards show their backs until <see cref="ShowHand"/>.</summary>
    public void Show(ReplayInfo info)
    {
        (PlayerName.Text, PlayerName.Tint) = (ReplayRowItem.NameOf(info, Seat), ReplayRowItem.SeatColor(info.winner, Seat));
        DeckName.Text = Loc.DeckTitle(info.deckName[Seat] ?? "");
        CaseButton.Active = Fan.Active = info.HasDeck(Seat);
        if (!info.HasDeck(Seat)) return;
        Case.Show(info.deckCase[Seat]);
        foreach (var (index, card) in Cards.Index())
        {
            var degrees = (index - (Cards.Length - 1) / 2f) * FanStepDegrees;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            card.SetRest(new Vector2(sin, cos - 1) * FanRadius, -degrees, index);
            card.ShowBack();
        }
    }

    public void OnCaseClicked() => Node.GetInParents<Screens.ReplayScreenUI>()!.OnOpenDeck(Seat);

    public void ShowHand(int[] codes)
    {
        foreach (var (index, card) in Cards.Take(codes.Length).Index())
            if (CardsManager.Find(codes[index]) is not null) card.ShowCard(codes[index], () => Program.instance.ui_.ShowCardInfoDetail(codes, index));
    }

    /// <summary>Shrinks the fan with the panel on a narrow screen.</summary>
    protected override void OnLateFrame() => Fan.Transform.Scale = new Vector3(Math.Clamp(Rect!.Width / FanWidth, 0.5f, 1));
}
