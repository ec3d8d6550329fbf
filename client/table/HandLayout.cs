using System.Numerics;

namespace Corvane3.Duel;

/// <summary>The fan of one hand.</summary>
/// <param name="Scroll">Sideways shift of the own hand, in table units.</param>
/// <param name="Fov">The camera's vertical field of view: a wider one pushes both hands outwards, so that they stay at the screen's edge.</param>
public readonly record struct HandLayout(int Count, float Scroll = 0, float Fov = 30, bool IsHidden = false, bool IsGodView = false, bool OnPhone = false)
{
    private const float Height = 15, HiddenBy = 3;

    /// <summary>The own hand spreads out as far as the room between the decks allows.</summary>
    private const float MinSpacing = 4, MaxSpacing = 5.9f, Room = 31;

    /// <summary>The own hand's fan is this much flatter than the far one, or its outer cards would leave the screen.</summary>
    private const float OwnCurve = 0.25f, OwnTilt = -4;

    /// <summary>
    /// The scale of the player's hand cards. At 16:9, name, picture and numbers fit between the spell row and the screen's edge; from seven cards on they
    /// shrink, so that none hides the numbers of its neighbor.
    /// </summary>
    public float OwnScale => Math.Clamp(Room / Math.Max(Count - 1, 1) / MaxSpacing, 0.8f, Math.Clamp(1.02f + (Fov - 30) * 0.03f, 1.02f, 1.2f));

    /// <summary>How far a card at this x sinks back, and its angles in the fan.</summary>
    public static (float Depth, Vector3 Angles) CurveAt(float x, bool isOwn) => isOwn
        ? (HandOffsetPositionByX(x) * OwnCurve, new Vector3(0, HandOffsetRotationByX(x) * OwnCurve, OwnTilt))
        : (HandOffsetPositionByX(x), new Vector3(0, -HandOffsetRotationByX(x), CardGeometry.handAngle));

    /// <summary>Cards further from the center sink back in an arc.</summary>
    public static float HandOffsetPositionByX(float x) => -(0.0055f * Math.Abs(x) + 0.08f) * Math.Abs(x);

    /// <summary>Cards further from the center turn outwards, in degrees.</summary>
    public static float HandOffsetRotationByX(float x) => (1.2f - 0.006f * Math.Abs(x)) * x;

    public float GetHandDepthOffsetByFov() => (OnPhone ? Fov - 30 : Math.Max(Fov - 30, 0)) * 0.7f;

    public float GetMyHandBaseZ() => -27.6f - GetHandDepthOffsetByFov() * 0.75f;

    public float GetOpHandBaseZ() => (IsGodView && !OnPhone ? 19 : 17) + GetHandDepthOffsetByFov();

    public Vector3 PositionOf(bool isOwn, int sequence)
    {
        var spacing = isOwn ? Math.Clamp(Room / Math.Max(Count - 1, 1), MinSpacing, MaxSpacing * OwnScale) : MinSpacing;
        var (x, away) = (spacing * (sequence - (Count - 1) / 2f), IsHidden ? HiddenBy : 0);
        return isOwn ? new(Scroll + x, Height, GetMyHandBaseZ() - away) : new(-x, Height, GetOpHandBaseZ() + away);
    }
}
