/*
 * Lets SeenColours read and write a Graphic's colour through Tint.
 */
using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

internal static class GraphicColours
{
    public static SeenColours<Graphic> New() => new(static graphic => graphic.Tint, static (graphic, tint) => graphic.Tint = tint);
}
