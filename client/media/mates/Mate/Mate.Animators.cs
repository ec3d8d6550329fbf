using System.Numerics;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

/// <content>Aetherfall figures: their animators and triggers.</content>
public sealed partial class Mate
{
    private static readonly string[] aetherfallPrimaryTriggerHints =
    [
        "Entry", "Attack", "Damage", "Victory", "Defeat", "Tap", "Tap1", "Tap2", "Random1", "Random2", "Wait2", "Wait3",
        "Change", "Change1", "Change2", "ChangeBack", "ChangePreHide",
    ];

    private Animator[] aetherfallAnimators = [];
    private Animator? aetherfallPrimaryAnimator;
    private bool aetherfallInitialized;

    /// <summary>Plays the trigger, or else a state or a clip that stands for it.</summary>
    /// <param name="delay">About how long the motion takes, in seconds.</param>
    public bool TryPlayAetherfallTrigger(string trigger, out float delay)
    {
        delay = 0;
        var animators = Animators().Where(CanDriveAnimator).ToList();
        if (animators.OrderBy(animator => animator != aetherfallPrimaryAnimator).FirstOrDefault(animator => animator.HasTrigger(trigger)) is { } owner)
        {
            delay = MotionSearch.EstimateTriggerDuration(owner, trigger);
            return owner.SetTrigger(trigger);
        }
        if (MotionSearch.FindState(animators, trigger) is var (stateOwner, layer, state))
        {
            stateOwner.Play(state, layer);
            delay = MotionSearch.EstimateStateDuration(stateOwner, layer, state, trigger);
            return true;
        }
        if (MotionSearch.FindClip(animators, trigger) is not var (clipOwner, clip)) return false;
        delay = (float)clip.Length;
        return clipOwner.Play(clip.Name, 0);
    }

    [Contract] public bool PlayChangeTransition(bool toSub) =>
        PlayChangeTransition(toSub ? ["Change", "Change1", "ChangePreHide", "Change2"] : ["Change2", "ChangeBack", "ChangePreHide", "Change"], out _);

    /// <summary>Plays the first of the triggers that the figure has a motion for.</summary>
    public bool PlayChangeTransition(IReadOnlyList<string> priority, out float delay)
    {
        foreach (var trigger in priority)
            if (trigger.Length > 0 && TryPlayAetherfallTrigger(trigger, out delay)) return true;
        delay = 0;
        return false;
    }

    public bool HasAetherfallTriggerParameter(string trigger) => Animators().Any(animator => animator.HasTrigger(trigger));

    /// <summary>What the main animator is doing. Null if there is none, or its node is off.</summary>
    public AnimatorStatus? PrimaryAnimatorSnapshot() =>
        Animators().Length > 0 && aetherfallPrimaryAnimator is { Node.ActiveInTree: true } primary ? primary.Current() : null;

    /// <summary>Restarts the animators, since a form that comes back must not go on with the motion in which it was hidden.</summary>
    public void PrepareForPremiumSwapActivation()
    {
        foreach (var animator in Animators())
        {
            animator.Enabled = true;
            if (!animator.Node.ActiveInTree) continue;
            animator.Restart();
            animator.Refresh();
        }
    }

    private static bool CanDriveAnimator(Animator animator) => animator.Enabled && animator.Node.ActiveInTree;

    /// <summary>The triggers of an action, in the order in which they are tried.</summary>
    private static string[] TriggersOf(MateAction action) => action switch
    {
        MateAction.Entry or MateAction.Attack or MateAction.Victory or MateAction.Defeat => [action.ToString()],
        MateAction.GetDamage => ["Damage"],
        MateAction.Tap when Frame.Random.Next(3) is var first => [.. MotionSearch.TapNames[first..], .. MotionSearch.TapNames[..first]],
        MateAction.Random => [.. Either("Wait3", "Wait2", chance: 0.2), .. Either("Random2", "Random1", chance: 0.5), "Normal"],
        _ => [],
    };

    private static string[] Either(string one, string other, double chance) => Frame.Random.NextDouble() < chance ? [one, other] : [other, one];

    /// <summary>Returns the animators; empty for a Starfold figure.</summary>
    private Animator[] Animators()
    {
        if (type == MateType.Aetherfall) EnsureAetherfallInitialized(force: aetherfallAnimators.Any(animator => !animator.Alive()));
        return aetherfallAnimators;
    }

    private void EnsureAetherfallInitialized(bool force = false)
    {
        if (aetherfallInitialized && !force) return;
        aetherfallInitialized = true;
        SetTapArea(10);
        aetherfallAnimators = [.. Node.GetInChildren<Animator>(inactive: true).Where(animator => animator.Alive())];
        aetherfallPrimaryAnimator = aetherfallAnimators.MaxBy(animator => aetherfallPrimaryTriggerHints.Count(animator.HasTrigger));
        foreach (var animator in aetherfallAnimators)
        {
            animator.KeepsState = true;
            animator.Node.GetOrAdd<EventSEPlayer>();
        }
    }

    private void SetTapArea(float edge)
    {
        var area = Node.GetOrAdd<HitBox>();
        (area.Center, area.Size) = (new Vector3(0, edge / 2, 0), new Vector3(edge));
    }
}
