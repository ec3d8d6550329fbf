namespace Corvane3.Server;

/// <summary>
/// How long players may think. Each has so many seconds a turn, and the clock runs only while the player is asked: from the moment their
/// client shows the prompt, or when it has been busy with what came before for too long in this turn. While the server itself stands still, as in a computer
/// that sleeps, no answer can come in, so that time is free. What the rules engine takes for an answer counts if the same player is asked again, or one who
/// chooses and takes back could keep it busy without end.
/// </summary>
internal sealed class TurnClock : IDisposable
{
    /// <summary>How long a client may take in one turn to show what has happened, all its prompts together. What is beyond is charged.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromMinutes(2);

    /// <summary>How often the time that has passed is charged.</summary>
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(1);

    /// <summary>A server that takes longer for a step has stood still.</summary>
    private static readonly TimeSpan LongestStep = 2 * Step;

    private readonly TimeProvider time;
    private readonly TimeSpan limit;
    private readonly ITimer alarm;
    private readonly TimeSpan[] left = new TimeSpan[2];
    private readonly TimeSpan[] grace = new TimeSpan[2];
    private int turn = -1;
    private long since;
    private bool isAsked;
    private bool isConfirmed;

    /// <param name="ring">Is called on any thread when it is time to <see cref="GoOn"/>.</param>
    public TurnClock(TimeProvider time, int seconds, Action ring)
    {
        this.time = time;
        limit = TimeSpan.FromSeconds(seconds);
        alarm = time.CreateTimer(_ => ring(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    /// <summary>The player who is out of time when the alarm rings.</summary>
    public int Asked { get; private set; }

    /// <summary>The whole seconds that the player has left in this turn.</summary>
    public int SecondsLeft => (int)Math.Ceiling(left[Asked].TotalSeconds);

    /// <summary>How long the player may take, counted from when time was last charged.</summary>
    private TimeSpan Allowance => isConfirmed ? left[Asked] : left[Asked] + grace[Asked];

    /// <summary>Returns <see cref="SecondsLeft"/>.</summary>
    public int Ask(int player, int turnNow)
    {
        if (player == Asked) Charge();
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
        return SecondsLeft;
    }

    /// <summary>Starts the clock, when the player's client shows the prompt.</summary>
    public void Confirm()
    {
        if (!isAsked || isConfirmed) return;
        Charge();
        isConfirmed = true;
        Run();
    }

    /// <summary>Charges the time that has passed. False if the player has none left.</summary>
    public bool GoOn()
    {
        if (!isAsked) return true; // an answer has come in while it rang
        Charge();
        if (Allowance == TimeSpan.Zero) return false;
        Run();
        return true;
    }

    public void Stop()
    {
        if (!isAsked) return;
        alarm.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        Charge();
        since = time.GetTimestamp();
        isAsked = false;
    }

    public void Dispose() => alarm.Dispose();

    private void Run()
    {
        since = time.GetTimestamp();
        alarm.Change(Allowance < Step ? Allowance : Step, Timeout.InfiniteTimeSpan);
    }

    private void Charge()
    {
        var past = time.GetElapsedTime(since);
        if (past > LongestStep) past = LongestStep;
        if (!isConfirmed)
        {
            var free = past < grace[Asked] ? past : grace[Asked];
            grace[Asked] -= free;
            past -= free;
        }
        left[Asked] = past < left[Asked] ? left[Asked] - past : TimeSpan.Zero;
    }
}
