using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <content>Which card is hovered and which selected, and the dragging of a long hand.</content>
public sealed partial class CardTable
{
    private const int MaxHandWithoutScrolling = 10;
    private const float DragThresholdPixels = 10;

    /// <summary>How far the hand moves for one unit of the canvas, and how many of those units it may move per card.</summary>
    private const float TableUnitsPerCanvasUnit = 0.038f, handCellX = 30;

    private (float PointerX, float Offset)? drag;

    /// <summary>A card was clicked.</summary>
    public event Action<CardView>? Clicked;

    public CardView? Hovered { get; private set; }

    public CardView? Selected { get; private set; }

    /// <summary>Moves the own hand out of the way until one of its cards is hovered.</summary>
    public bool HideMyHandCard { get; set; }

    public bool HideOpHandCard { get; set; }

    /// <summary>Set while another gesture, such as dragging an attack, owns the pointer.</summary>
    public bool SuppressCardClicks { get; set; }

    /// <summary>The sideways scroll of the own hand, in table units.</summary>
    public float handOffset { get; private set; }

    /// <summary>The present or the last press dragged the hand, and so is no click.</summary>
    public bool handCardDraged { get; private set; }

    internal bool IsScrolling => drag is not null && handCardDraged;

    internal bool IgnoresClicks => IsScrolling || SuppressCardClicks;

    internal void Select(CardView view)
    {
        if (Selected != view) Selected?.NotClickThis();
        Selected = view;
        Clicked?.Invoke(view);
    }

    internal void Deselect(CardView view)
    {
        if (Selected == view) Selected = null;
    }

    private void StepPointer()
    {
        var under = UserInput.HoverObject;
        Hovered = under?.Get<GameCardMono>()?.View;
        if (Hovered?.Card.p is { } place && place.InLocation(CardLocation.Hand))
        {
            if (place.InMyControl()) HideMyHandCard = false;
            else HideOpHandCard = false;
        }
        // A zone's selector passes its clicks on to the card in it.
        if (UserInput.MouseLeftUp && Hovered != Selected && under?.Name != "PlaceSelector") Selected?.NotClickThis();
        StepHandScroll();
    }

    private void StepHandScroll()
    {
        var count = Cards.GetMyHandCount();
        if (count <= MaxHandWithoutScrolling)
        {
            (handOffset, drag, handCardDraged) = (0, null, false);
            return;
        }
        if (UserInput.MouseLeftDown)
        {
            handCardDraged = false;
            if (Hovered?.Card.p is { } place && place.InMyControl() && place.InLocation(CardLocation.Hand)) drag = (UserInput.MousePos.X, handOffset);
        }
        if (drag is not var (startX, startOffset)) return;
        var (pixels, limit) = (UserInput.MousePos.X - startX, handCellX * TableUnitsPerCanvasUnit * count);
        handOffset = Math.Clamp(startOffset + Program.instance.ui_.ScreenLengthWithoutScalerX(pixels) * TableUnitsPerCanvasUnit, -limit, limit);
        handCardDraged |= Math.Abs(pixels) > UserInput.DragThreshold(DragThresholdPixels);
        if (handCardDraged) Selected?.NotClickThis();
        if (!UserInput.MouseLeftPressing) drag = null;
    }
}
