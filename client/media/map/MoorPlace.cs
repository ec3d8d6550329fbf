using System.Numerics;

namespace Corvane3.Media.Map;

/// <summary>A named place of the map, in the units of <see cref="MoorTerrain"/>.</summary>
internal sealed record MoorPlace(string English, string Chinese, Landmark Landmark, float X, float Y)
{
    public static readonly MoorPlace[] All =
    [
        new("The First Stone", "最初之石", Landmark.Circle, 1080, 450),
        new("Lanternford", "灯渡镇", Landmark.Town, 760, 610),
        new("The Inn", "客栈", Landmark.House, 1040, 670),
        new("High Furnace", "高炉镇", Landmark.Furnace, 1400, 250),
        new("Thornwick", "荆棘村", Landmark.Hamlet, 1490, 660),
        new("Thursday Bog", "星期四泥沼", Landmark.None, 1200, 810),
        new("Tidebell Bay", "潮钟湾", Landmark.SunkenTower, 420, 530),
        new("Heron Isle", "苍鹭岛", Landmark.Hamlet, 290, 775),
        new("The Schoolhouse", "学堂", Landmark.House, 730, 350),
        new("The Walking Hills", "行走的群山", Landmark.Giant, 1740, 460),
        new("Vigil Barrows", "守夜古冢", Landmark.Barrows, 1030, 180),
        new("The Sky Works", "补天工坊", Landmark.Dome, 1740, 170),
        new("Toll Gate", "关卡", Landmark.Gate, 1790, 800),
        new("Falcon Post", "隼邮塔", Landmark.Tower, 480, 240),
    ];

    public Vector2 At => new(X, Y);

    public Vector2 NameAt => new(X, Y + Landmark switch { Landmark.Circle or Landmark.Town => 62, Landmark.Furnace or Landmark.Hamlet => 46, _ => 30 });
}
