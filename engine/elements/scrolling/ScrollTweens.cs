using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Scroll areas on their way to another part of their content.</summary>
public static class ScrollTweens
{
    public static Tween ScrollTo(this ScrollArea area, Vector2 position, double seconds) =>
        Tween.To(area, static a => a.Position, static (a, value) => a.Position = value, position, seconds);
}
