using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI.Enums;

namespace Auton.Game.AI;

/// <summary>What the AI knows about single cards, from lists of codes.</summary>
public static class CardExtension
{
    private const int DangerousWhenEquipped = 0x18D;
    private const int TargetProofMaterial = 91025875;
    private const int TargetProofEquip = 89812483;
    private const int BattleProofEquip = 215100;

    /// <summary>Monsters that the other player cannot target. Their own player can.</summary>
    private static readonly int[] Elusive = [10000010, 10000020, 68881650];

    /// <summary>Equipment that keeps the other player from targeting its wearer.</summary>
    private static readonly int[] Disguises = [215120, 14624296, 76218313, TargetProofEquip];

    public static bool IsFloodgate(this ClientCard card) => Floodgate.Codes.Contains(card.Id);

    public static bool IsMonsterDangerous(this ClientCard card) =>
        !card.IsDisabled() && (DangerousMonster.Codes.Contains(card.Id) ||
            (card.HasSetcode(DangerousWhenEquipped) && (card.HasType(CardType.Ritual) || card.EquipCards.Count > 0)));

    public static bool IsMonsterInvincible(this ClientCard card) =>
        card.Controller == 0 ? !card.IsDisabled() && InvincibleBotMonster.Codes.Contains(card.Id)
        : (!card.IsDisabled() && InvincibleEnemyMonster.Codes.Contains(card.Id)) || HasEquip(card, BattleProofEquip);

    public static bool IsMonsterShouldBeDisabledBeforeItUseEffect(this ClientCard card) =>
        !card.IsDisabled() && ShouldBeDisabledBeforeItUseEffectMonster.Codes.Contains(card.Id);

    public static bool IsMonsterHasPreventActivationEffectInBattle(this ClientCard card) =>
        !card.IsDisabled() && PreventActivationEffectInBattle.Codes.Contains(card.Id);

    public static bool IsShouldNotBeTarget(this ClientCard card) =>
        (!card.IsDisabled() && !card.HasType(CardType.Normal) &&
            (ShouldNotBeTarget.Codes.Contains(card.Id) || card.Overlays.Contains(TargetProofMaterial)))
        || (card.Controller != 0 && ((!card.IsDisabled() && Elusive.Contains(card.Id)) || Array.Exists(Disguises, code => HasEquip(card, code))));

    public static bool IsShouldNotBeMonsterTarget(this ClientCard card) =>
        (!card.IsDisabled() && ShouldNotBeMonsterTarget.Codes.Contains(card.Id)) || HasEquip(card, TargetProofEquip);

    public static bool IsShouldNotBeSpellTrapTarget(this ClientCard card) =>
        (!card.IsDisabled() && ShouldNotBeSpellTrapTarget.Codes.Contains(card.Id)) || HasEquip(card, TargetProofEquip);

    public static bool IsOneForXyz(this ClientCard card) => OneForXyz.Codes.Contains(card.Id);

    public static bool IsFusionSpell(this ClientCard card) => FusionSpell.Codes.Contains(card.Id);

    public static bool IsMonsterNotBeSynchroMaterial(this ClientCard card) => NotBeSynchroMaterialMonster.Codes.Contains(card.Id);

    public static bool IsMonsterNotBeXyzMaterial(this ClientCard card) => NotBeXyzMaterialMonster.Codes.Contains(card.Id);

    /// <summary>True if the card wears that one, and it works.</summary>
    public static bool HasEquip(this ClientCard card, int code) => card.EquipCards.Exists(equip => equip.IsCode(code) && !equip.IsDisabled());
}
