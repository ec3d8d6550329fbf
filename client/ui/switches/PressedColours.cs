using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Darkens graphics while something is pressed, and gives each its own colour back.</summary>
internal sealed class PressedColours
{
    private readonly List<(Graphic Graphic, Rgba Colour)> saved = [];

    public void Darken(float light, params ReadOnlySpan<Graphic?> graphics)
    {
        GiveBack();
        foreach (var graphic in graphics)
        {
            if (!graphic.Alive()) continue;
            var colour = graphic.Tint;
            saved.Add((graphic, colour));
            graphic.Tint = new Rgba(colour.R * light, colour.G * light, colour.B * light, colour.A);
        }
    }

    public void GiveBack()
    {
        foreach (var (graphic, colour) in saved)
            if (graphic.Alive()) graphic.Tint = colour;
        saved.Clear();
    }

    /// <summary>The colours of the time before the press no longer hold.</summary>
    public void Forget() => saved.Clear();
}
