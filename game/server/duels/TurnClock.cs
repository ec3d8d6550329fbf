namespace Corvane3.Server;

/// <summary>
/// How long players may think. Each has so many seconds a turn, and the clock runs only while the player is asked: from the moment their
/// client shows the prompt, or when it has been busy with what came before for too long in this turn.
/// </summary>
internal sealed class TurnClock : IDisposable
{
    /// <summary>How long a client may take in one turn to show what has happened, all its prompts together. What is beyond is charged.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromMinutes(2);

    /// <summary>Timers ring a little early at times.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMilliseconds(100);

    private readonly TimeProvider time;
    private readonly TimeSpan limit;
    private readonly ITimer alarm;
    private readonly TimeSpan[] left = new TimeSpan[2];
    private readonly TimeSpan[] grace = new TimeSpan[2];
    private int turn = -1;
    private long since;
    private bool isAsked;
    private bool isConfirmed;

    public TurnClock(TimeProvider time, int seconds, Action expired)
    {
        this.time = time;
        limit = TimeSpan.FromSeconds(seconds);
        alarm = time.CreateTimer(_ => expired(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Whether the alarm still counts: an answer may have come in while it rang.</summary>
    public bool IsUp => isAsked && time.GetElapsedTime(since) >= Allowance - Tolerance;

    /// <summary>The player who is out of time when the alarm rings.</summary>
    public int Asked { get; private set; }

    /// <summary>How long the player may take from now on, or from the last reckoning.</summary>
    private TimeSpan Allowance => isConfirmed ? left[Asked] : left[Asked] + grace[Asked];

    /// <summary>Returns the whole seconds that the player has left.</summary>
    public int Ask(int player, int turnNow)
    {
        if (turn != turnNow)
        {
            left.AsSpan().Fill(limit);
            grace.AsSpan().Fill(Grace);
        }
        turn = turnNow;
        Asked = player;
        isAsked = true;
        isConfirmed = false;
        Run();
        return (int)Math.Ceiling(left[player].TotalSeconds);
    }

    /// <summary>Starts the clock, when the player's client shows the prompt.</summary>
    public void Confirm()
    {
        if (!isAsked || isConfirmed) return;
        Charge();
        isConfirmed = true;
        Run();
    }

    public void Stop()
    {
        if (!isAsked) return;
        alarm.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        Charge();
        isAsked = false;
    }

    public void Dispose() => alarm.Dispose();

    private void Run()
    {
        since = time.GetTimestamp();
        alarm.Change(Allowance, Timeout.InfiniteTimeSpan);
    }

    private void Charge()
    {
        var past = time.GetElapsedTime(since);
        if (!isConfirmed)
        {
            var free = past < grace[Asked] ? past : grace[Asked];
            grace[Asked] -= free;
            past -= free;
        }
        left[Asked] = past < left[Asked] ? left[Asked] - past : TimeSpan.Zero;
    }
}
