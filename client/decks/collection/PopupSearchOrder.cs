using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>Chooses the collection's order, and closes with the choice.</summary>
public sealed class PopupSearchOrder : Popup.Popup
{
    private CollectionQuery query = null!;
    private Action applied = null!;

    public void Prepare(CollectionQuery edited, Action onApplied) => (query, applied) = (edited, onApplied);

    public override void InitializeSelections()
    {
        foreach (var toggle in Node.GetInChildren<SelectionToggle_SearchOrder>(inactive: true))
        {
            toggle.SetButtonText(SelectionToggle_SearchOrder.GetSortText(toggle.sortOrder));
            toggle.SetQuietly(toggle.sortOrder == query.SortOrder);
            if (toggle.isOn) lastSelectable = toggle.Selectable;
        }
        Sounds.PlaySE("SE_SYS_VERIFY");
    }

    public void Choose(SortOrder order) => Answer(() =>
    {
        query.SortOrder = order;
        Hide();
        applied();
    });
}
