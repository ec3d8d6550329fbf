namespace Corvane3.Server;

/// <summary>
/// How long players may think. Each has so many seconds a turn, and the clock runs only while the player is asked: from the moment their
/// client shows the prompt, or after a while without that word.
/// </summary>
internal sealed class TurnClock : IDisposable
{
    /// <summary>How long a client may take to show what has happened before it shows the prompt.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(60);

    /// <summary>Timers ring a little early at times.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMilliseconds(100);

    private readonly TimeProvider time;
    private readonly TimeSpan limit;
    private readonly ITimer alarm;
    private readonly TimeSpan[] left = new TimeSpan[2];
    private int turn = -1;
    private long? since;
    private long? alarmAt;

    public TurnClock(TimeProvider time, int seconds, Action expired)
    {
        this.time = time;
        limit = TimeSpan.FromSeconds(seconds);
        alarm = time.CreateTimer(_ => expired(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Whether the alarm still counts: an answer may have come in while it rang.</summary>
    public bool IsUp => alarmAt is { } end && time.GetElapsedTime(end) >= -Tolerance;

    /// <summary>The player who is out of time when the alarm rings.</summary>
    public int Asked { get; private set; }

    /// <summary>Returns the whole seconds that the player has left.</summary>
    public int Ask(int player, int turnNow)
    {
        if (turn != turnNow) left.AsSpan().Fill(limit);
        (turn, Asked, since) = (turnNow, player, null);
        Set(left[player] + Grace);
        return (int)Math.Ceiling(left[player].TotalSeconds);
    }

    /// <summary>Starts the clock, when the player's client shows the prompt.</summary>
    public void Confirm()
    {
        if (limit == TimeSpan.Zero || since is not null) return;
        since = time.GetTimestamp();
        Set(left[Asked]);
    }

    public void Stop()
    {
        if (limit == TimeSpan.Zero) return;
        alarm.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        if (since is { } start) left[Asked] -= time.GetElapsedTime(start);
        if (left[Asked] < TimeSpan.Zero) left[Asked] = TimeSpan.Zero;
        (since, alarmAt) = (null, null);
    }

    public void Dispose() => alarm.Dispose();

    private void Set(TimeSpan after)
    {
        alarmAt = time.GetTimestamp() + (long)(after.TotalSeconds * time.TimestampFrequency);
        alarm.Change(after, Timeout.InfiniteTimeSpan);
    }
}
