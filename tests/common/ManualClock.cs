namespace Corvane3.Tests;

/// <summary>Time that passes only when a test lets it. Servers may set and stop their timers meanwhile, on any thread.</summary>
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
        while (TakeNext(end) is { } alarm) alarm.Ring();
        now = end;
    }

    /// <summary>Lets time pass in which nothing runs, as in a computer that sleeps. What was due meanwhile rings late, and once.</summary>
    public void Sleep(TimeSpan time)
    {
        now += time;
        Advance(TimeSpan.Zero);
    }

    /// <summary>Goes on to the next alarm.</summary>
    private Alarm? TakeNext(TimeSpan end)
    {
        lock (alarms)
        {
            if (alarms.Where(alarm => alarm.Due <= end).MinBy(alarm => alarm.Due) is not { Due: { } due } next) return null;
            if (due > now) now = due;
            next.Due = next.Period > TimeSpan.Zero ? now + next.Period : null;
            return next;
        }
    }

    private sealed class Alarm(ManualClock clock, Action ring) : ITimer
    {
        public TimeSpan? Due { get; set; }

        public TimeSpan Period { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock.alarms)
            {
                (Due, Period) = (dueTime == Timeout.InfiniteTimeSpan ? null : clock.now + dueTime, period);
                if (!clock.alarms.Contains(this)) clock.alarms.Add(this);
            }
            return true;
        }

        public void Ring() => ring();

        public void Dispose()
        {
            lock (clock.alarms) clock.alarms.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
