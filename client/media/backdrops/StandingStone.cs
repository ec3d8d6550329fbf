namespace Corvane3.Media.Backdrops;

/// <summary>A stone on the moor: where its foot is, half its width, its height, how far its top leans and how it broke.</summary>
internal readonly record struct StandingStone(float X, float Foot, float Half, float Height, float Lean, int Break)
{
    /// <summary>A ring with a gate, wider towards the viewer; its middle leaves room for the menu.</summary>
    public static readonly StandingStone[] Ring =
    [
        new(-402, 304, 22, 112, -5, 0), new(-268, 297, 17, 62, 7, 2), new(-150, 292, 21, 132, 3, 1), new(-22, 290, 15, 84, -4, 0),
        new(232, 296, 23, 166, 1, 3), new(350, 296, 25, 162, -2, 3), new(478, 304, 18, 78, 9, 2),
        new(-655, 348, 44, 238, -10, 1), new(-520, 336, 27, 86, 16, 2), new(668, 346, 38, 176, 13, 0),
        new(-868, 446, 80, 500, 14, 0), new(905, 458, 92, 590, -18, 1), new(-1068, 520, 100, 330, -24, 2),
    ];

    /// <summary>Those before other scenery.</summary>
    public static readonly StandingStone[] Gate = Ring[10..];
}
