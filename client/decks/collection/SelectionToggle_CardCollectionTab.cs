using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A tab of the collection.</summary>
public sealed class SelectionToggle_CardCollectionTab : SelectionToggle_Exclusive
{
    public CardCollectionView.Area area { get; set; }

    public Node Shortcut { get; set; } = null!;

    private CardCollectionView View => Node.GetInParents<CardCollectionView>()!;

    public static CardCollectionView.Area After(CardCollectionView.Area current) =>
        current == CardCollectionView.Area.History ? CardCollectionView.Area.Collection : current + 1;

    /// <summary>Marks the current area's tab, and shows the gamepad's sign on the tab that its button leads to.</summary>
    public void Show(CardCollectionView.Area current)
    {
        SetQuietly(area == current);
        Shortcut.Active = area == After(current);
    }

    public override void CallToggleOnEvent() => View.ShowArea(area);

    /// <summary>The tab of all cards also leads from related cards back to all.</summary>
    public override void CallSubmitEvent()
    {
        base.CallSubmitEvent();
        if (View.showingRelatedCards) View.HideRelatedCard();
    }
}
