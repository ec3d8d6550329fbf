using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons, tricks and revivals of the Japelings.
public sealed partial class JapelingExecutor
{
    private const int HecklerAttack = 1600;
    private const int BoostedHecklerAttack = 2 * HecklerAttack;

    /// <summary>Always recovers a monster with the Fire-Eater. Summons it by its effect unless the enemy's attack could then win the duel.</summary>
    private bool JapelingFireEaterEffect()
    {
        if (Card.Location is CardLocation.MonsterZone or CardLocation.SpellZone)
        {
            return summoned || !Bot.HasInGraveyard(JapelingBarker)
                ? ChooseIds(JapelingHeckler, JapelingBarker, JapelingUnderstudy)
                : ChooseIds(JapelingBarker, JapelingHeckler, JapelingUnderstudy);
        }
        if (Card.Location != CardLocation.Hand) return true;
        var isLethal = Enemy.LifePoints <= (Bot.HasInSpellZone(JapelingFootlights) ? 1000 : 800);
        var recoversHeckler = !summoned && Bot.HasInGraveyard(JapelingHeckler);
        if (!isLethal && !recoversHeckler && Util.GetBestEnemyMonster()?.Attack - 800 >= Bot.LifePoints) return false;
        summonedFireEater = true;
        return true;
    }

    /// <summary>Activates Change of Programme. If the hand has the Wasp, waits until the Wasp can follow or the trap would be lost.</summary>
    private bool JapelingChangeOfProgrammeEffect()
    {
        if (Card.Location == CardLocation.Grave) return ReviveJapeling();
        if (!spell_trap_activate()) return false;
        if (!Bot.HasInHand(WaspInTheJam)) return true;
        if (!isWaspUseful && !Util.IsChainTarget(Card) && !(IsEnemyTurn && Util.ChainContainsCard(HighWindOnWashingDay))) return false;
        isWaspUseful = false;
        return true;
    }

    /// <summary>Summons a Japeling monster from the graveyard before a battle; the Fire-Eater first if its direct attack counts.</summary>
    private bool ReviveJapeling()
    {
        if (Util.IsTurn1OrMain2()) return false;
        var wantsFireEater = Enemy.LifePoints <= 1000 || (summoned && Duel.Phase < DuelPhase.Main2 && Bot.HasInGraveyard(JapelingFireEater));
        return IsOwnTurn && wantsFireEater
            ? ChooseIds(JapelingFireEater)
            : ChooseIds(JapelingHeckler, JapelingUnderstudy, JapelingBarker, JapelingFireEater);
    }

    /// <summary>Summons the Heckler in place of a Japeling monster that is threatened, too weak, or has attacked.</summary>
    private bool JapelingHecklerEffect()
    {
        var isSwept = Util.ChainContainsCard([NightWithoutStars, _CardId.TheHillsChangePlaces, _CardId.TheBeckBurstsItsBanks]);
        if ((isSwept && Util.ChainContainsCard(JapelingHeckler)) || IsNegated) return false;
        if (IsOwnLastLink(JapelingHeckler) && Choose(Bot.GetMonsters().Find(card => IsJapeling(card) && Util.IsChainTarget(card))))
        {
            ChooseHecklerPosition(null);
            return true;
        }
        if (Duel.LastChainPlayer == 1) return true;
        if (!IsBattlePhase) return false;
        var best = Util.GetOneEnemyBetterThanMyBest();
        var others = Bot.GetMonsters().FindAll(card => IsJapeling(card) && !card.IsCode(JapelingHeckler));
        if (IsEnemyTurn) return best != null && others.MinBy(card => card.GetDefensePower()) is { } weakest && SwapOut(weakest);
        return !Util.IsTurn1OrMain2() && others.Select(card => SwapInOwnBattle(card, best)).FirstOrDefault(verdict => verdict != null) == true;
    }

    /// <summary>Decides whether the Heckler should replace this monster in the bot's battle phase. Null leaves the decision to the next monster.</summary>
    private bool? SwapInOwnBattle(ClientCard monster, ClientCard? best)
    {
        if (monster.Attacked) return SwapOut(monster);
        if (monster.IsCode(JapelingFireEater)) return false;
        if (best == null) return null;
        if (Bot.HasInHand(JapelingUnderstudy))
            return monster.Attack + monster.BaseAttack < best.Attack ? SwapOut(monster, defends: best.Attack > BoostedHecklerAttack) : null;
        if (best.Attack <= BoostedHecklerAttack && monster.IsCode(JapelingUnderstudy)) return SwapOut(monster);
        if (monster.Attack >= best.Attack) return null;
        var hasPrey = FaceupEnemies.Exists(card => Math.Min(card.Attack, card.Defense) < monster.Attack);
        return !hasPrey && SwapOut(monster, defends: best.Attack > HecklerAttack);
    }

