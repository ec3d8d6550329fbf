/*
 * Builds color targets that read and write the Tint of graphics.
 */
using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

internal static class GraphicColors
{
    public static TweenColorTargets<Graphic> New() => new(static graphic => graphic.Tint, static (graphic, tint) => graphic.Tint = tint);
}
