/*
 * Keeps the named places of the map in one fixed table and derives from each entry its point and
 * the point for its name.
 */
using System.Numerics;

namespace Corvane3.Media.Map;

/// <summary>A named place of the map, in the units of <see cref="MoorTerrain"/>.</summary>
internal sealed record MoorPlace(string Name, Landmark Landmark, float X, float Y)
{
    /// <summary>
    /// X and Y are map units with y down, so they have to stay within the 2048 by 1024 of the
    /// terrain.
    /// </summary>
    public static readonly MoorPlace[] All =
    [
        new("The First Stone", Landmark.Circle, 1080, 450),
        new("Lanternford", Landmark.Town, 760, 610),
        new("The Inn", Landmark.House, 1040, 670),
        new("High Furnace", Landmark.Furnace, 1400, 250),
        new("Thornwick", Landmark.Hamlet, 1490, 660),
        new("Thursday Bog", Landmark.None, 1200, 810),
        new("Tidebell Bay", Landmark.SunkenTower, 420, 530),
        new("Heron Isle", Landmark.Hamlet, 290, 775),
        new("The Schoolhouse", Landmark.House, 730, 350),
        new("The Walking Hills", Landmark.Giant, 1740, 460),
        new("Vigil Barrows", Landmark.Barrows, 1030, 180),
        new("The Sky Works", Landmark.Dome, 1740, 170),
        new("Toll Gate", Landmark.Gate, 1790, 800),
        new("Falcon Post", Landmark.Tower, 480, 240),
    ];

    public Vector2 At => new(X, Y);

    /// <summary>
    /// Since y runs down, the added units put the name below the place. Lanternford, a Town at y
    /// 610, has its name at 672; The Inn, a House at 670, takes the default 30 and gets 700.
    /// </summary>
    public Vector2 NameAt => new(X, Y + Landmark switch { Landmark.Circle or Landmark.Town => 62, Landmark.Furnace or Landmark.Hamlet => 46, _ => 30 });
}
