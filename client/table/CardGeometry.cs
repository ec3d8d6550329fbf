using System.Numerics;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>Where a card lies on the table, how it is turned and how large it is. x is right, y up, z towards the opponent.</summary>
public static class CardGeometry
{
    /// <summary>The tilt of a far hand card about its long axis, which makes neighbors overlap.</summary>
    public const float handAngle = -10;

    /// <summary>How much higher each card of a deck lies.</summary>
    private const float CardThickness = 0.11f;

    public const float ZoneSpacing = 8.6f;

    private const int FieldSpell = 5, LeftPendulum = 6, RightPendulum = 7;

    public static Vector2 Size => new(5.5f, 8);

    /// <summary>Where a direct attack on a side hits.</summary>
    public static Vector3 AvatarPosition(int side) => new(0, 15, side == 0 ? -25 : 25);

    /// <summary>The position of a place. A hand card is taken to be in the middle of its hand: see <see cref="CardTable.PositionOf"/>.</summary>
    /// <param name="moving">How many cards are on their way to this graveyard or banished pile; they fan out.</param>
    public static Vector3 GetCardPosition(GPS p, int masterRule = 5, int moving = 0)
    {
        var sign = p.InMyControl() ? 1 : -1;
        var (sequence, fan) = (p.sequence, Math.Max(moving - 1, 0));
        if (p.InLocation(CardLocation.Search)) return new(0, -50, 0);
        if (p.InLocation(CardLocation.Hand)) return new HandLayout(sequence * 2 + 1).PositionOf(p.InMyControl(), sequence);
        if (p.InLocation(CardLocation.Deck)) return new(26.6f * sign, 1.5f + CardThickness * sequence, -23.5f * sign);
        if (p.InLocation(CardLocation.Extra)) return new(-26.6f * sign, 1.5f + CardThickness * sequence, -23.5f * sign);
        if (p.InLocation(CardLocation.Grave)) return new((25.74f - 3.75f * fan) * sign, 5 + 0.1f * fan, -14.26f * sign);
        if (p.InLocation(CardLocation.Removed)) return new((27.582972f - 3.75f * fan) * sign, 5 + 0.1f * fan, -8.023989f * sign);
        if (!p.InLocation(CardLocation.Onfield)) return Vector3.Zero;
        var zone = p.InLocation(CardLocation.MonsterZone) ? MonsterZone(sequence, sign) : SpellZone(sequence, sign, masterRule);
        var index = p.OverlayIndex;
        return p.IsOverlay ? zone + new Vector3(0.2f * (index + 1), -0.02f * (index + 2), 0) : zone;
    }

    /// <summary>Returns Euler angles: x tilts a hand card, y turns the card on the table, z flips it.</summary>
    public static Vector3 GetCardRotation(GPS p, int code)
    {
        var (own, down) = (p.InMyControl(), !p.InPosition(CardPosition.FaceUp));
        var (side, flip) = (own ? 0 : 180, down ? 180 : 0);
        if (p.IsOverlay) return new(0, side, 0);
        if (p.InLocation(CardLocation.MonsterZone)) return new(0, p.InPosition(CardPosition.Defence) ? 270 - side : side, flip);
        if (p.InLocation(CardLocation.SpellZone)) return new(0, side, flip);
        if (p.InLocation(CardLocation.Deck)) return new(0, side - 19.5f, flip);
        if (p.InLocation(CardLocation.Extra)) return new(0, side + 19.5f, flip);
        if (p.InLocation(CardLocation.Grave)) return own && down ? new(0, 270, 0) : new(0, side, flip);
        if (p.InLocation(CardLocation.Removed)) return new(0, side + 90, flip);
        if (p.InLocation(CardLocation.Hand)) return new(own ? -20 : 20, side, code == 0 ? 180 : 0);
        return new(0, side, 0);
    }

    public static Vector3 GetEffectRotaion(GPS p) => new(0, ((p.InPosition(CardPosition.Attack) ? 0 : 270) + (p.InMyControl() ? 0 : 180)) % 360, 0);

    public static Vector3 GetCardScale(GPS p) =>
        p.InLocation(CardLocation.SpellZone) ? new(0.8f, 1, 0.8f) : p.InLocation(CardLocation.Deck | CardLocation.Extra) ? new(0.9f, 1, 0.9f) : Vector3.One;

    /// <summary>Piles are drawn by the stage; their cards have a model only while they are animated.</summary>
    public static bool ThisLocationShouldHaveModel(GPS p) =>
        p.InLocation(CardLocation.Hand) || p.IsOnField;

    public static bool IsPendulumZone(int sequence, int masterRule) => masterRule >= 4 ? sequence is 0 or 4 : sequence is LeftPendulum or RightPendulum;

    /// <summary>Returns ten points of a raised curve, closer together towards the end: the card rises early and drops onto its place.</summary>
    public static Vector3[] GenerateCurvePath(Vector3 start, Vector3 end, float curveHeight)
    {
        var control = Vector3.Lerp(start, end, 0.9f) + new Vector3(0, curveHeight, 0);
        return [.. Enumerable.Range(0, 10).Select(k => CalculateBezierPoint(start, control, end, MathF.Sqrt(k / 9f)))];
    }

    public static Vector3 CalculateBezierPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        Vector3.Lerp(Vector3.Lerp(p0, p1, t), Vector3.Lerp(p1, p2, t), t);

    private static Vector3 MonsterZone(int sequence, int sign) => sequence switch
    {
        5 => new(-ZoneSpacing * sign, 0.2f, 0),
        6 => new(ZoneSpacing * sign, 0.2f, 0),
        _ => new(sequence <= 4 ? (sequence - 2) * ZoneSpacing * sign : 0, 0.2f, sign > 0 ? -9.48f : 9.51f),
    };

    private static Vector3 SpellZone(int sequence, int sign, int masterRule) => sequence switch
    {
        < FieldSpell => new((sequence - 2) * ZoneSpacing * sign, 0.2f, -18 * sign),
        FieldSpell => new(-25 * sign, 0.1f, -10 * sign),
        LeftPendulum or RightPendulum when masterRule >= 4 => new((sequence == LeftPendulum ? -ZoneSpacing : ZoneSpacing) * sign, 0.2f, -18 * sign),
        LeftPendulum or RightPendulum => new((sequence == LeftPendulum ? -30 : 30) * sign, 10, sign > 0 ? -15 : 10),
        _ => Vector3.Zero,
    };
}
