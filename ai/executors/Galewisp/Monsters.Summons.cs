using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class GalewispExecutor
{
    private static readonly int[] VeyrnWhistlerSynchros = [DraughtDragon, GalewispWinterPeal, WhirligigWeathercock];

    private static readonly int[] SycamoreKeyPartners =
        [GalewispWindowChime, VeyrnCurlew, VeyrnPipit, WhirligigTeetotum, GalewispSleetChime, WhirligigHummingTop];

    private static readonly int[] SynchrosToKeep =
        [VeyrnShepherdess, Slatewing, DraughtDragon, GalewispWinterPeal, HawkerOfBottledBreezes, GirlWhoWhistlesUpTheWind];
    private static readonly int[] CurlewBlockers = [Slatewing, WindThatKnocksThreeTimes, DraughtDragon, GalewispWinterPeal, WhirligigWeathercock];

    private static readonly int[] CurlewPartners =
    [
        WhirligigHummingTop, VeyrnWhistler, VeyrnGooseGirl, GalewispIcicleChime, WhirligigSycamoreKey, WhirligigKite, WhirligigFencer, VeyrnDrover,
        VeyrnShepherdess,
    ];

    private static readonly int[] PipitPartners = [.. CurlewPartners, WhirligigWeathercock, GalewispWinterPeal, DraughtDragon];

    /// <summary>True if the board is finished: like <see cref="IsExtraZoneTaken"/>, but the Shepherdess counts too.</summary>
    private bool IsBoardFinished => OnField(Slatewing, WindThatKnocksThreeTimes, VeyrnShepherdess) && !HasExtraRoom;

    /// <summary>Records that the normal summon is used. Always returns true.</summary>
    private bool SpendSummon()
    {
        summoned = true;
        return true;
    }

    /// <summary>Summons the Whistler if there is a tuner for him, and a zone for the synchro monster that they make.</summary>
    private bool VeyrnWhistlerSummon()
    {
        if (IsExtraZoneTaken || (OnField(VeyrnWhistlerSynchros) && !Bot.HasInGraveyard(Level1s) && !HasExtraRoom)) return false;
        return Bot.HasInMonstersZoneOrInGraveyard(Tuners) && SpendSummon();
    }

    /// <summary>Summons the Curlew if a partner is on the field or can be brought there.</summary>
    private bool VeyrnCurlewSummon()
    {
        if (OnField(CurlewBlockers) && !HasExtraRoom) return false;
        return (OnField(CurlewPartners) || Bot.HasInHand([VeyrnTwoFingers, WhirligigSycamoreKey])) && SpendSummon();
    }

    /// <summary>Summons the Pipit to attack with the Shepherdess's help, or if it has a partner.</summary>
    private bool VeyrnPipitSummon()
    {
        if (OnField(VeyrnShepherdess) && !Bot.HasInHand(VeyrnCurlew)) return SpendSummon();
        return !IsExtraZoneTaken && (OnField(PipitPartners) || Bot.HasInHand(WhirligigSycamoreKey)) && SpendSummon();
    }

    /// <summary>Summons the Goose Girl to attack with the Shepherdess's help, or to complete a synchro summon.</summary>
    private bool VeyrnGooseGirlSummon()
    {
        if (OnField(VeyrnShepherdess) && !Bot.HasInHand([VeyrnCurlew, VeyrnPipit])) return SpendSummon();
        var completes = OnField(VeyrnCurlew, GalewispWindowChime)
            || (OnField([.. Level3s, VeyrnGooseGirl]) && OnField(Tuners))
            || (OnField(WhirligigKite) && OnField(Level1s) && HasExtraRoom);
        return completes && SpendSummon();
    }

    /// <summary>Summons the Teetotum if it has a partner and the board is not finished.</summary>
    private bool WhirligigTeetotumSummon() => !IsBoardFinished && OnField(PipitPartners) && SpendSummon();

    /// <summary>Summons the Window Chime if hand and field offer no better start.</summary>
    private bool GalewispWindowChimeSummonFirst()
    {
        if (Bot.HasInHand(VeyrnWhistler) && Bot.HasInGraveyard([VeyrnCurlew, VeyrnPipit, GalewispWindowChime, WhirligigTeetotum])) return false;
        return !OnField(VeyrnShepherdess) && !Bot.HasInHand(GalewispIcicleChime) && SpendSummon();
    }

    /// <summary>Summons the Window Chime if the Icicle Chime is on the field as its partner.</summary>
    private bool GalewispWindowChimeSummon() =>
        (slatewingUsedChime || !Bot.HasInGraveyard(GalewispWindowChime)) && OnField(GalewispIcicleChime) && !OnField(GalewispWindowChime) && SpendSummon();

    /// <summary>Sets the Curlew, unless the enemy has shown the monster that punishes defenders.</summary>
    private bool VeyrnCurlewSet() => !Enemy.HasInMonstersZoneOrInGraveyard(PallidrakeApex);

    private bool VeyrnPipitSet() => VeyrnCurlewSet();

    private bool VeyrnGooseGirlSet() => VeyrnCurlewSet();

    /// <summary>Sets the Teetotum as the only defender, unless the enemy has the monster that punishes defenders.</summary>
    private bool WhirligigTeetotumSet() => !Enemy.HasInMonstersZone(PallidrakeApex) && Bot.GetMonsterCount() == 0;

    private bool GalewispSleetChimeSet() => WhirligigTeetotumSet();

    /// <summary>Summons the Sleet Chime if a synchro summon can use one more level.</summary>
    private bool GalewispSleetChimeEffect()
    {
        if (IsBoardFinished || (OnField(Level3s) && OnField(GalewispWindowChime) && OnField(Level1s))) return false;
        return !(OnField(LargeSynchros) && OnField(GalewispSleetChime) && !HasExtraRoom) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Summons the Sycamore Key if a tuner or the Humming Top is on the field as its partner.</summary>
    private bool WhirligigSycamoreKeySpSummon() =>
        HasExtraRoom && !OnField(VeyrnShepherdess) && OnField(SycamoreKeyPartners) && SummonIn(CardPosition.FaceUpDefence);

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
        slatewingUsedChime |= OnField(GalewispSleetChime) && OnField(LargeSynchros);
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
    private bool HawkerOfBottledBreezesSpSummon() => !OnField([.. SynchrosToKeep, WhirligigFencer]);

    private bool GirlWhoWhistlesUpTheWindSpSummon() => HawkerOfBottledBreezesSpSummon();
}
