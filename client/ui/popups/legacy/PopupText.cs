using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;

namespace Corvane3.UI;

/// <summary>Shows a long text between two bands.</summary>
public sealed class PopupText : PopupBase
{
    private const float MinHeight = 300, MaxHeight = 825, WholeHeight = 1100, SideRoom = 50;

    public RectTransform? backTop { get; set; }
    public RectTransform? backBotton { get; set; }
    public ScrollArea? scrollRect { get; set; }
    public Label? text { get; set; }

    /// <summary>1 puts the lines to the left, 2 in the middle, 4 to the right.</summary>
    public int alignment { get; set; } = 2;

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (!text.Alive() || !scrollRect.Alive()) return;
        text.Text = selections.ElementAtOrDefault(1) ?? "";
        text.Anchor = alignment switch { 1 => TextAnchor.UpperLeft, 4 => TextAnchor.UpperRight, _ => TextAnchor.UpperCenter };
        text.Rect!.LayoutNow();
        var room = Math.Clamp(text.PreferredSize(text.Rect.Width).Y, MinHeight, MaxHeight);
        scrollRect.Rect!.SizeDelta = new Vector2(-SideRoom, room);
        foreach (var band in new[] { backTop, backBotton })
            if (band.Alive()) band.SizeDelta = band.SizeDelta with { Y = (WholeHeight - room) / 2 };
        scrollRect.VerticalPosition = 1;
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Hide();
    }
}
