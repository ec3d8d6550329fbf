using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The synchro and xyz monsters: when each is summoned, and what its effect takes.
public sealed partial class PallidrakeExecutor
{
    private bool CannotBattle => Duel.Turn == 1 || usedThaw;

    private ClientCard? FirstEnemyDefender => Enemy.GetMonsters().Find(card => card.IsDefense());

    private static bool IsXyz(ClientCard card) => card.HasType(CardType.Xyz);

    private static bool IsWall(ClientCard card) => card.IsDefense() && card.GetDefensePower() >= 3000;

    /// <summary>Summons the Glare to take over a lone defending xyz monster, or a strong defender or xyz monster among three or more enemies.</summary>
    private bool PallidrakeGlareOffTheSnowSpSummon() => !CannotBattle && Enemy.GetMonsters() switch
    {
        [var only] => only.IsFaceup() && IsWall(only) && IsXyz(only),
        { Count: > 2 } enemies => enemies.Exists(card => card.IsFaceup() && (IsWall(card) || IsXyz(card))),
        _ => false,
    };

    /// <summary>Summons the Hailstorm if an enemy monster has 3000 or more.</summary>
    private bool PallidrakeHailstormSpSummon() => Duel.Turn != 1 && Util.IsOneEnemyBetterThanValue(2999);

    /// <summary>Summons the Avalanche on top of a borrowed xyz monster, of the Glare after the battle, or of a Hailstorm that is not needed.</summary>
    private bool PallidrakeAvalancheSpSummon()
    {
        if (Bot.HasInMonstersZone(CardId.PallidrakeGlareOffTheSnow) && ChooseMaterials(Bot.GetMonsters().FindAll(IsSpentByGlare))) return true;
        return !Util.IsOneEnemyBetterThanValue(4000) && ChooseMaterials([CardId.PallidrakeHailstorm], 1);
    }

    private bool IsSpentByGlare(ClientCard card) => card == usedGlare ? Duel.Phase == DuelPhase.Main2 : card.IsDisabled() && IsXyz(card);

    /// <summary>Summons the Icicle on top of the Avalanche if the opponent still has a dangerous card.</summary>
    private bool PallidrakeIcicleSpSummon() => Util.GetProblematicEnemyCard() != null && ChooseMaterials([CardId.PallidrakeAvalanche], 1);

    /// <summary>Summons Midwinter on top of any Avalanche.</summary>
    private bool PallidrakeMidwinterSpSummon() => ChooseMaterials([CardId.PallidrakeAvalanche], 1);

    /// <summary>Summons the Antler before a battle that only it would win.</summary>
    private bool PallidrakeInFullAntlerSpSummon()
    {
        if (Duel.Phase != DuelPhase.Main1 || CannotBattle) return false;
        var enemy = Util.GetBestPower(Enemy);
        return enemy >= Util.GetBestAttack(Bot) && enemy is > 2500 and <= 3100;
    }

    /// <summary>Summons the Sentinel with a spent Reflection as material; otherwise only if no battle follows, and in defense.</summary>
    private bool PallidrakeSentinelSpSummon()
    {
        if (Duel.Phase == DuelPhase.Main1 && usedReflections.Count > 0) return true;
        if (!PallidrakeGlacierSpSummon()) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Summons the Glacier if its material has no attack left to make.</summary>
    private bool PallidrakeGlacierSpSummon() => Duel.Phase == DuelPhase.Main2 || (Duel.Phase == DuelPhase.Main1 && (usedReflections.Count > 0 || CannotBattle));

    /// <summary>Summons the Clutch from tuners that no dragon needs.</summary>
    private bool PearlcairnClutchSpSummon() =>
        CannotBattle || Duel.Phase == DuelPhase.Main2 || (Duel.Phase == DuelPhase.Main1 && !Bot.HasInMonstersZone(BigDragons));

    private bool IsNegation(int code) => ActivateDescription == -1 || ActivateDescription == AIUtil.GetStringId(code, 0);

    /// <summary>Negates the opponent's effects. Gives way to the Matron in the opponent's battle or end phase, or when targeted.</summary>
    private bool PallidrakeSentinelEffect()
    {
        if (IsNegation(CardId.PallidrakeSentinel)) return Duel.LastChainPlayer == 1;
        var isDue = IsEnemyTurn && Duel.Phase is DuelPhase.End or DuelPhase.BattleStart;
        return (isDue || Util.IsChainTarget(Card)) && ChooseIds(CardId.PallidrakeMatronOfTheCairns);
    }

    /// <summary>Negates only the opponent's effects, and stops every attack.</summary>
    private bool PallidrakeGlacierEffect() => !IsNegation(CardId.PallidrakeGlacier) || Duel.LastChainPlayer == 1;

    /// <summary>Always activates: the Glare takes over an xyz monster, else a defender.</summary>
    private bool PallidrakeGlareOffTheSnowEffect()
    {
        Choose(Enemy.GetMonsters().Find(IsXyz) ?? FirstEnemyDefender);
        usedGlare = Card;
        return true;
    }

    /// <summary>Always activates the Hailstorm.</summary>
    private bool PallidrakeHailstormEffect() => true;

    /// <summary>Destroys a dangerous card, else a face-up spell or trap, else any monster.</summary>
    private bool PallidrakeAvalancheEffect()
    {
        if (Choose(Util.GetProblematicEnemySpell() ?? Util.GetProblematicEnemyMonster() ?? Enemy.GetSpells().Find(card => card.IsFaceup()))) return true;
        if (Enemy.GetMonsterCount() > 1) Choose(FirstEnemyDefender);
        return Enemy.GetMonsterCount() > 0;
    }

    /// <summary>On the field it destroys any enemy card; in the graveyard it always revives.</summary>
    private bool PallidrakeIcicleEffect() => Card.Location == CardLocation.Grave || Choose(
        Util.GetProblematicEnemyCard() ?? FirstEnemyDefender ?? Enemy.GetMonsters().FirstOrDefault()
        ?? Enemy.GetSpells().Find(card => card.IsFacedown()) ?? Enemy.GetSpells().FirstOrDefault());

    /// <summary>Always activates: Midwinter sends eggs to the graveyard before dragons.</summary>
    private bool PallidrakeMidwinterEffect()
    {
        int[] buried = [CardId.PearlcairnEgg, CardId.PearlcairnPebbleThatTicks, CardId.PallidrakeMist, CardId.Frostmane];
        AI.SelectCard(buried);
        AI.SelectNextCard(buried);
        return true;
    }

    /// <summary>Always activates: the Matron revives a dragon.</summary>
    private bool PallidrakeMatronOfTheCairnsEffect() => ChooseIds(DragonToSummon);

    /// <summary>Always activates: the Clutch detaches an egg to draw.</summary>
    private bool PearlcairnClutchEffect() => ChooseIds(Eggs);
}
