namespace Auton.Game;

public sealed partial class GameClient
{
    private readonly TimeProvider clock;
    private readonly List<(DateTimeOffset Due, Action Work)> planned = [];
    private readonly ManualResetEventSlim woken = new();

    /// <summary>Schedules work for a later <see cref="Tick"/>.</summary>
    public void After(TimeSpan time, Action work) => planned.Add((clock.GetUtcNow() + time, work));

    /// <summary>Blocks until a packet has arrived or scheduled work is due.</summary>
    public void WaitForWork()
    {
        var left = planned.Count == 0 ? Timeout.InfiniteTimeSpan : planned.Min(plan => plan.Due) - clock.GetUtcNow();
        if (planned.Count == 0 || left > TimeSpan.Zero) woken.Wait(left);
        woken.Reset();
    }

    private void RunDue()
    {
        if (planned.Count == 0) return;
        var now = clock.GetUtcNow();
        var due = planned.FindAll(plan => plan.Due <= now);
        planned.RemoveAll(plan => plan.Due <= now);
        foreach (var (_, work) in due) work();
    }

    private void Wake() => woken.Set();
}
