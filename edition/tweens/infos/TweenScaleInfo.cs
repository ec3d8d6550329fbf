/*
 * Holds the start and end vectors of a scaling and copies them into a new TweenScale.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenScale"/>.</summary>
public class TweenScaleInfo : TweenGenerateInfo
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenScale { from = from, to = to };
}
