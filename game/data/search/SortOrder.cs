namespace Corvane3.Data;

/// <summary>How a list of cards is ordered.</summary>
public enum SortOrder
{
    ByType = 1,
    ByTypeReverse,
    ByLevelUp,
    ByLevelDown,
    ByAttackUp,
    ByAttackDown,
    ByDefenceUp,
    ByDefenceDown,
    ByRarityUp,
    ByRarityDown,
    ByCreditUp,
    ByCreditDown,
}
