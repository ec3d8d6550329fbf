using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Conditions that the decks with many traps and few monsters share.</summary>
internal static class TrapDeckRules
{
    private const int WormOfTheEightSluices = 71197066;
    private const int BadDreamOfWings = 65330383;

    /// <summary>True if the enemy has just acted, or if it is the bot's turn.</summary>
    public static bool IsTimeToBanishGraves(Duel duel) => duel.LastChainPlayer == 1 || duel.LastSummonPlayer == 1 || duel.Player == 0;

    /// <summary>True if the last chain link is a spell other than <paramref name="spared"/>.</summary>
    public static bool AnswersSpell(AIUtil util, int spared) => util.GetLastChainCard() is { } last && !last.IsCode(spared) && last.IsSpell();

    /// <summary>True if the last chain link is a spell on the enemy's side of the field other than <paramref name="spared"/>.</summary>
    public static bool AnswersEnemySpell(AIUtil util, int spared) =>
        util.Duel.LastChainPlayer == 1 && AnswersSpell(util, spared) && util.Enemy.GetSpells().Exists(card => card == util.GetLastChainCard());

    /// <summary>True if the Worm should be summoned: the bot has none and 12 cards in its deck. On the enemy's turn, not before the battle.</summary>
    public static bool WormMayRise(Duel duel, int description) =>
        description == AIUtil.GetStringId(WormOfTheEightSluices, 0) && !duel.Fields[0].HasInMonstersZone(WormOfTheEightSluices)
        && duel is { Player: 0, Phase: >= DuelPhase.Main1 } or { Player: 1, Phase: >= DuelPhase.BattleStart } && duel.Fields[0].Deck.Count > 11;

    /// <summary>Destroys an attacker that is stronger than all of the bot's with the Worm. Pays with spare cards from the extra deck.</summary>
    public static bool WormDestroys(GameAI ai, AIUtil util, int description, params int[] spare)
    {
        if (description != AIUtil.GetStringId(WormOfTheEightSluices, 1) || util.GetOneEnemyBetterThanMyBest(true, true) is not { } target) return false;
        ai.SelectCard(spare);
        ai.SelectNextCard(target);
        return true;
    }

    /// <summary>True if the Egg would be useful this turn and there is a zone for it.</summary>
    public static bool IsEggWelcome(AIUtil util) =>
        !util.Enemy.HasInMonstersZone(BadDreamOfWings, notDisabled: true)
        && (util.GetProblematicEnemyMonster() != null || util.Bot.ExtraDeck.Count >= 5)
        && util.Bot.GetMonstersInMainZone().Count < 5 && !util.IsTurn1OrMain2();

    /// <summary>True if the Egg should banish the monster that it battles: always, unless the battle would win the duel.</summary>
    public static bool EggBanishesFoe(ClientField bot, ClientField enemy) =>
        enemy.BattlingMonster is { } foe && (!foe.IsAttack() || (bot.BattlingMonster is { } own && own.Attack - foe.GetDefensePower() < enemy.LifePoints));
}
