using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Darkens graphics while something is pressed, and gives each its own color back.</summary>
internal sealed class PressedColors
{
    private readonly List<(Graphic Graphic, Rgba Color)> saved = [];

    public void Darken(float light, params ReadOnlySpan<Graphic?> graphics)
    {
        GiveBack();
        foreach (var graphic in graphics)
        {
            if (!graphic.Alive()) continue;
            var color = graphic.Tint;
            saved.Add((graphic, color));
            graphic.Tint = new Rgba(color.R * light, color.G * light, color.B * light, color.A);
        }
    }

    public void GiveBack()
    {
        foreach (var (graphic, color) in saved)
            if (graphic.Alive()) graphic.Tint = color;
        saved.Clear();
    }

    /// <summary>Forgets the colors from before the press when they no longer hold.</summary>
    public void Forget() => saved.Clear();
}
