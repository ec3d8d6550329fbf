namespace Corvane3;

/// <summary>How a companion's change of form is staged. A value for one direction that is not given takes the common one. Times are seconds.</summary>
public sealed record PremiumMateSwapEffect(int BaseId, float DelaySeconds)
{
    private static readonly string[] DefaultToSubTriggers = ["Change", "Change1", "Change2"], DefaultToBaseTriggers = ["Change2", "ChangeBack", "Change"];

    /// <summary>The time from the start of the effect to the switch.</summary>
    public float DelaySeconds { get; } = Math.Max(0, DelaySeconds);

    public float ToSubDelaySeconds { get => field < 0 ? DelaySeconds : field; init; } = -1;

    public float ToBaseDelaySeconds { get => field < 0 ? DelaySeconds : field; init; } = -1;

    public bool UseChangeMotion { get; init; } = true;

    /// <summary>The switch waits for the outgoing form's motion. Otherwise that motion's length only replaces a delay of 0.</summary>
    public bool UseTransitionDelayAsMinimum { get; init; }

    /// <summary>A pack or a folder of packs; empty for no effect.</summary>
    public string EffectAssetPath { get; init; } = "";

    public string ToSubEffectAssetPath { get => field ?? EffectAssetPath; init; }

    public string ToBaseEffectAssetPath { get => field ?? EffectAssetPath; init; }

    public string ToSubEffectLabel { get; init; } = "";

    public string ToBaseEffectLabel { get; init; } = "";

    /// <summary>The outgoing form moves only if the effect has nothing to play.</summary>
    public bool PreferEffectLabelPlayback { get; init; }

    /// <summary>The incoming form plays the motion in place of the outgoing one.</summary>
    public bool PlayChangeOnTargetMate { get; init; }

    /// <summary>The outgoing form may then stay visible after the switch, while its motion runs.</summary>
    public bool PlayChangeOnBothMates { get; init; }

    public bool PreferNonChangeNextWhenChangeTriggerMissing { get; init; }

    /// <summary>The time that the outgoing form takes to react to its trigger is added to the delay.</summary>
    public bool CompensateCurrentTriggerQueueDelay { get; init; }

    public float MaxCurrentTriggerQueueDelaySeconds { get; init; }

    /// <summary>The waits before the switch run on real time. Those after it always do.</summary>
    public bool UseUnscaledSwapTiming { get; init; }

    public float NextMotionDelaySeconds { get; init; }

    public float SourceToEffectDelaySeconds { get; init; }

    public float NextMotionLeadInSeconds { get; init; }

    public float NextMotionMinDurationSeconds { get; init; }

    public IReadOnlyList<string> ToSubTriggerPriority { get => Or(field, DefaultToSubTriggers); init; } = [];

    public IReadOnlyList<string> ToBaseTriggerPriority { get => Or(field, DefaultToBaseTriggers); init; } = [];

    public IReadOnlyList<string> ToSubCurrentTriggerPriority { get => Or(field, ToSubTriggerPriority); init; } = [];

    public IReadOnlyList<string> ToBaseCurrentTriggerPriority { get => Or(field, ToBaseTriggerPriority); init; } = [];

    public IReadOnlyList<string> ToSubNextTriggerPriority { get => Or(field, ToSubCurrentTriggerPriority); init; } = [];

    public IReadOnlyList<string> ToBaseNextTriggerPriority { get => Or(field, ToBaseCurrentTriggerPriority); init; } = [];

    public string GetEffectAssetPath(bool toSub) => toSub ? ToSubEffectAssetPath : ToBaseEffectAssetPath;

    public bool HasChangeEffectAsset(bool toSub) => GetEffectAssetPath(toSub) is { Length: > 0 } path && Program.instance.Assets.Has(path);

    private static IReadOnlyList<string> Or(IReadOnlyList<string> given, IReadOnlyList<string> fallback) => given.Count > 0 ? given : fallback;
}
