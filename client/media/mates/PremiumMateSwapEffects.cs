using System.Diagnostics.CodeAnalysis;

namespace Corvane3;

/// <summary>The staging of each companion that has several forms.</summary>
public static class PremiumMateSwapEffects
{
    private static readonly PremiumMateSwapEffect Default = new(0, 0.35f) { UseTransitionDelayAsMinimum = true };

    private static readonly PremiumMateSwapEffect[] All =
    [
        new(1000020, 0.45f)
        {
            EffectAssetPath = "Aetherfall/Mate/fxp_14759_change_001", ToSubEffectLabel = "HumanToDragon", ToBaseEffectLabel = "DragonToHuman",
            UseTransitionDelayAsMinimum = true, UseUnscaledSwapTiming = true,
        },
        new(1003001, 1.3f)
        {
            EffectAssetPath = "Aetherfall/Mate/fxp_04044_change_001", ToSubEffectLabel = "HorseToDragon", ToBaseEffectLabel = "DragonToHorse",
            PreferEffectLabelPlayback = true,
            ToSubTriggerPriority = ["HorseToDragon", "Change", "Change2", "Change1", "ChangePreHide"],
            ToBaseTriggerPriority = ["DragonToHorse", "Change", "ChangeBack", "Change2", "ChangePreHide"],
        },
        new(1003002, 0.75f)
        {
            PlayChangeOnTargetMate = true, PlayChangeOnBothMates = true,
            ToSubTriggerPriority = ["Change", "Change2", "Change1", "ChangePreHide"],
            ToBaseTriggerPriority = ["Change", "ChangeBack", "Change2", "ChangePreHide"],
            ToSubCurrentTriggerPriority = ["ChangePreHide", "Change1", "Change2", "ChangeBack", "Change"],
            ToSubNextTriggerPriority = ["Change", "Change2", "Change1", "ChangePreHide"],
        },
        new(1003003, 1.6f)
        {
            EffectAssetPath = "Aetherfall/Mate/fxp_M13679_gate_02", ToBaseEffectAssetPath = "",
            ToSubEffectLabel = "HomeToBattle", ToBaseEffectLabel = "BattleToHome",
            ToSubDelaySeconds = 0.9f, ToBaseDelaySeconds = 1.95f, UseTransitionDelayAsMinimum = true, UseUnscaledSwapTiming = true,
            PlayChangeOnTargetMate = true, PlayChangeOnBothMates = true, PreferNonChangeNextWhenChangeTriggerMissing = true,
        },
        new(1003004, 2.8f)
        {
            EffectAssetPath = "Aetherfall/Mate/fxp_M20196_flash", ToSubEffectLabel = "M20196ToM20215", ToBaseEffectLabel = "M20215ToM20196",
            PlayChangeOnTargetMate = true, PlayChangeOnBothMates = true, UseUnscaledSwapTiming = true,
            CompensateCurrentTriggerQueueDelay = true, MaxCurrentTriggerQueueDelaySeconds = 1.5f,
            SourceToEffectDelaySeconds = 0.18f, NextMotionLeadInSeconds = 0.22f, NextMotionMinDurationSeconds = 1.85f, NextMotionDelaySeconds = 0.45f,
            ToSubNextTriggerPriority = ["Change", "Entry", "Normal", "Change1", "ChangePreHide", "Change2"],
            ToBaseNextTriggerPriority = ["Change2", "Change", "Entry", "Normal", "ChangeBack", "ChangePreHide"],
        },
        new(1003005, 1.35f)
        {
            ToSubTriggerPriority = ["Change", "Change1", "ChangePreHide", "Change2"],
            ToBaseTriggerPriority = ["Change2", "ChangeBack", "ChangePreHide", "Change"],
            ToSubNextTriggerPriority = ["Entry", "Normal", "Change", "Change1", "ChangePreHide", "Change2"],
            ToBaseNextTriggerPriority = ["Entry", "Normal", "Change2", "ChangeBack", "ChangePreHide", "Change"],
        },
    ];

    public static PremiumMateSwapEffect GetOrDefault(int mateId) => TryGet(mateId, out var effect) ? effect : Default;

    /// <param name="mateId">The id of any form.</param>
    public static bool TryGet(int mateId, [NotNullWhen(true)] out PremiumMateSwapEffect? effect) =>
        (effect = Array.Find(All, known => known.BaseId == PremiumMateRules.GetBaseMateId(mateId))) is not null;
}
