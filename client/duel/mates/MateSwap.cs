using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>One change of a companion's form: the outgoing form's motion, an effect, the switch, and the incoming form's motion.</summary>
internal sealed class MateSwap(SideMate side, PremiumMateSwapEffect staging, bool toSub, CancellationToken token)
{
    private readonly Mate current = side.Shown!;
    private Task<float> reactionTime = Task.FromResult(0f);
    private bool currentPlayed;
    private float currentSeconds;

    /// <param name="target">Returns the form to change to. Called at the switch, since the duel goes on meanwhile.</param>
    public async Task PlayAsync(Func<Mate> target)
    {
        var delay = await PlayOutgoingAsync();
        await Wait(delay, staging.UseUnscaledSwapTiming);
        var overlaps = currentPlayed && staging.PlayChangeOnBothMates && currentSeconds > delay;
        var next = target();
        side.Show(next, overlaps ? current : null);
        try
        {
            await PlayIncomingAsync(next);
        }
        finally
        {
            if (current.Alive() && current != side.Shown) current.Node.Active = false;
        }
        side.RestartRandomCooldown();
    }

    /// <summary>Returns the seconds that are left until the switch.</summary>
    private async Task<float> PlayOutgoingAsync()
    {
        var label = toSub ? staging.ToSubEffectLabel : staging.ToBaseEffectLabel;
        var prefersLabel = staging.PreferEffectLabelPlayback && label.Length > 0;
        if (!prefersLabel) MoveCurrent();
        await Wait(staging.SourceToEffectDelaySeconds, staging.UseUnscaledSwapTiming);
        var labelPlayed = staging.HasChangeEffectAsset(toSub) && await SwapEffects.SpawnAsync(staging.GetEffectAssetPath(toSub), side.Node, label, token);
        if (prefersLabel && !labelPlayed) MoveCurrent();
        var delay = (toSub ? staging.ToSubDelaySeconds : staging.ToBaseDelaySeconds) + await reactionTime;
        return staging.UseTransitionDelayAsMinimum || delay <= 0 ? Math.Max(delay, currentSeconds) : delay;
    }

    private void MoveCurrent()
    {
        if (!staging.UseChangeMotion || staging is { PlayChangeOnTargetMate: true, PlayChangeOnBothMates: false }) return;
        var before = staging.CompensateCurrentTriggerQueueDelay ? current.PrimaryAnimatorSnapshot() : null;
        currentPlayed = current.PlayChangeTransition(toSub ? staging.ToSubCurrentTriggerPriority : staging.ToBaseCurrentTriggerPriority, out currentSeconds);
        if (currentPlayed && before is { } status) reactionTime = MeasureReactionAsync(status);
    }

    /// <summary>An animator may finish its motion before it takes a trigger. 0 if it does not react in time.</summary>
    private async Task<float> MeasureReactionAsync(AnimatorStatus before)
    {
        var start = Frame.Clock.RealTime;
        while (Frame.Clock.RealTime - start < staging.MaxCurrentTriggerQueueDelaySeconds)
        {
            await Frame.Next(token);
            if (current.PrimaryAnimatorSnapshot() is not { } now) break;
            if (now.State != before.State || (now.IsChanging && !before.IsChanging)) return (float)(Frame.Clock.RealTime - start);
        }
        return 0;
    }

    private async Task PlayIncomingAsync(Mate next)
    {
        var triggers = toSub ? staging.ToSubNextTriggerPriority : staging.ToBaseNextTriggerPriority;
        if (staging.PreferNonChangeNextWhenChangeTriggerMissing && !triggers.Where(MotionSearch.IsChangeTrigger).Any(next.HasAetherfallTriggerParameter))
            triggers = [.. triggers.OrderBy(MotionSearch.IsChangeTrigger)];
        await Wait(staging.NextMotionLeadInSeconds, realTime: true);
        var moves = staging.PlayChangeOnBothMates || staging.PlayChangeOnTargetMate || !currentPlayed || !triggers.All(MotionSearch.IsChangeTrigger);
        if (!staging.UseChangeMotion || !moves) return;
        next.PlayChangeTransition(triggers, out var seconds);
        await Wait(Math.Max(seconds, staging.NextMotionMinDurationSeconds) + staging.NextMotionDelaySeconds, realTime: true);
    }

    private async Task Wait(float seconds, bool realTime)
    {
        if (seconds > 0) await (realTime ? Frame.DelayReal(seconds, token) : Frame.Delay(seconds, token));
        token.ThrowIfCancellationRequested();
    }
}
