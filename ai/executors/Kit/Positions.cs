using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Chooses battle positions for decks that attack whenever one of their monsters can win.</summary>
internal static class Positions
{
    /// <summary>True if a monster should be summoned in defense, as it would lose the battle, or will not attack and defends at least as well.</summary>
    public static bool PrefersDefense(AIUtil util, int code)
    {
        if (NamedCard.Get(code) is not { } card) return false;
        var isEnemyTurn = util.Duel.Player == 1;
        return ((util.Duel.Turn == 1 || util.Duel.Phase >= DuelPhase.Main2 || isEnemyTurn) && card.Attack <= card.Defense)
            || (isEnemyTurn && util.IsOneEnemyBetterThanValue(card.Attack, true))
            || util.IsAllEnemyBetterThanValue(Math.Max(util.GetBestAttack(util.Bot), card.Attack), true);
    }

    /// <summary>True if the monster should change position: to defense if every enemy monster is stronger than the bot's best, else to attack.</summary>
    public static bool ShouldTurn(AIUtil util, ClientCard card)
    {
        if (card.Attack <= 0) return !card.IsDefense();
        var best = util.Bot.GetMonsters().Select(monster => monster.Attack).Append(0).Max();
        return util.IsAllEnemyBetterThanValue(best, true) ? card.IsAttack() : card.IsDefense();
    }
}
