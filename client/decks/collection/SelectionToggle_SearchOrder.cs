using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>One order in the sort popup.</summary>
public sealed class SelectionToggle_SearchOrder : SelectionToggle_Exclusive
{
    public SortOrder sortOrder { get; set; } = SortOrder.ByType;

    /// <summary>The name of the key, and an arrow for the direction.</summary>
    public static string GetSortText(SortOrder order) => order switch
    {
        SortOrder.ByType or SortOrder.ByTypeReverse => Loc.Text("Type"),
        SortOrder.ByLevelUp or SortOrder.ByLevelDown => Loc.Text("Level · Rank · Link"),
        SortOrder.ByAttackUp or SortOrder.ByAttackDown => Loc.Text("ATK"),
        SortOrder.ByDefenceUp or SortOrder.ByDefenceDown => Loc.Text("DEF"),
        SortOrder.ByRarityUp or SortOrder.ByRarityDown => Loc.Text("Rarity"),
        _ => Loc.Text("Vexillum Points"),
    } + (int.IsOddInteger((int)order) ? " ↑" : " ↓");

    public override void CallToggleOnEvent() => CallSubmitEvent();

    public override void CallSubmitEvent() => Node.GetInParents<PopupSearchOrder>()!.Choose(sortOrder);
}
