using System.Numerics;

namespace Corvane3.UI;

/// <summary>Tells a finger that carries a card sideways from one that scrolls the list. Positions are in pixels.</summary>
public sealed class DragGesture(Vector2 start)
{
    private const float MinSideways = 10, MaxVertical = 100;

    /// <summary>How many times as far sideways as up or down a finger goes that carries. Who scrolls often does so at a slant.</summary>
    private const float MinSlope = 2;

    private bool isScroll;

    /// <summary>True if the card should now be dragged. A gesture that has once gone far up or down stays a scroll to its end.</summary>
    public bool NeedStartDrag(Vector2 position)
    {
        var distance = Vector2.Abs(position - start);
        isScroll |= distance.Y > MaxVertical;
        return !isScroll && distance.X > MinSideways && distance.X >= distance.Y * MinSlope;
    }
}
