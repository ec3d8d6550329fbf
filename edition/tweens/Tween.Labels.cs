/*
 * Finds tweens by label on a node, in its subtree or in the whole scene, and acts on them as a
 * group. The Target methods that act on a node go through Each, which gets its list from
 * GetTweenTarget, reads start values first if wake-up is asked for, and then runs the action. The
 * All methods take their list from GetTweenAll instead.
 */
using Corvane3;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>All tweens of a node, or of its subtree, that share a label. An empty label means all of them.</summary>
public abstract partial class Tween
{
    public static List<Tween> GetTweenTarget(Node? target, string label = "", bool children = false)
    {
        // A target that is not alive gives an empty list, so the callers act on nothing and
        // TargetIsPlaying returns false.
        if (!target.Alive()) return [];
        var tweens = children ? target.GetInChildren<Tween>(inactive: true) : target.Components.OfType<Tween>();
        // Copied into a list before any action runs, so an action that destroys nodes does not
        // disturb the loop over it.
        return [.. tweens.Where(tween => label.Length == 0 || tween.label == label)];
    }

    /// <summary>Plays the tweens with a label. With wake-up they read their start values at once, and not only after their delays.</summary>
    public static void TargetPlayLabel(Node? target, string label = "", bool children = false, bool wakeUp = false) =>
        Each(target, label, children, wakeUp, static tween => tween.Play());

    /// <summary>
    /// One playing tween among the matches is enough.
    /// </summary>
    public static bool TargetIsPlaying(Node? target, string label = "", bool children = false, bool onlyIfActive = false) =>
        GetTweenTarget(target, label, children).Exists(tween => tween.IsPlaying(onlyIfActive: onlyIfActive));

    /// <summary>
    /// GotoAndPlay reads missing start values itself, so the outcome is the same with wake-up or
    /// without.
    /// </summary>
    public static void TargetGotoAndPlayLabel(Node? target, float time, string label = "", bool children = false, bool wakeUp = false) =>
        Each(target, label, children, wakeUp, tween => tween.GotoAndPlay(time));

    /// <summary>
    /// A tween of style Once sent to its duration or beyond also finishes and raises onFinished,
    /// because ExecPlay does that before the pause.
    /// </summary>
    public static void TargetGotoAndPauseLabel(Node? target, float time, string label = "", bool children = false, bool wakeUp = false) =>
        Each(target, label, children, wakeUp, tween => tween.GotoAndPause(time));

    /// <summary>
    /// Their time and finished state stay as they are, unlike with a stop.
    /// </summary>
    public static void TargetPauseLabel(Node? target, string label = "", bool children = false) =>
        Each(target, label, children, false, static tween => tween.Pause());

    /// <summary>
    /// Stopped tweens count as finished but keep their current value and do not raise onFinished.
    /// </summary>
    public static void TargetStopLabel(Node? target, string label = "", bool children = false, string extraLabel = "")
    {
        Each(target, label, children, false, static tween => tween.Stop());
        // An empty extra label must not reach Each, where it would match, and stop, all tweens of
        // the target.
        if (extraLabel.Length > 0) Each(target, extraLabel, children, false, static tween => tween.Stop());
    }

    /// <summary>
    /// End skips tweens that are already finished, so a second call raises onFinished no more.
    /// </summary>
    public static void TargetEndLabel(Node? target, string label = "", bool children = false) =>
        Each(target, label, children, false, static tween => tween.End());

    /// <summary>Moves them on by so many seconds, whether they play or not.</summary>
    public static void TargetForwardLabel(Node? target, float seconds, string label = "", bool children = false) =>
        Each(target, label, children, false, tween => tween.ExecPlay(tween.timeDelta += seconds));

    public static void TargetCaptureFrom(Node? target, string label = "", bool children = false, bool force = false) =>
        Each(target, label, children, false, static tween => tween.ExecSetup());

    public static void TargetCaptureFrom(Tween tween, bool force) => tween.ExecSetup();

    /// <summary>Returns the active tweens of the whole scene with this label.</summary>
    public static List<Tween> GetTweenAll(string label) =>
        Program.Current is { } program ? [.. program.Tree.Root.GetInChildren<Tween>().Where(tween => tween.label == label)] : [];

    /// <summary>
    /// Labels are compared directly here: an empty one picks only tweens whose own label is empty,
    /// not all of them.
    /// </summary>
    public static void AllPlayLabel(string label) => GetTweenAll(label).ForEach(static tween => tween.Play());

    public static void AllStopLabel(string label) => GetTweenAll(label).ForEach(static tween => tween.Stop());

    public static void AllPauseLabel(string label) => GetTweenAll(label).ForEach(static tween => tween.Pause());

    public static void AllEndLabel(string label) => GetTweenAll(label).ForEach(static tween => tween.End());

    private static void Each(Node? target, string label, bool children, bool wakeUp, Action<Tween> action)
    {
        foreach (var tween in GetTweenTarget(target, label, children))
        {
            // Has an effect only on tweens that have not captured yet; ExecSetup leaves earlier
            // start values alone.
            if (wakeUp) tween.ExecSetup();
            action(tween);
        }
    }
}
