using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Space;

namespace Corvane3.Duel;

/// <summary>Sends light along the brass to tell what happened: from pile to zone, from link to link, from attacker to target.</summary>
internal sealed class InlayTrails(DuelStage stage)
{
    private const float Height = 0.09f, Seconds = 1.1f;

    /// <summary>Light runs in the gaps between the zones: these are their distances from the middle of the table.</summary>
    private const float FrontLane = 4.75f, BackLane = 14.15f, HandLane = 23.55f;

    /// <summary>The way from a place to a zone and once round that. Empty if the goal has no inlay.</summary>
    public static List<Vector3> Route(GPS from, GPS to)
    {
        if (TableZone.At(to) is not { } goal) return [];
        var end = goal.Center;
        var start = TableZone.At(from)?.Center ?? new Vector3(0, 0, from.InMyControl() ? -HandLane : HandLane);
        var lane = from.InLocation(CardLocation.Hand) ? start.Z : LaneOf(start.Z, end.Z);
        var corners = goal.Outline();
        var gap = end.X + (start.X < end.X ? -1 : 1) * (goal.Size.X / 2 + 0.35f);
        var entry = corners.IndexOf(corners.MinBy(corner => Vector3.DistanceSquared(corner, new Vector3(gap, 0, lane))));
        List<Vector3> way = [start, start with { Z = lane }, new(gap, 0, lane), new(gap, 0, corners[entry].Z), .. corners[entry..], .. corners[..(entry + 1)]];
        return [.. way.Where((point, i) => i == 0 || Vector3.Distance(point, way[i - 1]) > 0.5f).Select(point => point with { Y = Height })];
    }

    public void OnMessage(Package package, StateChange change)
    {
        if (stage.Sides.Count == 0) return;
        var state = stage.State;
        switch (package.Id)
        {
            case GameMessage.Move when change.Moves is [var move, ..] && (move.To.IsOnField || move.From.IsOnField):
                Run(move.From, move.To, "lamplight");
                break;
            case GameMessage.Chaining when state.Chain is [.., var before, var link]:
                Run(before.Card.p, link.Card.p, link.Controller == 0 ? "nearSide" : "farSide");
                break;
            case GameMessage.Attack when state is { attackingCard: { } attacker, AttackTarget: { } target }:
                Run(attacker.p, target.p, "refusal");
                break;
        }
    }

    /// <summary>The gap beside a row of zones, on the side where the goal is.</summary>
    private static float LaneOf(float row, float goal)
    {
        var sign = row == 0 ? (goal < 0 ? -1 : 1) : MathF.Sign(row);
        var isOutward = goal * sign > row * sign;
        return sign * (MathF.Abs(row) > BackLane || (row != 0 && isOutward) ? BackLane : FrontLane);
    }

    private void Run(GPS from, GPS to, string color)
    {
        if (Route(from, to) is not { Count: > 1 } points) return;
        var ribbon = DuelEffects.Play("InlayTrail", stage.Root, Vector3.Zero, Seconds).GetOrAdd<Ribbon>();
        (ribbon.Points, ribbon.Tint) = (points, stage.Node.Theme.Color(color));
    }
}
