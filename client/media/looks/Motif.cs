using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>
/// One of the houses, guilds and crowds of the moor as all their things look: sleeves, cases, frames, mats and stones with
/// the same last number belong to the same one.
/// </summary>
internal sealed record Motif(int Number, string Name, SKColor Cloth, SKColor Glow, Weave Weave, Action<Figure, Dice> Emblem)
{
    private const int ChampionshipMat = 1092002, FirstStone = 13;

    /// <summary>Things with larger numbers share the looks of so many. It stays as it is when a motif is added, or theirs would change.</summary>
    private const int Houses = 16;

    private static readonly Motif[] All =
    [
        new(1, "Moor", new(0xFF1E3A6E), new(0xFFFFD98A), Weave.Rays, Emblems.StandingStone),
        new(2, "Falcryne", new(0xFF5A2A44), new(0xFFFFC9A0), Weave.Feathers, Emblems.Quill),
        new(3, "Thornwick", new(0xFF1E4A32), new(0xFFD9F08A), Weave.Leaves, Emblems.Thorn),
        new(4, "Hollow Vigil", new(0xFF33304E), new(0xFFC4B4FF), Weave.Rays, Things.Candle),
        new(5, "Starwright", new(0xFF232A66), new(0xFFFFE9A8), Weave.Orbits, Things.Orrery),
        new(6, "Tidebell", new(0xFF0F4A58), new(0xFF9CF2E4), Weave.Waves, (figure, _) => Things.Bell(figure)),
        new(7, "Glasswright", new(0xFF6A3A1E), new(0xFFFFD7A0), Weave.Panes, Things.Mirror),
        new(8, "Calcurion", new(0xFF2E3C48), new(0xFFF2D08C), Weave.Slates, Things.Scales),
        new(9, "Cinderling", new(0xFF6A1E18), new(0xFFFFB85A), Weave.Sparks, Emblems.Ember),
        new(10, "Aeonward", new(0xFF4E4020), new(0xFFFFF0B8), Weave.Orbits, Things.Hourglass),
        new(11, "Gargantar", new(0xFF4A4A2A), new(0xFFE9E08A), Weave.Slates, Things.Anvil),
        new(12, "Moorwatch", new(0xFF20465A), new(0xFFFFD27A), Weave.Panes, (figure, _) => figure.In(0, -0.3f, 4.6f, 0, () => Gear.Lantern(figure))),
        new(13, "First Stone", new(0xFF3E2458), new(0xFFF0C4FF), Weave.Rays, Things.Seal),
        new(14, "Bogleap", new(0xFF2C5030), new(0xFFC8F4A0), Weave.Waves, Things.Cauldron),
        new(15, "Roads", new(0xFF5E4A34), new(0xFFFFE2B0), Weave.Leaves, Things.Key),
        new(16, "Crown", new(0xFF5A1430), new(0xFFFFD98A), Weave.Feathers, Things.Crown),
    ];

    /// <summary>The motif of an item by its code.</summary>
    public static Motif Of(int code)
    {
        var number = code == ChampionshipMat ? FirstStone : code % 10000;
        if (number > 0 && number <= All.Length) return All[number - 1];
        return All[(number + Houses - 1 + number / 2000 * (Houses - 1)) % Houses]; // guests have numbers above 2000 and begin at the end
    }

    public SKColor Dark => Cloth.Darker(0.72f);

    /// <summary>The light in which its things are painted.</summary>
    public Palette Palette => new(Cloth.Darker(0.6f), Cloth, Cloth.Mix(Glow, 0.45f), Glow.Lighter(0.5f), Cloth.Darker(0.8f), Glow);
}
