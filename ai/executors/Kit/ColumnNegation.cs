using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Decides when to use a set trap that also negates the spells and traps in its column.</summary>
internal static class ColumnNegation
{
    /// <summary>True if the trap faces the opponent's last card or, on the bot's turn, a floodgate, or if the trap is about to be removed.</summary>
    public static bool IsDue(AIUtil util, ClientCard trap)
    {
        var last = util.GetLastChainCard() is { Controller: 1 } card ? card : null;
        var fearsFloodgate = util.Duel.Player == 0 && util.GetProblematicEnemySpell() != null;
        var threat = Array.FindLastIndex(util.Enemy.SpellZone[..5], spell => spell != null && (spell == last || (fearsFloodgate && spell.IsFloodgate())));
        return (SpellZones.IndexOf(util.Bot, trap) is >= 0 and var zone && threat == SpellZones.Facing(zone))
            || util.IsChainTarget(trap)
            || last?.IsCode(DefaultExecutor._CardId.HighWindOnWashingDay) == true;
    }

    /// <summary>The monster to negate: one that must not use its effect, the strongest for the column's sake, or the one that uses its effect.</summary>
    public static ClientCard? Target(AIUtil util, ClientCard trap)
    {
        var monsters = util.Enemy.GetMonsters();
        var aboutToAct = util.Duel.LastChainPlayer == 0 ? null : monsters.Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect);
        if (aboutToAct != null) return aboutToAct;
        var strongest = monsters.Where(card => card.IsFaceup() && CardQueries.IsOpenToTraps(card)).MaxBy(card => card.Attack);
        if (strongest != null && trap.Location == CardLocation.SpellZone && IsDue(util, trap)) return strongest;
        var acts = util.GetLastChainCard() is { } last && ThreatRanking.IsWorkingEnemyMonster(last) && CardQueries.IsOpenToTraps(last);
        return acts && !Negation.IsNotWorthNegating(util) ? util.GetLastChainCard() : null;
    }
}