    private bool SwapOut(ClientCard monster, bool defends = false)
    {
        if (defends) AI.SelectPosition(CardPosition.FaceUpDefence);
        ChooseHecklerPosition(monster);
        return Choose(monster);
    }

    /// <summary>Pre-loads the Heckler's position: defense if an enemy attacker is at least as strong as the best attack that the bot can reach.</summary>
    private void ChooseHecklerPosition(ClientCard? returned)
    {
        var power = Bot.GetMonsters().Where(_ => IsOwnTurn)
            .Select(card => card == returned || card.IsDefense() ? card.Attack : BoostedAttack(card))
            .Append(CanBoost ? BoostedHecklerAttack : HecklerAttack).Max();
        AI.SelectPosition(Util.GetOneEnemyBetterThanValue(power, true) != null ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack);
    }

    /// <summary>Uses the Understudy in a battle that its bonus wins. Before the battle, summons it if no battle will need the bonus.</summary>
    private bool JapelingUnderstudyEffect()
    {
        if (IsNegated || Duel.Phase >= DuelPhase.Main2 || !(IsBattlePhase ? BoostTurnsBattle() : CanSpareBoost())) return false;
        usedUnderstudy = true;
        return true;
    }

    private bool BoostTurnsBattle()
    {
        if (Bot.BattlingMonster is not { } own || Enemy.BattlingMonster is not { } foe || !IsJapeling(own) || own.IsDefense()) return false;

        // The real power is known only of monsters that the bot has chosen to attack.
        var power = IsOwnTurn ? foe.RealPower : foe.Attack;
        return power >= own.Attack && power <= own.Attack + own.BaseAttack;
    }

    private bool CanSpareBoost()
    {
        var enemies = Enemy.GetMonsters();
        if (enemies.Count == 0) return !Util.IsTurn1OrMain2();
        if (Util.GetBestEnemyMonster(true) is not { } foe || Bot.GetMonsters().GetHighestAttackMonster() is not { } own || !IsJapeling(own))
            return !(enemies.GetHighestAttackMonster()?.GetDefensePower() >= 2000 && enemies.GetHighestDefenseMonster()?.GetDefensePower() >= 2000);
        if (foe.IsMonsterHasPreventActivationEffectInBattle()) return false;
        var (power, boosted) = (foe.GetDefensePower(), own.Attack + own.BaseAttack);
        Logger.DebugWriteLine($"battle check 0:{Duel.Phase}");
        Logger.DebugWriteLine($"battle check 1:{own.Attack}");
        Logger.DebugWriteLine($"battle check 2:{boosted}");
        Logger.DebugWriteLine($"battle check 3:{power}");
        return power <= 2000 && (power < own.Attack || power > boosted);
    }

    /// <summary>Activates the Encore before the battle to summon a monster from the graveyard, and later from the hand against an empty field.</summary>
    private bool JapelingEncoreEffect()
    {
        if (Card.Location == CardLocation.Hand || Card.IsFacedown())
            return spell_trap_activate() && Duel.Phase <= DuelPhase.Main1 && ReviveJapeling() && Place();
        if (Bot.HasInHand(JapelingFireEater) && DefaultCheckWhetherCardIdIsNegated(JapelingFireEater)) return ChooseIds(JapelingFireEater);
        return Enemy.GetMonsterCount() == 0
            && Bot.Hand.GetMonsters().Exists(card => IsJapeling(card) && (card.Attack >= Enemy.LifePoints || !card.IsCode(JapelingBarker)));
    }

    /// <summary>Always summons the Barker.</summary>
    private bool JapelingBarkerSummon() => TakeNormalSummon();

    /// <summary>Summons the Heckler if its attack can win the duel, or on turn 1 if Change of Programme is in the hand.</summary>
    private bool JapelingHecklerSummon() =>
        ((Enemy.GetMonsterCount() == 0 && Enemy.LifePoints <= 1800) || (Duel.Turn == 1 && Bot.HasInHand(JapelingChangeOfProgramme))) && TakeNormalSummon();

    /// <summary>Summons the Fire-Eater if its attack can win the duel, or to recover a monster by its battle damage.</summary>
    private bool JapelingFireEaterSummon() =>
        (Enemy.LifePoints <= 1000 || (!Util.IsTurn1OrMain2() && Bot.HasInGraveyard([JapelingBarker, JapelingHeckler]))) && TakeNormalSummon();

    private bool TakeNormalSummon() => summoned = true;
}
