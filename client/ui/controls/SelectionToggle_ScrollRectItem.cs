using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// A row of a long list: the row that keys or pad reach is on, and stands a little to the side. What it shows may take time
/// to load; a row that gets other content meanwhile forgets the old.
/// </summary>
public class SelectionToggle_ScrollRectItem : SelectionToggle, IEntrance
{
    private const float OnPlace = 48;
    private RectTransform? offset;
    private Tween? switchTween;

    /// <summary>It shows all that it has to show.</summary>
    public bool refreshed { get; protected set; }

    public float switchTime { get; set; } = 0.2f;

    /// <summary>If true, up and down lead to the rows before and after, wherever their objects stand.</summary>
    public bool simpleMove { get; set; } = true;

    /// <summary>The list that moves the row about.</summary>
    [NotCopied]
    public SuperScrollView? list { get; set; }

    /// <summary>
    /// The row that is on, scrolled into sight, or this one in a list where none is. Since somebody was here, this one may have come to show another entry, or
    /// to stand out of sight.
    /// </summary>
    public Control? Chosen => list?.EnsureIndexVisible(list.selected < 0 ? index : list.selected)?.Get<Control>();

    /// <summary>Cancelled when the row has other things to show.</summary>
    protected CancellationTokenSource? cts { get; private set; }

    private RectTransform? Offset => offset ??= GetElement("Offset")?.Rect;

    /// <summary>Shows the row's content anew. It runs by itself.</summary>
    public virtual void Refresh()
    {
        Cancel();
        if (!Node.ActiveInTree) return;
        cts = new CancellationTokenSource();
        RefreshAsync().Forget();
    }

    public virtual async Task RefreshAsync()
    {
        refreshed = false;
        await Frame.Next(cts?.Token ?? default, this);
        refreshed = true;
    }

    public void Cancel()
    {
        var running = cts;
        cts = null;
        running?.Cancel();
        running?.Dispose();
    }

    public virtual void Dispose() => Node.Destroy();

    public override void ToggleOn()
    {
        if (isOn) return;
        base.ToggleOn();
        Slide(OnPlace);
    }

    public override void ToggleOff()
    {
        base.ToggleOff();
        Slide(0);
    }

    /// <summary>Turns the row on without an animation, so that it is on from the first moment it is seen.</summary>
    public virtual void ToggleOnNow() => PutNow(true);

    public virtual void ToggleOffNow() => PutNow(false);

    public void KillSwitchTween()
    {
        TweenLifecycle.Kill(switchTween);
        switchTween = null;
    }

    public override void OnNavigation(MoveDirection direction)
    {
        if (!simpleMove)
        {
            list?.EnsureIndexVisible(index); // beyond it, a row that was scrolled out of sight may have no neighbors
            base.OnNavigation(direction);
            return;
        }
        var way = direction switch { MoveDirection.Up => -1, MoveDirection.Down => 1, _ => 0 };
        if (way != 0 && (RowAt(index + way) ?? list?.EnsureIndexVisible(index + way)) is { } row) SelectByAxis(row, direction);
        else ExtraNavigation(direction);
    }

    /// <summary>The row that is on, also where it was scrolled out of sight: who comes back to the list has chosen no other.</summary>
    public Control? EntranceFrom(Control other) => other.Node.Parent == Node.Parent ? null : Chosen;

    /// <summary>Leads out of the list.</summary>
    public virtual void ExtraNavigation(MoveDirection direction)
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        exclusiveToggle = true;
        canToggleOffSelf = false;
        toggleWhenSelected = true;
    }

    protected override void OnDisabled()
    {
        KillSwitchTween();
        base.OnDisabled();
        Cancel();
    }

    private Node? RowAt(int wanted)
    {
        foreach (var sibling in Node.Parent?.Children ?? [])
            if (sibling.Get<SelectionToggle_ScrollRectItem>() is { } row && row.index == wanted) return sibling;
        return null;
    }

    private void Slide(float x)
    {
        KillSwitchTween();
        if (Offset is { } place) switchTween = place.AnchoredXTo(x, switchTime).Eased(Ease.OutQuart);
    }

    private void PutNow(bool on)
    {
        isOn = on;
        KillSwitchTween();
        if (Offset is { } place) place.AnchoredPosition = new Vector2(on ? OnPlace : 0, place.AnchoredPosition.Y);
    }
}
