/*
 * Builds tweens that move or resize a RectTransform by handing Tween.To a getter, a setter, the
 * target and the seconds. The static lambdas receive the rectangle as an argument, so they capture
 * nothing.
 */
using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Layout;

/// <summary>Rectangles on their way to another position or size.</summary>
public static class RectTweens
{
    public static Tween AnchoredTo(this RectTransform rect, Vector2 position, double seconds) =>
        Tween.To(rect, static r => r.AnchoredPosition, static (r, value) => r.AnchoredPosition = value, position, seconds);

    /// <summary>
    /// The setter reads the position afresh and replaces only X, so a Y changed meanwhile, as by
    /// AnchoredYTo, is kept.
    /// </summary>
    public static Tween AnchoredXTo(this RectTransform rect, float x, double seconds) =>
        Tween.To(rect, static r => r.AnchoredPosition.X, static (r, value) => r.AnchoredPosition = r.AnchoredPosition with { X = value }, x, seconds);

    public static Tween AnchoredYTo(this RectTransform rect, float y, double seconds) =>
        Tween.To(rect, static r => r.AnchoredPosition.Y, static (r, value) => r.AnchoredPosition = r.AnchoredPosition with { Y = value }, y, seconds);

    public static Tween SizeTo(this RectTransform rect, Vector2 sizeDelta, double seconds) =>
        Tween.To(rect, static r => r.SizeDelta, static (r, value) => r.SizeDelta = value, sizeDelta, seconds);
}
