namespace Corvane3.Loop;

/// <summary>The active tweens of a loop, updated once a frame in creation order.</summary>
public sealed class Tweens
{
    private readonly List<Tween> playing = [];

    public int Count => playing.Count;

    /// <summary>Stops every tween of the target.</summary>
    public void KillTarget(object? target)
    {
        if (target is not null) Kill(tween => ReferenceEquals(tween.Target, target));
    }

    internal void KillAll() => Kill(static _ => true);

    internal void Add(Tween tween) => playing.Add(tween);

    internal void Step()
    {
        var kept = 0;
        var count = playing.Count; // callbacks may append new tweens
        for (var i = 0; i < count; i++)
        {
            var tween = playing[i];
            if (tween.IsStep || !tween.IsActive) continue;
            tween.Advance();
            if (tween.IsActive) playing[kept++] = tween;
        }
        playing.RemoveRange(kept, count - kept);
    }

    private void Kill(Func<Tween, bool> isMeant)
    {
        var count = playing.Count; // spare the tweens that kill callbacks start
        for (var i = 0; i < count; i++) playing[i].KillIf(isMeant);
    }
}
