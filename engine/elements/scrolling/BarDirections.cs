using Corvane3.Engine.Layout;

namespace Corvane3.Engine.Elements;

internal static class BarDirections
{
    public static Axis Axis(this BarDirection direction) =>
        direction is BarDirection.LeftToRight or BarDirection.RightToLeft ? Layout.Axis.Horizontal : Layout.Axis.Vertical;

    public static bool IsReversed(this BarDirection direction) =>
        direction is BarDirection.RightToLeft or BarDirection.TopToBottom;
}
