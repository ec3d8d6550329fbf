using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>A card of the deck or the collection that can be pressed and, in the deck editor, dragged.</summary>
public abstract class CardButton : SelectionButton, IDragBegin, IDrag, IDragEnd
{
    /// <summary>A finger that rests on a card this long has taken it, and does not scroll the list.</summary>
    private const double HoldSeconds = 0.3;

    private DragGesture? gesture;
    private double pressedAt;
    private DeckEditorUI? carrier;

    public CardTile Tile { get; set; } = null!;

    public abstract Card Card { get; }

    /// <summary>The running gesture carries the card, rather than scrolling the list.</summary>
    public bool draging => carrier is not null;

    /// <summary>The world position of the card's middle.</summary>
    public Vector3 Center => Tile.Rect!.WorldPosition;

    protected abstract bool CanBeDragged { get; }

    private ScrollArea List => Node.GetInParents<ScrollArea>()!;

    /// <summary>Distances across the priority axis weigh more. Of equally near cards the later one wins.</summary>
    public static T? Nearest<T>(IEnumerable<T> cards, Vector3 position, char priorityAxis) where T : CardButton =>
        cards.Reverse().MinBy(card => Tools.CalculateWeightedDistance(card.Center, position, priorityAxis));

    public void SelectByKeys() => SelectByAxis(Node);

    public override void OnClick()
    {
        if (gesture is not null) return; // the end of a drag
        base.OnClick();
        Press(CardPress.Click);
    }

    public override void OnDown()
    {
        pressedAt = Frame.Clock.RealTime;
        base.OnDown();
    }

    /// <summary>Frames a clicked card that the mouse has left, so that the next arrow key leads on from it.</summary>
    public override void OnSubmit()
    {
        if (!hoverd) OnSelect(playSE: false);
        Press(CardPress.Submit);
    }

    /// <summary>Once the mouse has left a clicked card, the first arrow key only frames it.</summary>
    public sealed override void OnNavigation(MoveDirection direction)
    {
        if (!selected || hoverd)
        {
            Navigate(direction);
            return;
        }
        ReturnToSight();
        OnSelect(playSE: true);
    }

    public override void OnSelect(bool playSE)
    {
        base.OnSelect(playSE);
        OnFocused();
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        gesture = new DragGesture(e.Start);
        var mayScroll = (e.Pointer > 0 || DeckEditor.UseMobileLayout) && Frame.Clock.RealTime - pressedAt < HoldSeconds;
        if (mayScroll || !TryPickUp()) List.OnDragBegin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || gesture is null) return;
        if (!draging && gesture.NeedStartDrag(e.Position) && TryPickUp()) List.OnDragEnd(e);
        if (carrier is not null) carrier.MoveDragCard(e.Position);
        else List.OnDrag(e);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || gesture is null) return;
        if (!draging)
        {
            List.OnDragEnd(e);
            Node.Tree!.Events.Focus.Select(null); // or Enter would be about a card that was only scrolled by, and not about the one that is shown
        }
        EndGesture(drop: !e.IsCalledOff);
    }

    protected abstract void Navigate(MoveDirection direction);

    /// <summary>Scrolls the list to it, in case the wheel has taken it out of sight.</summary>
    protected abstract void ReturnToSight();

    protected abstract void OnFocused();

    protected abstract void OnPressed(CardPress press);

    protected override void OnCreated()
    {
        pointerExitThenDeselect = false;
        base.OnCreated();
        SetRightClickEvent(() => Press(CardPress.RightClick));
        SetMiddleClickEvent(() => Press(CardPress.MiddleClick));
    }

    protected override void OnDisabled()
    {
        EndGesture(drop: false);
        base.OnDisabled();
    }

    private void Press(CardPress press)
    {
        if (UserInput.Draging) return;
        if (!UserInput.InputFieldActivating) Selectable!.Select(SelectionCause.Pointer); // as the left button has done already: Enter is about it, too
        OnFocused();
        OnPressed(press);
    }

    private bool TryPickUp()
    {
        if (!CanBeDragged || UserInput.Draging || Node.GetInParents<DeckEditorUI>() is not { } editor) return false;
        OnFocused();
        carrier = editor;
        editor.BeginDrag(this);
        return true;
    }

    private void EndGesture(bool drop)
    {
        var editor = carrier;
        (gesture, carrier) = (null, null);
        if (editor.Alive()) editor.EndDrag(this, drop);
    }
}
