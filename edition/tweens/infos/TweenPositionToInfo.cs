/*
 * Holds only the target vector of a move and copies it into a new TweenPositionTo.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenPositionTo"/>.</summary>
public class TweenPositionToInfo : TweenGenerateInfo
{
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenPositionTo { to = to };
}
