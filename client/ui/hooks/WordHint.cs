using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Says what a sign means, once the pointer has rested on it or keys and pad have stayed there.</summary>
public sealed class WordHint : Component, IFlat, IPointerEnter, IPointerExit, ISelected, IDeselected
{
    private const double RestSeconds = 0.5;
    private const float Gap = 10, Padding = 16;

    private double? since;
    private long? finger;
    private bool isByMove;
    private Node? bubble;

    public string Text { get; set; } = "";

    /// <summary>Stands in the place of "[?]".</summary>
    public int Number { get; private set; }

    /// <summary>What else there is to say, in the player's language, on a line of its own.</summary>
    public string More { get; private set; } = "";

    /// <summary>The sign, if it is not always there.</summary>
    public Node? Sign { get; set; }

    /// <summary>Says something new at once, also while the hint is to be read.</summary>
    public void Count(int number, string more)
    {
        if ((number, more) == (Number, More)) return;
        (Number, More) = (number, more);
        if (bubble.Alive()) Show();
    }

    public void OnPointerEnter(PointerEvent e) => (since, finger, isByMove) = (Frame.Clock.RealTime, e.IsFinger ? e.Pointer : null, false);

    public void OnPointerExit(PointerEvent e) => End();

    public void OnSelected(SelectionEvent e)
    {
        if (e.Cause == SelectionCause.Move) (since, isByMove) = (Frame.Clock.RealTime, true);
    }

    public void OnDeselected(SelectionEvent e) => End();

    protected override void OnFrame()
    {
        if (Sign is { Active: false }) End();
        if (isByMove && UserInput.IsPointerMoving) End(); // the sign stays selected, but nobody is there any more
        if (since is not { } start || Frame.Clock.RealTime - start < RestSeconds) return;
        since = null;
        if (Text.Length == 0) return;
        Show();
        if (finger is { } held) Node.Tree!.Events.ForgoClick(held); // who holds a sign to learn what it means does not want to press it
    }

    protected override void OnDisabled() => End();

    private void End()
    {
        (since, finger, isByMove) = (null, null, false);
        if (bubble.Alive()) bubble.Destroy();
        bubble = null;
    }

    /// <summary>Stands above the sign, or below one at the upper edge, and always on the screen.</summary>
    private void Show()
    {
        var layer = Program.instance.ui_.Toasts.Rect!;
        var area = Rect!.Area;
        if (Rect.ToScreen(new(area.Center.X, area.Top)) is not { } over || Rect.ToScreen(new(area.Center.X, area.Bottom)) is not { } under) return;
        if (layer.FromScreen(over) is not { } top || layer.FromScreen(under) is not { } bottom) return;
        if (!bubble.Alive()) bubble = layer.Node.AddView("UI/WordHint");
        var label = bubble.GetInChildren<Label>().First();
        label.Text = More == "" ? Loc.Text(Text, Number) : $"{Loc.Text(Text, Number)}\n{More}";
        var size = label.PreferredSize() + new Vector2(2 * Padding, Padding);
        var y = top.Y + Gap + size.Y < layer.Area.Top ? top.Y + Gap + size.Y / 2 : bottom.Y - Gap - size.Y / 2;
        var x = Math.Clamp(top.X, layer.Area.Left + size.X / 2 + Gap, layer.Area.Right - size.X / 2 - Gap);
        (bubble.Rect!.SizeDelta, bubble.Rect.AnchoredPosition) = (size, new Vector2(x, y) - layer.Area.Center);
    }
}
