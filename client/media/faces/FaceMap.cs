using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Where things stand on a card face of 704 by 1024, in both styles.</summary>
internal static class FaceMap
{
    public const int Width = 704, Height = 1024;

    /// <summary>How far the card's corners are cut in the style that small faces have.</summary>
    public const float SpeedCut = 34;

    public static readonly SKRect Card = new(0, 0, Width, Height);

    /// <summary>The three windows are what live pictures are laid into as well, so they are told in fractions of the card.</summary>
    public static readonly SKRect Art = Window(0.1235f, 0.297f, 0.7528f, 0.5175f);
    public static readonly SKRect PendulumArt = Window(0.07f, 0.2275f, 0.86f, 0.5918f);
    public static readonly SKRect SpeedArt = Window(0.049f, 0.281f, 0.902f, 0.62f);

    /// <summary>The picture of a card whose name and numbers are told beside it.</summary>
    public static readonly SKRect LabeledArt = new(24, 24, 680, 738);

    public static readonly SKRect NamePlate = new(42, 42, 662, 112);
    public static readonly SKRect TextPlate = new(44, 744, 660, 974);
    public static readonly SKRect PendulumPlate = new(106, 634, 598, 738);
    public static readonly SKRect LeftScale = new(50, 634, 102, 738);
    public static readonly SKRect RightScale = new(602, 634, 654, 738);

    public static readonly SKRect SpeedNamePlate = new(30, 24, 674, 92);
    public static readonly SKRect SpeedTextPlate = new(30, 742, 674, 976);
    public static readonly SKRect SpeedPendulumPlate = new(90, 622, 614, 716);
    public static readonly SKRect SpeedLeftScale = new(38, 622, 86, 716);
    public static readonly SKRect SpeedRightScale = new(618, 622, 666, 716);

    private static SKRect Window(float left, float bottom, float width, float height) =>
        SKRect.Create(left * Width, (1 - bottom - height) * Height, width * Width, height * Height);
}
