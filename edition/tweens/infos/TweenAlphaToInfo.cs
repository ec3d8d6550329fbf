/*
 * Holds only a target alpha, with no start value, and copies it into a new TweenAlphaTo.
 */
namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenAlphaTo"/>.</summary>
public class TweenAlphaToInfo : TweenGenerateInfo
{
    public float to { get; set; }
    public bool isRecusive { get; set; }

    internal override Tween CreateTween() => new TweenAlphaTo { to = to, isRecusive = isRecusive };
}
