/*
 * Holds only the target vector of a scaling and copies it into a new TweenScaleTo.
 */
using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenScaleTo"/>.</summary>
public class TweenScaleToInfo : TweenGenerateInfo
{
    public Vector3 to { get; set; }

    internal override Tween CreateTween() => new TweenScaleTo { to = to };
}
