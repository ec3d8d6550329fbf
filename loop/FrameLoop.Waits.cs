namespace Corvane3.Loop;

public sealed partial class FrameLoop
{
    /// <summary>Continues in the next frame, when this frame's layout is done.</summary>
    public Task Next(CancellationToken token = default, ILifetime? owner = null) => waits.Add(null, owner, token);

    /// <summary>Waits on the scaled clock, which may be paused.</summary>
    public Task Delay(double seconds, CancellationToken token = default, ILifetime? owner = null) =>
        Delay(seconds, TimeKind.Scaled, token, owner);

    /// <summary>Waits on the real-time clock.</summary>
    public Task DelayReal(double seconds, CancellationToken token = default, ILifetime? owner = null) =>
        Delay(seconds, TimeKind.Real, token, owner);

    /// <summary>Checks now and then once a frame, until the condition is true.</summary>
    public Task Until(Func<bool> condition, CancellationToken token = default, ILifetime? owner = null) =>
        condition() ? Task.CompletedTask : waits.Add(condition, owner, token);

    /// <summary>Checks now and then once a frame, until the condition is false.</summary>
    public Task While(Func<bool> condition, CancellationToken token = default, ILifetime? owner = null) =>
        Until(() => !condition(), token, owner);

    /// <summary>The rest of the calling method runs on the main thread.</summary>
    public MainSwitch ToMain() => new(this);

    private Task Delay(double seconds, TimeKind kind, CancellationToken token, ILifetime? owner)
    {
        var end = Clock.TimeOn(kind) + seconds - FrameClock.Tolerance;
        return waits.Add(() => Clock.TimeOn(kind) >= end, owner, token);
    }
}
