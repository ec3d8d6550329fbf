using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.UI.Popup;

/// <summary>A popup with a text that may be longer than its window. Arrow keys, a stick or the wheel scroll it from anywhere.</summary>
public abstract class ScrollingTextPopup : Popup
{
    /// <summary>Leaves room on the screen for the title and the buttons.</summary>
    protected const float MaxHeight = 600;

    private const float UnitsPerSecond = 1000;

    public ScrollArea? scrollArea { get; set; }

    /// <summary>The height that a text takes in its window.</summary>
    protected static float HeightOf(Label text)
    {
        text.Rect!.LayoutNow();
        return text.PreferredSize(text.Rect.Width).Y;
    }

    protected void SetWindowHeight(string label, float height)
    {
        if (Manager!.GetElement<LayoutElement>(label) is { } element) element.PreferredHeight = height;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var way = UserInput.RightScrolled.Y + UserInput.MoveInput.Y * (float)Frame.Clock.RealDelta;
        if (way == 0 || !NeedResponseInput() || scrollArea?.Content is not { Height: > 0 } content) return;
        var position = scrollArea.VerticalPosition + way * UnitsPerSecond / content.Height;
        scrollArea.VerticalPosition = Math.Clamp(position, 0, 1);
    }
}
