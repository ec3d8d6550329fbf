using System.Numerics;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>
/// One final attack: the card rises, dives, fires, holds and returns. Offsets are from its zone, with z pointing back to its owner.
/// Angles are relative to facing the target. Times ending in "At" count from the start.
/// </summary>
public sealed class FinalAttackRow : IRecord
{
    public enum ShotKind { Beam, Missile, AtTarget }

    public DuelBGManager.FinalAttackType Type { get; set; }

    /// <summary>Names the templates "FinalAttack{Look}CardSet", "...Shot" and "...Hit", and the sounds.</summary>
    public string Look { get; set; } = "";

    public float RiseSeconds { get; set; }

    public Vector3 Rise { get; set; }

    /// <summary>The roll changes its sign with the side on which the target lies.</summary>
    public Vector3 RiseAngles { get; set; }

    public float DiveSeconds { get; set; }

    public Vector3 Dive { get; set; }

    public Vector3 DiveAngles { get; set; }

    public Ease DiveEase { get; set; } = Ease.InOutCubic;

    public ShotKind Shot { get; set; }

    public float ShotAt { get; set; }

    /// <summary>When the camera moves in on the target.</summary>
    public float PushAt { get; set; }

    public float PushSeconds { get; set; } = 0.1f;

    public float HitAt { get; set; }

    /// <summary>Seconds from the hit to the return.</summary>
    public float Hold { get; set; } = 0.6f;
}
