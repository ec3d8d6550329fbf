using System.Numerics;

namespace Corvane3.Duel;

/// <summary>The fan of one hand.</summary>
/// <param name="Scroll">Sideways shift of the own hand, in table units.</param>
/// <param name="Fov">The camera's vertical field of view: a wider one pushes both hands outwards, so that they stay at the screen's edge.</param>
public readonly record struct HandLayout(int Count, float Scroll = 0, float Fov = 30, bool IsHidden = false, bool IsGodView = false, bool OnPhone = false)
{
    private const float Spacing = 4, Height = 15, HiddenBy = 3;

    /// <summary>Cards further from the center sink back in an arc.</summary>
    public static float HandOffsetPositionByX(float x) => -(0.0055f * Math.Abs(x) + 0.08f) * Math.Abs(x);

    /// <summary>The turn of an own hand card in degrees; the opponent's is the negative.</summary>
    public static float HandOffsetRotationByX(float x) => (1.2f - 0.006f * Math.Abs(x)) * x;

    public float GetHandDepthOffsetByFov() => (OnPhone ? Fov - 30 : Math.Max(Fov - 30, 0)) * 0.7f;

    public float GetMyHandBaseZ() => -28 - GetHandDepthOffsetByFov();

    public float GetOpHandBaseZ() => (IsGodView && !OnPhone ? 19 : 17) + GetHandDepthOffsetByFov();

    public Vector3 PositionOf(bool isOwn, int sequence)
    {
        var (x, away) = (Spacing * (sequence - (Count - 1) / 2f), IsHidden ? HiddenBy : 0);
        return isOwn ? new(Scroll + x, Height, GetMyHandBaseZ() - away) : new(-x, Height, GetOpHandBaseZ() + away);
    }
}
