namespace Corvane3.Loop;

/// <summary>Static access to the current frame loop: <c>await Frame.Next()</c>.</summary>
public static class Frame
{
    private static readonly AsyncLocal<FrameLoop?> Entered = new();

    /// <summary>The default loop, used by code that has not entered another.</summary>
    public static FrameLoop? Main { get; set; }

    public static FrameLoop Loop => Entered.Value ?? Main ?? throw new InvalidOperationException(
        "No frame loop here. The program sets Frame.Main; a test enters a loop of its own: using var loop = FrameLoop.CreateManual();");

    public static FrameClock Clock => Loop.Clock;

    public static Random Random => Loop.Random;

    /// <summary>Canceled when the program quits. Never canceled outside of a loop.</summary>
    public static CancellationToken Ending => (Entered.Value ?? Main)?.Ending ?? CancellationToken.None;

    /// <inheritdoc cref="FrameLoop.Next"/>
    public static Task Next(CancellationToken token = default, ILifetime? owner = null) => Loop.Next(token, owner);

    /// <inheritdoc cref="FrameLoop.Delay(double, CancellationToken, ILifetime)"/>
    public static Task Delay(double seconds, CancellationToken token = default, ILifetime? owner = null) =>
        Loop.Delay(seconds, token, owner);

    /// <inheritdoc cref="FrameLoop.DelayReal"/>
    public static Task DelayReal(double seconds, CancellationToken token = default, ILifetime? owner = null) =>
        Loop.DelayReal(seconds, token, owner);

    /// <inheritdoc cref="FrameLoop.Until"/>
    public static Task Until(Func<bool> condition, CancellationToken token = default, ILifetime? owner = null) =>
        Loop.Until(condition, token, owner);

    /// <inheritdoc cref="FrameLoop.While"/>
    public static Task While(Func<bool> condition, CancellationToken token = default, ILifetime? owner = null) =>
        Loop.While(condition, token, owner);

    /// <summary>Starts all waits, returns the index of the first to finish, and cancels the others.</summary>
    public static async Task<int> First(params Func<CancellationToken, Task>[] waits)
    {
        using var others = new CancellationTokenSource();
        var tasks = Array.ConvertAll(waits, wait => wait(others.Token));
        var first = await Task.WhenAny(tasks);
        others.Cancel();
        await first;
        return Array.IndexOf(tasks, first);
    }

    /// <inheritdoc cref="FrameLoop.ToMain"/>
    public static MainSwitch ToMain() => Loop.ToMain();

    internal static bool Reaches(FrameLoop loop) => (Entered.Value ?? Main) == loop;

    internal static FrameLoop? Swap(FrameLoop? loop)
    {
        var before = Entered.Value;
        Entered.Value = loop;
        return before;
    }
}
