namespace Corvane3.Loop;

/// <summary>Fluent setters for tweens: <c>node.FadeTo(1, 0.2).Eased(Ease.OutCubic).Delayed(0.1)</c>.</summary>
public static class TweenSettings
{
    public static T Eased<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }

    public static T Delayed<T>(this T tween, double seconds) where T : Tween
    {
        tween.Delay = seconds;
        return tween;
    }

    /// <summary>Plays it several times, or <see cref="Tween.Forever"/>.</summary>
    public static T Repeated<T>(this T tween, int rounds, bool yoyo = false) where T : Tween
    {
        tween.Rounds = rounds;
        tween.Yoyo = yoyo;
        return tween;
    }

    public static T OnRealTime<T>(this T tween) where T : Tween
    {
        tween.Clock = TimeKind.Real;
        return tween;
    }

    /// <summary>Sets the tween's <see cref="Tween.Target"/>.</summary>
    public static T For<T>(this T tween, object? target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    public static T OnStart<T>(this T tween, Action listener) where T : Tween
    {
        tween.Started += listener;
        return tween;
    }

    public static T OnComplete<T>(this T tween, Action listener) where T : Tween
    {
        tween.Completed += listener;
        return tween;
    }

    public static T OnKill<T>(this T tween, Action listener) where T : Tween
    {
        tween.Killed += listener;
        return tween;
    }
}
