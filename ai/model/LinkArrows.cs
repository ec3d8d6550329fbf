using ArcanSharp.KelWrapper.Enums;
using static ArcanSharp.KelWrapper.Enums.CardLinkMarker;

namespace Auton.Game;

/// <summary>Which monster zones a link arrow points to.</summary>
internal static class LinkArrows
{
    // The left extra zone of one side is the right one of the other.
    private const int LeftExtra = 1 << 5 | 1 << 22;
    private const int RightExtra = 1 << 6 | 1 << 21;

    private static readonly (CardLinkMarker Arrow, int Zones)[][] From =
    [
        [(Right, Own(1)), (TopRight, LeftExtra)],
        [(Left, Own(0)), (Right, Own(2)), (Top, LeftExtra)],
        [(Left, Own(1)), (Right, Own(3)), (TopLeft, LeftExtra), (TopRight, RightExtra)],
        [(Left, Own(2)), (Right, Own(4)), (Top, RightExtra)],
        [(Left, Own(3)), (TopLeft, RightExtra)],
        [(BottomLeft, Own(0)), (Bottom, Own(1)), (BottomRight, Own(2)), (TopLeft, Other(4)), (Top, Other(3)), (TopRight, Other(2))],
        [(BottomLeft, Own(2)), (Bottom, Own(3)), (BottomRight, Own(4)), (TopLeft, Other(2)), (Top, Other(1)), (TopRight, Other(0))],
    ];

    public static int ZonesFrom(int sequence, CardLinkMarker markers)
    {
        if (sequence < 0 || sequence >= From.Length) return 0;
        var zones = 0;
        foreach (var (arrow, pointedAt) in From[sequence])
            if ((markers & arrow) != 0) zones |= pointedAt;
        return zones;
    }

    private static int Own(int zone) => 1 << zone;

    private static int Other(int zone) => 1 << (16 + zone);
}
