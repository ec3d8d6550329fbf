using Corvane3.Data;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>The light that runs over cards of the better printings.</summary>
internal static class Foil
{
    public static Material? Of(CardRarity.Rarity rarity)
    {
        var light = rarity switch
        {
            CardRarity.Rarity.Shine => "#FFFFFF70",
            CardRarity.Rarity.Royal => "#A8D8FF90",
            CardRarity.Rarity.Gold => "#FFD870A0",
            CardRarity.Rarity.Millennium => "#FFB0E8A0",
            _ => null,
        };
        if (light == null) return null;
        var material = new Material("Gleam", $"{rarity}");
        material.Set("Light", Rgba.Parse(light));
        return material;
    }
}
