using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>
/// Gives the label beside it the largest size of a range at which all its letters are seen. A text with marks in it always
/// gets the smallest.
/// </summary>
public sealed class NewText : Component, IFlat
{
    private (string Text, Vector2 Size) fitted;

    public bool resizeTextForBestFit { get; set; }
    public int resizeTextMinSize { get; set; } = 10;
    public int resizeTextMaxSize { get; set; } = 40;

    /// <summary>The lines that are seen.</summary>
    public int Visiblelines => Node.Get<Label>() is { IsActive: true, Text.Length: > 0 } label ? label.Layout.Lines.Count : 0;

    protected override void OnFirstFrame() => Fit();

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        if (!resizeTextForBestFit || Node.Get<Label>() is not { } label || fitted == (label.Text, Rect!.Size)) return;
        fitted = (label.Text, Rect.Size);
        label.Enabled = resizeTextMaxSize >= resizeTextMinSize;
        if (!label.Enabled) return;
        var hasMarks = !label.IsPlain && label.Text.Contains('<');
        var size = hasMarks ? resizeTextMinSize : resizeTextMaxSize;
        for (label.FontSize = size; size > resizeTextMinSize && !IsRoomFor(label); label.FontSize = --size)
        {
        }
    }

    private bool IsRoomFor(Label label)
    {
        var room = Rect!.Size;
        var needed = label.PreferredSize(room.X);
        return needed.X <= room.X && needed.Y <= room.Y;
    }
}
