/*
 * Holds the start and end vectors of a move and copies them into a new TweenPosition.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenPosition"/>.</summary>
public class TweenPositionInfo : TweenGenerateInfo
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenPosition { from = from, to = to };
}
