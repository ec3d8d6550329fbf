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

    /// <summary>Bar lengths in a second.</summary>
    public float speed { get; set; } = 2;

    /// <summary>None: the screen in whose view it stands.</summary>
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
