namespace Corvane3.UI;

/// <summary>Shows where a dragged card may go, and finds where it would land.</summary>
public sealed partial class DeckView
{
    private const float DragOverlayAlpha = 0.12f;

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

    public void HideDeckLocationTable()
    {
        foreach (var section in Sections)
        {
            section.DropZone.ClearRuntimeHoverColor();
            section.DropZone.ClearPersistentOverlay();
        }
    }
}
