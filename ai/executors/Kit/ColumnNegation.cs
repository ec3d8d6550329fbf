namespace Auton.Game.AI.Decks;

/// <summary>When to use the set trap that also negates the spells and traps in its column.</summary>
internal static class ColumnNegation
{
    /// <summary>It faces the opponent's chained card or, on the bot's turn, a floodgate; or it is about to be removed.</summary>
    public static bool IsDue(AIUtil util, ClientCard trap)
    {
        var last = util.GetLastChainCard() is { Controller: 1 } card ? card : null;
        var fearsFloodgate = util.Duel.Player == 0 && util.GetProblematicEnemySpell() != null;
        var threat = Array.FindLastIndex(util.Enemy.SpellZone[..5], spell => spell != null && (spell == last || (fearsFloodgate && spell.IsFloodgate())));
        return (SpellZones.IndexOf(util.Bot, trap) is >= 0 and var zone && threat == SpellZones.Facing(zone))
            || util.IsChainTarget(trap)
            || last?.IsCode(DefaultExecutor._CardId.HighWindOnWashingDay) == true;
    }
}
