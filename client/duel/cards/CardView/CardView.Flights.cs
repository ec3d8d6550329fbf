using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>The steps that moves are made of: the flight, the summon's slam, and the ways out of and into a pile.</content>
public sealed partial class CardView
{
    private const double PileExitSeconds = 0.5833333, PileEntrySeconds = 0.5, SlamSeconds = 0.14, AppealSeconds = 0.2;

    private GPS? enteringPile;

    /// <summary>Lands the card in its zone from any pose, such as the one in which a summon scene leaves it.</summary>
    public Task StartCardSequence(Vector3 fromPosition, Vector3 fromRotation, float interval)
    {
        CatchUp();
        return Animate((sequence, model) =>
        {
            model.Set(new CardPose(fromPosition, fromRotation, CardGeometry.GetCardScale(shown), Vector3.Zero));
            HideLabel();
            SequenceSummon(sequence.AppendPause(interval), model);
        });
    }

    /// <summary>Flies to its place from a point at which a scene has presented it.</summary>
    public Task FlyFrom(Vector3 position, double seconds)
    {
        CatchUp();
        return Animate((sequence, model) =>
        {
            model.Set(new CardPose(position, CardPose.FacingCamera, Vector3.One, Vector3.Zero));
            sequence.Append(model.MoveTo(RestPose, seconds, Ease.InOutCubic));
        });
    }

    /// <summary>Lifts a set card to the middle of its side, where shuffled cards meet. It stays there until its next move.</summary>
    public Task GatherAsync()
    {
        Interrupt();
        if (parts is null) return Task.CompletedTask;
        face!.ShowsThrough = false;
        return (easing = parts.Transform.MoveTo(new(0, 5, shown.InMyControl() ? -12 : 12), 0.2)).Ended;
    }

    private void BeginEntering(GPS pile)
    {
        enteringPile = pile;
        table.InFlight.Begin(pile);
    }

    private void EndEntering()
    {
        if (enteringPile is { } pile) table.InFlight.End(pile);
        enteringPile = null;
    }

    /// <summary>How a card lies on top of a graveyard or banished pile, which the stage draws smaller than a zone's card.</summary>
    private CardPose InPile(GPS pile)
    {
        var pose = PoseAt(pile);
        return pose with { Position = pose.Position with { Y = HeightInPile(pile) }, Scale = new(PileView.GraveScale, 1, PileView.GraveScale) };
    }

    private void SequenceFromGrave(Sequence sequence, CardModel model, GPS pile)
    {
        model.Set(InPile(pile));
        table.NotifyPassing(pile, isIn: false);
        sequence.Append(model.MoveTo(PoseAt(pile), PileExitSeconds, Ease.OutCubic));
    }

    private void SequenceToGrave(Sequence sequence, CardModel model, GPS pile)
    {
        sequence.Append(() =>
        {
            EndEntering();
            var isLast = table.InFlight.Count(pile.controller, pile.location) == 0;
            if (isLast) table.NotifyPassing(pile, isIn: true);
        });
        sequence.Append(model.MoveTo(InPile(pile), PileEntrySeconds, Ease.InCubic)).Join(model.Plane.ScaleTo(1, 0.15));
    }

    private void SequenceFlight(Sequence sequence, CardModel model, Flight flight)
    {
        var fanned = enteringPile is { } pile ? table.InFlight.Count(pile.controller, pile.location) : 0;
        var rest = PoseAt(shown, fanned);
        var end = flight.HandAppeal ? rest with { Pivot = new(0, 2, 8), Fan = Vector3.Zero } : rest;
        var path = CardGeometry.GenerateCurvePath(Position, end.Position, flight.Height);
        sequence.Append(Tween.Along(model.Transform, static root => root.Position, static (root, at) => root.Position = at, path.AsSpan(1), flight.Seconds));
        sequence.Join(model.TurnTo(end, flight.Seconds * (flight.HandAppeal ? 1 : 0.7), Ease.OutCubic));
        if (flight.HandAppeal) sequence.Append(model.TurnTo(rest, AppealSeconds, Ease.InCubic));
    }

    /// <summary>Adds the trail and the effects of material that is attached or detached.</summary>
    private void SequenceOverlay(Sequence sequence, CardModel model, GPS from, GPS to)
    {
        var (was, becomes) = (from.IsOverlay, to.IsOverlay);
        var leaves = was && (to.IsReason(MoveReason.Effect) || !becomes);
        var joins = !was && becomes && !to.InLocation(CardLocation.Extra) && to.IsReason(MoveReason.Xyz);
        if (leaves || joins) Attach("fxp_bff_overlay_trail_001", model.Transform, 1);
        if (leaves) Play("SE_CARD_XYZ_OUT", "fxp_bff_overlay_out_001", from);
        if (joins) sequence.Append(() => Play("SE_CARD_XYZ_IN", "fxp_bff_overlay_in_001", to));

        void Play(string sound, string effect, GPS place)
        {
            Sounds.PlaySE(sound);
            table.PlayEffect(effect, table.PositionOf(place), 1);
        }
    }

    /// <summary>Lets the card rise over its zone, lean back and slam down; a high-level monster takes a longer swing.</summary>
    private void SequenceSummon(Sequence sequence, CardModel model)
    {
        var (height, rise, hang, lift, lean) = card.data.IsHighLevel() ? (15, 0.4, 0.26, 10, -35) : (10, 0.3, 0.16, 5, -15);
        var rest = RestPose;
        var slam = new Sequence();
        slam.Append(model.MoveTo(rest with { Position = rest.Position with { Y = height } }, rise, Ease.InOutSine));
        slam.Insert(hang, model.Plane.MoveTo(new(0, lift, 0), rise).Eased(Ease.InOutQuart));
        slam.Join(model.Transform.TurnTo(new(lean, 0, 0), rise).Eased(Ease.InOutQuart));
        slam.Append(model.Transform.MoveTo(rest.Position, SlamSeconds).Eased(Ease.InQuart));
        slam.Join(model.Transform.TurnTo(Vector3.Zero, SlamSeconds).Eased(Ease.InQuart));
        slam.Join(model.Plane.MoveTo(Vector3.Zero, SlamSeconds).Eased(Ease.InQuart));
        sequence.Append(slam);
    }
}
