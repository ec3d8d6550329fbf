using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>The names that card scripts of other people rely on.</summary>
public class SurfaceTests
{
    private const string Cards =
        "AddCounter CancelToGrave CheckRemoveOverlayCard EnableReviveLimit EnableUnsummonable GetAttack GetAttribute GetBaseAttack GetBaseDefense "
        + "GetCode GetControler GetCounter GetDefense GetFlagEffect GetFusionAttribute GetFusionCode GetFusionRace GetFusionType GetLeftScale GetLevel "
        + "GetLink GetLinkAttribute GetLinkCode GetLinkMarker GetLinkRace GetLinkType GetLscale GetMaterialCount GetOriginalAttribute GetOriginalCode "
        + "GetOriginalLevel GetOriginalRace GetOriginalRank GetOriginalSetCard GetOriginalType GetOverlayCount GetOverlayGroup GetOwner "
        + "GetPreviousControler GetPreviousTypeOnField GetRace GetRank GetRightScale GetRitualLevel GetRscale GetSequence GetSetCard GetSummonPlayer "
        + "GetSynchroCode GetSynchroLevel GetTextAttack GetTextCode GetTextDefense GetTurnID GetType GetTypeOnField GetXyzCode GetXyzLevel "
        + "HasFlagEffect IsAbleToDeck IsAbleToDeckAsCost IsAbleToDeckOrExtraAsCost IsAbleToExtra IsAbleToExtraAsCost IsAbleToGrave IsAbleToGraveAsCost "
        + "IsAbleToHand IsAbleToHandAsCost IsAbleToRemove IsAbleToRemoveAsCost IsAttack IsAttackAbove IsAttackBelow IsAttackPos IsAttribute "
        + "IsBaseAttack IsBaseDefense IsCanBeEffectTarget IsCanBeFusionMaterial IsCanBeLinkMaterial IsCanBeRitualMaterial IsCanBeSpecialSummoned "
        + "IsCanBeSynchroMaterial IsCanBeXyzMaterial IsCanRemoveCounter IsCanTurnSet IsCode IsControler IsDefense IsDefenseAbove IsDefenseBelow "
        + "IsDefensePos IsDestructable IsDisabled IsDiscardable IsFacedown IsFaceup IsFaceupEx IsFusionAttribute IsFusionCode IsFusionRace "
        + "IsFusionSetCard IsFusionType IsHasCardTarget IsHasCounter IsHasType IsImmuneToEffect IsLevel IsLevelAbove IsLevelBelow IsLink IsLinkAbove "
        + "IsLinkAttribute IsLinkBelow IsLinkCode IsLinkMarker IsLinkRace IsLinkSetCard IsLinkType IsLocation IsLocationEx IsMonster IsNotTuner "
        + "IsOnField IsOriginalAttribute IsOriginalCode IsOriginalLevel IsOriginalRace IsOriginalRank IsOriginalSetCard IsOriginalType IsPosition "
        + "IsPreviousCode IsPreviousControler IsPreviousLocation IsPreviousPosition IsPreviousSetCard IsPreviousTypeOnField IsRace IsRank IsRankAbove "
        + "IsRankBelow IsReason IsRelateToBattle IsRelateToEffect IsReleasable IsReleasableByEffect IsRitualAttribute IsRitualCode IsRitualRace "
        + "IsRitualSetCard IsRitualType IsSetCard IsSetCardable IsSpecialSummonAttribute IsSpecialSummonCode IsSpecialSummonRace IsSpecialSummonSetCard "
        + "IsSpecialSummonType IsSpecialSummoned IsSpell IsSummonCode IsSummonLocation IsSummonPlayer IsSummonSetCard IsSummonType IsSynchroAttribute "
        + "IsSynchroCode IsSynchroLevel IsSynchroRace IsSynchroSetCard IsSynchroType IsTextAttack IsTextCode IsTextDefense IsToken IsTrap IsTuner "
        + "IsType IsTypeOnField IsXyzAttribute IsXyzCode IsXyzLevel IsXyzRace IsXyzSetCard IsXyzType RegisterEffect RegisterFlagEffect SetCardTarget ";

    private const string Procedures =
        "AddContactFusionProcedure AddFusionEffectProc AddFusionEffectProcUltimate AddFusionProcCode2 AddFusionProcCode2FunRep AddFusionProcCode3 "
        + "AddFusionProcCode4 AddFusionProcCodeFun AddFusionProcCodeFunRep AddFusionProcCodeRep AddFusionProcCodeRep2 AddFusionProcFun2 "
        + "AddFusionProcFunFun AddFusionProcFunFunRep AddFusionProcFunRep AddFusionProcFunRep2 AddFusionProcMix AddFusionProcMixRep AddLinkProcedure "
        + "AddRitualProcEqual AddRitualProcEqual2 AddRitualProcEqual2Code AddRitualProcEqual2Code2 AddRitualProcEqualCode AddRitualProcGreater "
        + "AddRitualProcGreater2 AddRitualProcGreater2Code AddRitualProcGreater2Code2 AddRitualProcGreaterCode AddRitualProcUltimate "
        + "AddSynchroMixProcedure AddSynchroProcedure AddSynchroProcedure2 AddXyzProcedure AddXyzProcedureLevelFree ";

    [Theory]
    [InlineData("Card", Cards)]
    [InlineData("aux", Procedures)]
    public void Every_name_is_a_function(string home, string names)
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, $$"""
            for _, name in ipairs {{{string.Join(", ", names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => $"\"{name}\""))}}} do
              if type({{home}}[name]) ~= "function" then error(name) end
            end
            """);
        scene.Hand(0, spell).Begin();
        Assert.Empty(scene.Problems);
    }
}
