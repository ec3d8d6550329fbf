using System.Numerics;

namespace Corvane3.Loop;

public abstract partial class Tween
{
    /// <summary>Tweens a value of the target: <c>Tween.To(node, n => n.Alpha, (n, alpha) => n.Alpha = alpha, 1, 0.2)</c>.</summary>
    public static Tween To<TTarget, TValue>(
        TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue end, double seconds, Mix<TValue>? mix = null)
        where TTarget : class => new ValueTween<TTarget, TValue>(target, get, set, end, seconds, mix);

    /// <summary>Calls back with each interpolated value.</summary>
    public static Tween Between<TValue>(TValue start, TValue end, double seconds, Action<TValue> set, Mix<TValue>? mix = null) =>
        new ValueTween<Action<TValue>, TValue>(set, _ => start, static (set, value) => set(value), end, seconds, mix);

    /// <summary>Moves along straight lines from where the target is through every point.</summary>
    public static Tween Along<TTarget>(
        TTarget target, Func<TTarget, Vector3> get, Action<TTarget, Vector3> set, ReadOnlySpan<Vector3> points, double seconds)
        where TTarget : class => new PathTween<TTarget>(target, get, set, points, seconds);

    public static Tween Shake<TTarget>(
        TTarget target, Func<TTarget, Vector3> get, Action<TTarget, Vector3> set, Shake shake, double seconds)
        where TTarget : class => new ShakeTween<TTarget>(target, get, set, shake, seconds);

    /// <summary>A tween that only waits.</summary>
    public static Tween Wait(double seconds) => new WaitTween(seconds);

    /// <summary>Kills every tween of the target, including steps of sequences; the sequences continue.</summary>
    public static void KillTarget(object? target) => Frame.Loop.Tweens.KillTarget(target);
}
