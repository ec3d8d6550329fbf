/*
 * Holds only the target of a rotation, with the quaternionLerp switch, and copies both into a new
 * TweenRotationTo.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenRotationTo"/>.</summary>
public class TweenRotationToInfo : TweenGenerateInfo
{
    public bool quaternionLerp { get; set; }
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenRotationTo { quaternionLerp = quaternionLerp, to = to };
}
