using System.Numerics;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>The local values of a card model's nested nodes. Angles are in degrees.</summary>
/// <param name="Position">The position of the root.</param>
/// <param name="Plane">Angles of "CardPlane": the side of the table, and the tilt of a hand.</param>
/// <param name="Scale">The scale of "Pivot".</param>
/// <param name="Turn">Angles of "Turn": defense position and flip.</param>
/// <param name="Pivot">Position of "Pivot": the arc of the hand.</param>
/// <param name="Fan">Angles of "Offset".</param>
/// <param name="Lift">Position of "Offset".</param>
public readonly record struct CardPose(Vector3 Position, Vector3 Plane, Vector3 Scale, Vector3 Turn, Vector3 Pivot = default,
    Vector3 Fan = default, Vector3 Lift = default)
{
    /// <summary>The tilt at which a card faces the camera squarely.</summary>
    public static readonly Vector3 FacingCamera = new(-20, 0, 0);

    /// <summary>How a card rests at a place.</summary>
    public static CardPose At(GPS p, int code, Vector3 position)
    {
        var (angles, scale) = (CardGeometry.GetCardRotation(p, code), CardGeometry.GetCardScale(p));
        var isSideways = p.InLocation(CardLocation.MonsterZone) && angles.Y is 90 or 270;
        var plane = new Vector3(angles.X, isSideways ? 270 - angles.Y : angles.Y, 0);
        if (FacesViewer(p)) plane.Y -= 180;
        var pose = new CardPose(position, plane, scale, new(0, isSideways ? 270 : 0, angles.Z));
        if (!p.InLocation(CardLocation.Hand)) return pose;
        var (depth, fan) = HandLayout.CurveAt(position.X, p.InMyControl());
        return pose with { Pivot = new(0, 0, depth), Fan = fan };
    }

    /// <summary>True for the opponent's cards on the table, which lie upright for the viewer, so that the pictures can be recognized.</summary>
    public static bool FacesViewer(GPS p) => !p.InMyControl() && !p.InLocation(CardLocation.Hand | CardLocation.Deck | CardLocation.Extra);

    public static CardPose Lerp(CardPose from, CardPose to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share), Vector3.Lerp(from.Plane, to.Plane, share), Vector3.Lerp(from.Scale, to.Scale, share),
        Vector3.Lerp(from.Turn, to.Turn, share), Vector3.Lerp(from.Pivot, to.Pivot, share), Vector3.Lerp(from.Fan, to.Fan, share),
        Vector3.Lerp(from.Lift, to.Lift, share));

    /// <summary>
    /// Returns the pose of a presented card: lifted, enlarged, face-up and upright for the viewer, and far enough from the screen's edges to be seen whole.
    /// </summary>
    public CardPose Presented(float scale)
    {
        var position = new Vector3(Math.Clamp(Position.X, -23, 23), Math.Max(10, Position.Y + 5), Math.Clamp(Position.Z, -21, 10));
        return new(position, FacingCamera, new(scale, 1, scale), Vector3.Zero);
    }
}
