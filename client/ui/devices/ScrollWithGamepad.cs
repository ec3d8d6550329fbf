using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A stick moves the scroll bar beside it, while the screen has the user's input. The wheel scrolls only what the pointer is over.</summary>
public sealed class ScrollWithGamepad : Component
{
    private ScrollBar? scrollbar;

    public enum ResponseScrollWheel { Left, Right }

    public enum Direction { Vertical, Horizontal }

    public ResponseScrollWheel responseScrollWheel { get; set; }
    public Direction direction { get; set; }

    /// <summary>The speed in lengths of the bar a second.</summary>
    public float speed { get; set; } = 2;

    /// <summary>The screen that must have the input. Null for the one in whose view it is, or for what lies over all screens.</summary>
    public Servant? parentServant { get; set; }

    protected override void OnFrame()
    {
        scrollbar ??= Node.Get<ScrollBar>();
        parentServant ??= Node.GetInParents<Servant>();
        if (scrollbar is null || parentServant?.NeedResponseInput() == false) return;
        var stick = responseScrollWheel == ResponseScrollWheel.Left ? UserInput.LeftScrollWheel : UserInput.RightStick;
        var way = direction == Direction.Horizontal ? stick.X : stick.Y;
        if (way != 0) scrollbar.Value += way * speed * (float)Node.Tree!.Loop.Clock.RealDelta;
    }
}
