using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A stick moves the scroll bar beside it, while the screen has the user's input.</summary>
public sealed class ScrollWithGamepad : Component
{
    private ScrollBar? scrollbar;

    public enum ResponseScrollWheel { Left, Right }

    public enum Direction { Vertical, Horizontal }

    public ResponseScrollWheel responseScrollWheel { get; set; }
    public Direction direction { get; set; }

    /// <summary>The speed in lengths of the bar a second.</summary>
    public float speed { get; set; } = 2;

    /// <summary>The screen that must have the input. Null for the one in whose view it is.</summary>
    public Servant? parentServant { get; set; }

    protected override void OnFrame()
    {
        scrollbar ??= Node.Get<ScrollBar>();
        parentServant ??= Node.GetInParents<Servant>();
        if (scrollbar is null || parentServant?.NeedResponseInput() != true) return;
        var seconds = (float)Node.Tree!.Loop.Clock.RealDelta;
        var scrolled = responseScrollWheel == ResponseScrollWheel.Left ? UserInput.LeftScrollWheel * seconds : UserInput.RightScrolled;
        var way = direction == Direction.Horizontal ? scrolled.X : scrolled.Y;
        if (way != 0) scrollbar.Value += way * speed;
    }
}
