using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Shows where a dragged card may go, and finds where it would land.</summary>
public sealed partial class DeckView
{
    private const float DragOverlayAlpha = 0.12f;

    /// <summary>How near to an end of the list a carried card scrolls it, and how fast, in units and units a second.</summary>
    private const float ScrollEdge = 80, ScrollSpeed = 800;

    /// <summary>The section under the dragged card, with the index of the card under it or else the section's end.</summary>
    public (DeckLocation Location, int Index)? DropTarget
    {
        get
        {
            if (cards.Find(card => card.hovering && !card.IsLifted) is { } hovered) return (hovered.Entry.Location, hovered.index);
            return Sections.Find(section => section.DropZone.label == UIHover.HoveringLabel) is { } target ? (target.Location, int.MaxValue) : null;
        }
    }

    /// <summary>Tints each section by whether it would take the dragged card.</summary>
    public void ShowDropZones(Func<DeckLocation, bool> accepts)
    {
        foreach (var section in Sections)
        {
            var color = Node.Theme.Color(accepts(section.Location) ? "dropAccepted" : "refusal");
            section.DropZone.SetRuntimeHoverColor(color);
            section.DropZone.SetPersistentOverlay(color, DragOverlayAlpha);
        }
    }

    /// <summary>Scrolls on while a card is carried to the upper or lower end of the list, or past it: the section it is meant for may lie beyond.</summary>
    public void ScrollForCarried(Vector2 pixel)
    {
        var window = Viewport.Node.Rect!;
        if (window.FromScreen(pixel) is not { } point || point.X < window.Area.Left || point.X > window.Area.Right) return;
        var way = point.Y > window.Area.Top - ScrollEdge ? -1 : point.Y < window.Area.Bottom + ScrollEdge ? 1 : 0;
        ScrollRect.ScrollBy(new Vector2(0, way * ScrollSpeed * (float)Frame.Clock.RealDelta));
    }

    public void HideDeckLocationTable()
    {
        foreach (var section in Sections)
        {
            section.DropZone.ClearRuntimeHoverColor();
            section.DropZone.ClearPersistentOverlay();
        }
    }
}
