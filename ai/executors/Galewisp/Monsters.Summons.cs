using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    private static readonly int[] VeyrnWhistlerSynchros = [DraughtDragon, GalewispWinterPeal, WhirligigWeathercock];

    private static readonly int[] WhirligigSycamoreKeySpList =
        [GalewispWindowChime, VeyrnCurlew, VeyrnPipit, WhirligigTeetotum, GalewispSleetChime, WhirligigHummingTop];

    private static readonly int[] KeepSynchro =
        [VeyrnShepherdess, Slatewing, DraughtDragon, GalewispWinterPeal, HawkerOfBottledBreezes, GirlWhoWhistlesUpTheWind];
    private static readonly int[] VeyrnCurlewSulist = [Slatewing, WindThatKnocksThreeTimes, DraughtDragon, GalewispWinterPeal, WhirligigWeathercock];

    private static readonly int[] VeyrnCurlewSulist2 =
    [
        WhirligigHummingTop, VeyrnWhistler, VeyrnGooseGirl, GalewispIcicleChime, WhirligigSycamoreKey, WhirligigKite, WhirligigFencer, VeyrnDrover,
        VeyrnShepherdess,
    ];

    private static readonly int[] VeyrnPipitSuList = [.. VeyrnCurlewSulist2, WhirligigWeathercock, GalewispWinterPeal, DraughtDragon];

    /// <summary>True if the board is finished: like <see cref="IsExtraZoneTaken"/>, but the Shepherdess counts too.</summary>
    private bool IsBoardFinished => OnField(Slatewing, WindThatKnocksThreeTimes, VeyrnShepherdess) && !HasExtraRoom;

    /// <summary>Records that the normal summon is used. Always returns true.</summary>
    private bool SpendSummon()
    {
        Summon_used = true;
        return true;
    }

    /// <summary>Summons the Whistler if there is a tuner for him, and a zone for the synchro monster that they make.</summary>
    private bool VeyrnWhistlerSummon()
    {
        if (IsExtraZoneTaken || (OnField(VeyrnWhistlerSynchros) && !Bot.HasInGraveyard(level1) && !HasExtraRoom)) return false;
        return Bot.HasInMonstersZoneOrInGraveyard(tuner) && SpendSummon();
    }

    /// <summary>Summons the Curlew if a partner is on the field or can be brought there.</summary>
    private bool VeyrnCurlewSummon()
    {
        if (OnField(VeyrnCurlewSulist) && !HasExtraRoom) return false;
        return (OnField(VeyrnCurlewSulist2) || Bot.HasInHand([VeyrnTwoFingers, WhirligigSycamoreKey])) && SpendSummon();
    }

    /// <summary>Summons the Pipit to attack with the Shepherdess's help, or if it has a partner.</summary>
    private bool VeyrnPipitSummon()
    {
        if (OnField(VeyrnShepherdess) && !Bot.HasInHand(VeyrnCurlew)) return SpendSummon();
        return !IsExtraZoneTaken && (OnField(VeyrnPipitSuList) || Bot.HasInHand(WhirligigSycamoreKey)) && SpendSummon();
    }

    /// <summary>Summons the Goose Girl to attack with the Shepherdess's help, or to complete a synchro summon.</summary>
    private bool VeyrnGooseGirlSummon()
    {
        if (OnField(VeyrnShepherdess) && !Bot.HasInHand([VeyrnCurlew, VeyrnPipit])) return SpendSummon();
        var completes = OnField(VeyrnCurlew, GalewispWindowChime)
            || (OnField([.. level3, VeyrnGooseGirl]) && OnField(tuner))
            || (OnField(WhirligigKite) && OnField(level1) && HasExtraRoom);
        return completes && SpendSummon();
    }

    /// <summary>Summons the Teetotum if it has a partner and the board is not finished.</summary>
    private bool WhirligigTeetotumSummon() => !IsBoardFinished && OnField(VeyrnPipitSuList) && SpendSummon();

    /// <summary>Summons the Window Chime if hand and field offer no better start.</summary>
    private bool GalewispWindowChimeSummonFirst()
    {
        if (Bot.HasInHand(VeyrnWhistler) && Bot.HasInGraveyard([VeyrnCurlew, VeyrnPipit, GalewispWindowChime, WhirligigTeetotum])) return false;
        return !OnField(VeyrnShepherdess) && !Bot.HasInHand(GalewispIcicleChime) && SpendSummon();
    }

    /// <summary>Summons the Window Chime if the Icicle Chime is on the field as its partner.</summary>
    private bool GalewispWindowChimeSummon() =>
        (plan_A || !Bot.HasInGraveyard(GalewispWindowChime)) && OnField(GalewispIcicleChime) && !OnField(GalewispWindowChime) && SpendSummon();

    /// <summary>Sets the Curlew, unless the enemy has shown the monster that punishes defenders.</summary>
    private bool VeyrnCurlewSet() => !Enemy.HasInMonstersZoneOrInGraveyard(PallidrakeApex);

    private bool VeyrnPipitSet() => VeyrnCurlewSet();

    private bool VeyrnGooseGirlSet() => VeyrnCurlewSet();

    /// <summary>Sets the Teetotum as the only defender, unless the enemy has the monster that punishes defenders.</summary>
    private bool WhirligigTeetotumSet() => !Enemy.HasInMonstersZone(PallidrakeApex) && Bot.GetMonsterCount() == 0;

    private bool GalewispSleetChimeSet() => WhirligigTeetotumSet();

    /// <summary>Summons the Sleet Chime if a synchro summon can use one more level.</summary>
    private bool GalewispSleetChimeSpSummon()
    {
        if (IsBoardFinished || (OnField(level3) && OnField(GalewispWindowChime) && OnField(level1))) return false;
        return !(OnField(LargeSynchros) && OnField(GalewispSleetChime) && !HasExtraRoom) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Summons the Sycamore Key if a tuner or the Humming Top is on the field as its partner.</summary>
    private bool WhirligigSycamoreKeySpSummon() =>
        HasExtraRoom && !OnField(VeyrnShepherdess) && OnField(WhirligigSycamoreKeySpList) && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons Winter Peal with all three chimes, unless a card can summon the dragon from the graveyard instead.</summary>
    private bool GalewispWinterPealSpSummon()
    {
        if (Bot.HasInHandOrInSpellZone([WhatTheWindBringsBack, WhoeverAnswersFirst])) return false;
        if (!OnField(GalewispIcicleChime) || !OnField(GalewispWindowChime) || !OnField(GalewispSleetChime)) return false;
        AI.GetSelectedPosition();
        return SummonIn(CardPosition.FaceUpAttack) && ChooseIds(GalewispIcicleChime, GalewispWindowChime);
    }

    /// <summary>Always summons Slatewing, and records whether the Sleet Chime was its material.</summary>
    private bool SlatewingSpSummon()
    {
        plan_A |= OnField(GalewispSleetChime) && OnField(LargeSynchros);
        return true;
    }

    /// <summary>Summons the Draught Dragon, unless the Shepherdess is on the field.</summary>
    private bool DraughtDragonSpSummon() => !OnField(VeyrnShepherdess) && SummonIn(CardPosition.Attack);

    /// <summary>Always summons the Shepherdess. The materials that are pre-loaded last are tried first.</summary>
    private bool VeyrnShepherdessSpSummon()
    {
        AI.SelectCard(GalewispSleetChime, VeyrnWhistler, VeyrnGooseGirl);
        AI.SelectCard(WhirligigTeetotum, VeyrnWhistler, VeyrnGooseGirl);
        AI.SelectCard(VeyrnCurlew, VeyrnWhistler);
        AI.SelectCard(GalewispSleetChime, VeyrnDrover);
        AI.SelectCard(WhirligigTeetotum, VeyrnDrover);
        return SummonIn(CardPosition.Attack);
    }

    /// <summary>Link summons the Hawker if the field has no monster worth keeping and not the other link monster.</summary>
    private bool HawkerOfBottledBreezesSpSummon() => !OnField([.. KeepSynchro, WhirligigFencer]);

    private bool GirlWhoWhistlesUpTheWindSpSummon() => HawkerOfBottledBreezesSpSummon();
}
