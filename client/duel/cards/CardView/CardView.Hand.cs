using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Clicks, and how a hand card follows the fan and the pointer.</content>
public sealed partial class CardView
{
    private const double HandSeconds = 0.1, FanSeconds = 0.2;
    private const float HoverGrowth = 1.25f, RaisedScale = 1.1f;

    /// <summary>Moves the card in the hand or bounces it; any animation cuts it short.</summary>
    private Tween? easing;

    private CardPose? handPose;

    /// <summary>The card was the last one clicked: it shows its actions, and stays raised in the hand.</summary>
    public bool clicked { get; private set; }

    public void OnClick()
    {
        if (parts is null) return;
        if (!shown.InLocation(CardLocation.Hand)) Sounds.PlaySE("SE_DUEL_SELECT");
        else if (!clicked) Sounds.PlaySE(RandomMoveSound());
        table.Select(this);
        clicked = true;
    }

    public void NotClickThis()
    {
        if (!clicked) return;
        clicked = false;
        table.Deselect(this);
    }

    internal void OnPointerClick()
    {
        if (!table.IgnoresClicks) OnClick();
    }

    private static string RandomMoveSound() => $"SE_CARD_MOVE_0{Frame.Random.Next(1, 5)}";

    private void StepHand()
    {
        var rest = RestPose;
        var isHovered = table.Hovered == this && !table.IsScrolling;
        // Both lift the card clear of its neighbors. A hovered one grows upwards, so that it stays under the pointer.
        var pose = clicked ? rest with { Pivot = new(0, 2, 2), Fan = Vector3.Zero, Scale = new(RaisedScale, 1, RaisedScale) }
            : isHovered ? rest with { Lift = new(0, 1.5f, 1.5f), Scale = rest.Scale * new Vector3(HoverGrowth, 1, HoverGrowth) }
            : Hint == HintPose.Material ? rest with { Lift = rest.Lift + new Vector3(0, 1, 1.5f) }
            : rest;
        if (pose == handPose) return;
        var seconds = handPose?.Position == pose.Position ? HandSeconds : FanSeconds;
        handPose = pose;
        easing?.Kill();
        if (table.IsScrolling) parts!.Set(pose);
        else easing = parts!.MoveTo(pose, seconds);
    }
}
