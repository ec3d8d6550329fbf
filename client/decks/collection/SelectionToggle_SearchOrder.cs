using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>One order in the sort popup.</summary>
public sealed class SelectionToggle_SearchOrder : SelectionToggle_Exclusive
{
    public SortOrder sortOrder { get; set; } = SortOrder.ByType;

    /// <summary>The name of the key, and an arrow for the direction.</summary>
    public static string GetSortText(SortOrder order) => order switch
    {
        SortOrder.ByType or SortOrder.ByTypeReverse => InterString.Get("种类"),
        SortOrder.ByLevelUp or SortOrder.ByLevelDown => InterString.Get("等级·阶级·连接"),
        SortOrder.ByAttackUp or SortOrder.ByAttackDown => InterString.Get("攻击力"),
        SortOrder.ByDefenceUp or SortOrder.ByDefenceDown => InterString.Get("守备力"),
        SortOrder.ByRarityUp or SortOrder.ByRarityDown => InterString.Get("稀有度"),
        _ => InterString.Get("Vexillum分数"),
    } + (int.IsOddInteger((int)order) ? " ↑" : " ↓");

    public override void CallToggleOnEvent() => CallSubmitEvent();

    public override void CallSubmitEvent() => Node.GetInParents<PopupSearchOrder>()!.Choose(sortOrder);
}
