using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Groups and graphics that fade or change their color.</summary>
public static class GraphicTweens
{
    public static Tween FadeTo(this CanvasGroup group, float opacity, double seconds) =>
        Tween.To(group, static g => g.Opacity, static (g, value) => g.Opacity = value, opacity, seconds);

    public static Tween FadeTo(this Graphic graphic, float opacity, double seconds) =>
        Tween.To(graphic, static g => g.Tint.A, static (g, value) => g.Tint = g.Tint.WithAlpha(value), opacity, seconds);

    public static Tween TintTo(this Graphic graphic, Rgba tint, double seconds) =>
        Tween.To(graphic, static g => g.Tint, static (g, value) => g.Tint = value, tint, seconds);

    /// <summary>A control's own fades, on the clock that nobody can slow.</summary>
    internal static Tween StateTintTo(this Graphic graphic, Rgba tint, double seconds) =>
        Tween.To(graphic, static g => g.StateTint, static (g, value) => g.StateTint = value, tint, seconds).OnRealTime();
}
