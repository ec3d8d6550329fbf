using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>Frames what an effect has targeted for as long as the player is asked whether to answer it.</summary>
public sealed class TargetMarks(DuelSession session, Node parent)
{
    /// <summary>It stands out from the frames of the zones.</summary>
    private const float Size = 1.1f;

    private readonly List<Node> marks = [];

    /// <summary>
    /// A target that has left its place is not marked: the effect has lost it. All targets in one pile share a frame, which lies round its top card.
    /// </summary>
    public void Show(ChainLink link)
    {
        Clear();
        var targets = link.Targets.Where(target => target.Card.p.IsSamePlace(target.Place))
            .Select(target => (target.Card, target.Place, Pile: session.Stage.PileOf(target.Place.controller, target.Place.location)));
        foreach (var (_, place, pile) in targets.DistinctBy(target => (object?)target.Pile ?? target.Card))
        {
            var mark = DuelEffects.Make("AnsweredTarget", parent);
            if (pile is not null)
            {
                mark.Transform.Position = pile.TopPosition;
                mark.Transform.Scale = Vector3.One * PileView.GraveScale * Size;
                mark.Transform.Angles = pile.Model.Transform.Angles;
            }
            else
            {
                mark.Transform.Position = session.Table.PositionOf(place);
                mark.Transform.Scale = CardGeometry.GetCardScale(place) * Size;
                if (place.IsOnField) mark.Transform.Angles = CardGeometry.GetEffectRotaion(place);
            }
            marks.Add(mark);
        }
    }

    public void Clear()
    {
        foreach (var mark in marks) mark.Destroy();
        marks.Clear();
    }
}
