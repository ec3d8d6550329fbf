using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Attacks, battle positions, and what is set for the opponent's turn.
public sealed partial class CreedmarkExecutor
{
    /// <summary>Attacks with the weakest attacker first. Does not attack a single Cuckoo that hinders the opponent.</summary>
    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (attackers.Count == 1 && defenders is [var only] && only.IsCode(CuckooInTheVestry) && !knowsSmallLink)
            return new BattlePhaseAction(BattlePhaseAction.BattleAction.ToMainPhaseTwo);
        if (defenders.Count == 0) return base.OnBattle(attackers, defenders);

        var order = WeakestFirst(attackers);
        return Attacks.FirstInOrder(this, order, defenders) ?? base.OnBattle(attackers, defenders);
    }

    /// <summary>True if the attacker beats the defender. A draw is good enough if the bot has at least as many monsters as the enemy.</summary>
    protected override bool ShouldAttack(ClientCard attacker, ClientCard defender)
    {
        if (!OnPreBattleBetween(attacker, defender)) return false;
        var isGoodTrade = attacker.RealPower == defender.RealPower && defender.IsAttack() && Bot.GetMonsterCount() >= Enemy.GetMonsterCount();
        return attacker.RealPower > defender.RealPower || isGoodTrade;
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += BonusOf(attacker);
        return base.OnPreBattleBetween(attacker, defender);
    }

    private int BonusOf(ClientCard monster) => IsVergerBonusReady && IsCreedmark(monster) ? VergerBonus : 0;

    /// <summary>Turns monsters to defense if every enemy monster beats the bot's best, else to attack.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsFaceup() && Card.IsDefense() && Card.Attack + BonusOf(Card) <= 0) return false;
        var best = Bot.GetMonsters().Select(card => card.Attack + BonusOf(card)).Append(0).Max();
        return Util.IsAllEnemyBetterThanValue(best, true) ? Card.IsAttack() : Card.IsDefense();
    }

    /// <summary>Sets traps and quick-play spells after the battle, and other spells only if they must be set first.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (Card.IsCode(CreedmarkPenance) && Bot.HasInSpellZone(CreedmarkPenance)) return false;
        if (Card.IsCode(SermonThatEmptiesThePews) && !Bot.HasInHand(CreedmarkVerger) && !Bot.GetMonsters().Exists(IsHighSpellcaster)) return false;
        return SpellZones.Set(AI, Card);
    }

    protected override bool DefaultSetForCard53765052()
    {
        if (!base.DefaultSetForCard53765052()) return false;
        SelectSpellZone();
        return true;
    }
}
