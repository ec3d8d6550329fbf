namespace Corvane3.Tests;

/// <summary>Time that passes only when a test lets it.</summary>
internal sealed class ManualClock : TimeProvider
{
    private readonly List<Alarm> alarms = [];
    private TimeSpan now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => now.Ticks;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch + now;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        return alarm;
    }

    /// <summary>Rings whatever is due on the way, in order.</summary>
    public void Advance(TimeSpan time)
    {
        var end = now + time;
        while (Next(end) is { } alarm)
        {
            now = alarm.Due!.Value;
            alarm.Ring();
        }
        now = end;
    }

    private Alarm? Next(TimeSpan end)
    {
        lock (alarms) return alarms.Where(alarm => alarm.Due <= end).MinBy(alarm => alarm.Due);
    }

    private sealed class Alarm(ManualClock clock, Action ring) : ITimer
    {
        public TimeSpan? Due { get; private set; }

        /// <summary>Rings once; nobody here needs more.</summary>
        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            Due = dueTime == Timeout.InfiniteTimeSpan ? null : clock.now + dueTime;
            lock (clock.alarms)
                if (!clock.alarms.Contains(this)) clock.alarms.Add(this);
            return true;
        }

        public void Ring()
        {
            Due = null;
            ring();
        }

        public void Dispose()
        {
            Due = null;
            lock (clock.alarms) clock.alarms.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
