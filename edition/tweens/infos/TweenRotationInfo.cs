/*
 * Holds both ends of a rotation as vectors, with the quaternionLerp switch, and copies the three
 * into a new TweenRotation.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenRotation"/>.</summary>
public class TweenRotationInfo : TweenGenerateInfo
{
    public bool quaternionLerp { get; set; }
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenRotation { quaternionLerp = quaternionLerp, from = from, to = to };
}
