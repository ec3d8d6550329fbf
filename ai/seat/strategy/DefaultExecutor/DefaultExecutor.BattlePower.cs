using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    /// <summary>What players set mostly defends with more. An attacker below it would only cost life points.</summary>
    private const int LeastHiddenDefense = 1300;

    /// <summary>
    /// Adjusts the power of both monsters for what their effects will do, such as the attack that they can buy with their materials. False if the attack
    /// cannot be made or would only hurt the bot.
    /// </summary>
    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (defender.IsFacedown() && attacker.Attack < LeastHiddenDefense) return false;
        if (!attacker.IsMonsterHasPreventActivationEffectInBattle() && !ReckonWithDefender(attacker, defender)) return false;
        if (!defender.IsMonsterHasPreventActivationEffectInBattle()) ReckonWithAttacker(attacker);
        if (WinsByEquip(attacker)) attacker.RealPower = defender.Attack + 100;
        GrowForBattle(attacker);
        if (defender.IsFaceup() && defender.IsAttack()) GrowForBattle(defender);
        return !IsOutOfReach(defender);
    }

    /// <summary>True if nobody can attack this enemy monster now.</summary>
    protected bool IsOutOfReach(ClientCard defender) =>
        IsProtected(defender) || IsHidden(defender) || IsBehindStronger(defender) || IsShieldedByField(defender);

    private bool ReckonWithDefender(ClientCard attacker, ClientCard defender)
    {
        if (defender.IsMonsterInvincible() && defender.IsDefense() && !AI.Memory.Pierces(attacker)) return false;
        if (defender.IsMonsterDangerous() && !IsSafeFromDanger(attacker, defender)) return false;
        if (WinsByEquip(defender)) return false;
        if (defender.IsDisabled()) return true;

        if (defender.IsCode(_CardId.CoachWithNoHorsesThenTooMany) && !attacker.HasAttribute(CardAttribute.Dark)) return false;
        if (defender.IsCode(_CardId.CrossroadsConstable) && defender.IsAttack() && attacker.IsSpecialSummoned) defender.RealPower += attacker.Attack;
        if (defender.IsCode(_CardId.SlatewingDragonThatAnswersBack) && defender.IsAttack() && attacker.Level >= 5) defender.RealPower += attacker.Attack;
        if (defender.IsCode(_CardId.CreditorFromUnderTheBridge)) defender.RealPower += Enemy.LifePoints > 3000 ? 3000 : Enemy.LifePoints - 100;
        if (defender.IsCode(_CardId.SheriffOfTheUnpaidRoad) && Enemy.LifePoints > 2000) defender.RealPower += 3000;
        return true;
    }

    private static bool IsSafeFromDanger(ClientCard attacker, ClientCard defender) =>
        !attacker.IsDisabled() &&
        ((attacker.IsCode(_CardId.HayKnifeWidow) && defender.IsDefense())
            || (attacker.IsCode(_CardId.OldFriendsWhoDoNotSpeak) && defender.IsSpecialSummoned)
            || (attacker.IsCode(_CardId.CoachWithNoHorsesThenTooMany) && !defender.HasAttribute(CardAttribute.Dark)));

    private static void ReckonWithAttacker(ClientCard attacker)
    {
        if (attacker.IsCode(_CardId.GargantarEggStillWarm) && !attacker.IsDisabled()) attacker.RealPower = 9999;
        if (attacker.IsMonsterInvincible()) attacker.RealPower = 9999;
    }

    /// <summary>Leaves the power as it is without such a gain: an equip spell may have made it lower than the attack.</summary>
    private static void GrowForBattle(ClientCard card)
    {
        var gain = card.IsDisabled() ? 0 : CardTexts.Current.Of(card.Data).GainForBattle(card.Overlays.Count);
        if (gain > 0) card.RealPower = Math.Max(card.RealPower, card.Attack + gain);
    }

    /// <summary>The monster wears what makes it a little stronger than whoever it battles.</summary>
    internal static bool WinsByEquip(ClientCard card) =>
        card.EquipCards.Exists(worn => !worn.IsDisabled() && CardTexts.Current.Of(worn.Data).MatchesRival);

    /// <summary>True if another enemy monster protects this one from attacks.</summary>
    private bool IsProtected(ClientCard defender) => Enemy.GetMonsters().Exists(other =>
        other != defender && other.IsFaceup() && !other.IsDisabled()
        && DefenderProtectRule.TryGetValue(other.Id, out var protects) && protects(defender));

    private bool IsHidden(ClientCard defender)
    {
        var monsters = Enemy.GetMonsters();
        if (!defender.IsDisabled() && DefenderInvisbleRule.TryGetValue(defender.Id, out var hides) && hides(defender, monsters)) return true;
        if (monsters.Exists(card => card != defender && card.IsCode(_CardId.GateThatWasAlwaysShut) && !card.IsDisabled() && card.IsDefense())) return true;
        if (defender.OwnTargets.Exists(card => card.IsCode(25542642) && !card.IsDisabled())) return true;
        return defender.HasSetcode(4129) && !defender.IsDisabled();
    }

    /// <summary>True if a card allows attacks on the strongest monster only, and this is not the strongest.</summary>
    private bool IsBehindStronger(ClientCard defender)
    {
        var isLocked = (Enemy.HasInMonstersZone(28168628, true) && EnemyHasMonsterOfSet(405))
            || Enemy.HasInMonstersZone(_CardId.LoudestManAtTheFair, true)
            || Enemy.HasInMonstersZone(19153634)
            || (Enemy.HasInMonstersZone(66961194, true) && EnemyHasMonsterOfSet(221));
        return isLocked && (defender.IsFacedown()
            || Enemy.GetMonsters().Exists(card => card.IsFaceup() && card.Attack > defender.Attack));
    }

    private bool IsShieldedByField(ClientCard defender)
    {
        if (Enemy.HasInSpellZone(29477860, true) && Enemy.HasInMonstersZone(66889139) && !defender.IsCode(66889139)) return true;
        if (Enemy.HasInSpellZone(55312487, true) && !defender.HasType(CardType.Link)
            && Enemy.GetMonsters().Exists(card => card.HasSetcode(278) && card.HasType(CardType.Link))) return true;
        if (defender.IsCode(37617348) && !defender.IsDisabled()
            && Enemy.GetMonsters().Exists(card => card.HasSetcode(395) && !card.IsCode(37617348))) return true;
        return Enemy.HasInSpellZone(98477480, true) && Enemy.HasInMonstersZone(25801745, faceUp: true)
            && !defender.HasType(CardType.Ritual)
            && Enemy.GetMonsters().Exists(card => card.IsFaceup() && card.HasType(CardType.Ritual));
    }

    private bool EnemyHasMonsterOfSet(int setcode) => Enemy.GetMonsters().Exists(card => card.HasSetcode(setcode));
}
