using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

public sealed partial class TextInput
{
    private const double BlinkSeconds = 0.5;
    private CaretMark? mark;
    private double shownSince;
    private bool isCaretSeen;

    /// <summary>Where the caret is on the screen, in pixels, for the window of an input method.</summary>
    public Rect? CaretOnScreen
    {
        get
        {
            if (!label.Alive()) return null;
            var caret = label.Layout.CaretAt(ShownCaret).Offset(label.Rect!.Area.Min);
            if (label.Rect.ToScreen(caret.Min) is not { } low || label.Rect.ToScreen(caret.Max) is not { } high) return null;
            return Drawing.Rect.FromEdges(low.X, low.Y, high.X, high.Y);
        }
    }

    private int ShownCaret => composing.Length > 0 ? cursor.Start + composing.Length : cursor.Caret;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (IsEditing || !e.IsFinger) EditAt(e);
    }

    /// <summary>Takes the click, so that nothing behind the field does. Only now it is sure that a finger does not scroll the list around the field.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (!IsEditing && e.IsFinger) EditAt(e);
    }

    public bool TakesFinger(Vector2 way) => IsEditing;

    public void OnDragBegin(PointerEvent e)
    {
        if (IsEditing && e.Button == MouseButton.Left && kind == TextKind.Search) cursor.MoveTo(IndexAt(e.Start)); // the press may have selected all
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsEditing || e.Button != MouseButton.Left) return;
        cursor.MoveTo(IndexAt(e.Position), selects: true);
        ShowCaret();
    }

    private void EditAt(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || !CanBeUsed) return;
        var begins = !IsEditing;
        BeginEditing();
        if (e.Clicks == 2) cursor.SelectWord(IndexAt(e.Position));
        else if (e.Clicks > 2) cursor.SelectAll();
        else if (!begins || kind != TextKind.Search) cursor.MoveTo(IndexAt(e.Position));
        ShowCaret();
    }

    protected override void OnFrame()
    {
        if (!IsEditing || mark is null) return;
        var seen = (int)((Node.Tree!.Loop.Clock.RealTime - shownSince) / BlinkSeconds) % 2 == 0;
        if (seen != isCaretSeen) PlaceCaret(seen);
    }

    private int IndexAt(Vector2 pixel)
    {
        if (!label.Alive() || label.Rect!.FromScreen(pixel) is not { } point) return cursor.Caret;
        return Math.Min(label.Layout.IndexAt(point - label.Rect.Area.Min), Text.Length);
    }

    private void MoveByLine(bool up, bool selects)
    {
        if (!IsMultiline || !label.Alive()) return;
        var caret = label.Layout.CaretAt(cursor.Caret);
        var y = up ? caret.Top + caret.Height / 2 : caret.Bottom - caret.Height / 2;
        cursor.MoveTo(label.Layout.IndexAt(new Vector2(caret.X, y)), selects);
    }

    private void ShowText()
    {
        var shown = kind.IsHidden() ? new string('•', Text.Length) : Text;
        if (composing.Length > 0) shown = shown[..cursor.Start] + composing + shown[cursor.End..]; // which will take the place of the selection
        if (placeholder.Alive()) placeholder.Enabled = shown.Length == 0;
        if (!label.Alive()) return;
        label.Style = label.Style with { IsPlain = true, IsTyped = true, Wraps = IsMultiline };
        label.Text = shown;
        ShowCaret();
    }

    /// <summary>Shows the caret at once, wherever its blinking was.</summary>
    private void ShowCaret()
    {
        if (!IsActive || !label.Alive()) return;
        if (IsEditing && !mark.Alive()) mark = MakeMark(label);
        shownSince = Node.Tree!.Loop.Clock.RealTime;
        PlaceCaret(seen: true);
    }

    private void PlaceCaret(bool seen)
    {
        if (!mark.Alive() || !label.Alive()) return;
        isCaretSeen = seen;
        mark.Tint = CaretTint;
        mark.SelectionTint = SelectionTint;
        mark.Selection.Clear();
        mark.Caret = null;
        if (IsEditing)
        {
            if (composing.Length == 0) mark.Selection.AddRange(label.Layout.AreasOf(cursor.Start, cursor.End - cursor.Start));
            if (seen) mark.Caret = label.Layout.CaretAt(ShownCaret);
        }
        SlideInside(label);
        mark.SetDirty();
    }

    private static CaretMark MakeMark(Label label)
    {
        if (label.Node.GetInChildren<CaretMark>(inactive: true).FirstOrDefault() is { } cloned) return cloned;
        var node = new Node("Caret", label.Node);
        node.Rect!.Stretch();
        return node.Add<CaretMark>();
    }

    /// <summary>Keeps the caret in sight: a line that is longer than the field moves along with it. Nobody types: its beginning is seen.</summary>
    private void SlideInside(Label label)
    {
        if (IsMultiline || label.Node.Parent?.Rect is not { } window) return;
        var caret = label.Layout.CaretAt(ShownCaret).X + label.Rect!.Area.X + label.Rect.Position.X;
        var left = label.Rect.Area.X + label.Rect.Position.X;
        var room = window.Area;
        var shift = !IsEditing ? 0 : caret > room.Right ? room.Right - caret : caret < room.Left ? room.Left - caret : 0;
        if (shift == 0 && left < room.Left && (!IsEditing || label.Layout.Size.X <= room.Width)) shift = room.Left - left;
        if (shift != 0) label.Rect.AnchoredPosition += new Vector2(shift, 0);
    }
}
