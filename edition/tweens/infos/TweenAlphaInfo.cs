/*
 * Holds the end values of an alpha tween, which CreateTween copies into a new TweenAlpha per call.
 */
namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenAlpha"/>.</summary>
public class TweenAlphaInfo : TweenGenerateInfo
{
    public float from { get; set; }
    public float to { get; set; }
    public bool isRecusive { get; set; }

    internal override Tween CreateTween() => new TweenAlpha { from = from, to = to, isRecusive = isRecusive };
}
