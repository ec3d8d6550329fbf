/*
 * Finds substitutes when no usable animator has the wanted trigger, and estimates how long motions
 * last. Mate asks for a state first and for a clip only if there is none. Both searches go through
 * the animators in the given order and stop at the first that offers a match. Durations are
 * guesses from clip names, since a trigger itself tells no length.
 */
using Corvane3.Engine.Motion;

namespace Corvane3;

/// <summary>Figures differ in what they carry. This finds the state or clip that stands for a trigger which a figure lacks.</summary>
internal static class MotionSearch
{
    /// <summary>
    /// Mate also rotates this list for a random start: from index 1 the order is Tap1, Tap2, Tap.
    /// </summary>
    public static readonly string[] TapNames = ["Tap", "Tap1", "Tap2"];

    private const float DefaultChangeSeconds = 1.35f;

    private static readonly string[] RandomNames = ["Random1", "Random2", "Wait2", "Wait3"];
    /// <summary>
    /// Must stay below RandomNames, since static fields are initialized in textual order.
    /// </summary>
    private static readonly string[] IdleNames = [.. RandomNames, "Normal"];
    private static readonly string[] ChangeNames = ["Change", "Change1", "Change2", "ChangeBack", "ChangePreHide"];

    public static bool IsChangeTrigger(string name) => name.StartsWith("Change", StringComparison.OrdinalIgnoreCase);

    public static (Animator Animator, int Layer, string State)? FindState(IEnumerable<Animator> animators, string trigger)
    {
        // Candidates are tried on each layer before the next layer or animator, so an earlier
        // animator's substitute beats a later one's exact match.
        var candidates = StateCandidates(trigger);
        foreach (var animator in animators)
            for (var layer = 0; layer < animator.LayerCount; layer++)
                if (candidates.FirstOrDefault(state => animator.HasState(state, layer)) is { } found) return (animator, layer, found);
        return null;
    }

    /// <summary>The longest clip whose name fits. For entries, taps and idle actions any clip that is no idle loop will do.</summary>
    public static (Animator Animator, MotionClip Clip)? FindClip(IEnumerable<Animator> animators, string trigger)
    {
        string[] words = IsOneOf(trigger, TapNames) ? ["tap"] : IsOneOf(trigger, RandomNames) ? ["wait", "random"] : [ClipWord(trigger)];
        var takesAny = IsOneOf(trigger, [.. TapNames, .. IdleNames, "Entry"]);
        foreach (var animator in animators)
        {
            // The loose choice is made per animator, before the next one is asked. For "Tap1", a
            // first animator with only "Jump" yields that, even if the second has a "Tap" clip.
            var clip = Longest(animator, name => HasAny(name, words)) ?? (takesAny ? Longest(animator, name => !HasAny(name, "idle", "wait")) : null);
            if (clip is not null) return (animator, clip);
        }
        return null;
    }

    public static float EstimateTriggerDuration(Animator animator, string trigger)
    {
        string[] words = trigger.ToLowerInvariant() switch
        {
            "wait2" => ["wait2", "random1"],
            "wait3" => ["wait3", "random2"],
            _ => [ClipWord(trigger)],
        };
        // No fitting clip gives 0, which means unknown. Only change triggers then get 1.35
        // seconds; "Attack" stays at 0.
        var length = (float)(Longest(animator, name => HasAny(name, words))?.Length ?? 0);
        return length == 0 && IsChangeTrigger(trigger) ? DefaultChangeSeconds : length;
    }

    /// <summary>Estimates the length of a state that has just been started in place of the trigger.</summary>
    public static float EstimateStateDuration(Animator animator, int layer, string state, string trigger) =>
        EstimateTriggerDuration(animator, state) is > 0 and var byState ? byState
        : EstimateTriggerDuration(animator, trigger) is > 0 and var byTrigger ? byTrigger
        : (float)animator.Current(layer).Length;

    /// <summary>
    /// Taps and idle actions use their fixed order, so "Tap2" tries "Tap" first. A change trigger
    /// tries its own name first, and its repetition in the list is harmless.
    /// </summary>
    private static string[] StateCandidates(string trigger) =>
        IsOneOf(trigger, TapNames) ? TapNames : IsOneOf(trigger, IdleNames) ? IdleNames : IsChangeTrigger(trigger) ? [trigger, .. ChangeNames] : [trigger];

    private static string ClipWord(string trigger) => IsChangeTrigger(trigger) ? "change" : trigger;

    /// <summary>
    /// Null if the animator has no controller or no clip fits, which lets callers go on to their
    /// fallback.
    /// </summary>
    private static MotionClip? Longest(Animator animator, Func<string, bool> fits) =>
        animator.Controller?.Clips.Where(clip => fits(clip.Name)).MaxBy(clip => clip.Length);

    private static bool IsOneOf(string name, string[] names) => names.Contains(name, StringComparer.OrdinalIgnoreCase);

    private static bool HasAny(string name, params string[] words) => words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
}
