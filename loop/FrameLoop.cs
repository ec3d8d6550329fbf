using System.Diagnostics;

namespace Corvane3.Loop;

/// <summary>The main loop: each frame runs the hooks of every phase in order, including queued continuations. Only <see cref="Post"/> is thread-safe.</summary>
public sealed partial class FrameLoop : IDisposable
{
    /// <summary>More than a busy machine needs.</summary>
    private static readonly TimeSpan AwaitTimeout = TimeSpan.FromMinutes(5);

    private readonly FrameStep[][] steps = [.. Enum.GetValues<FramePhase>().Select(_ => Array.Empty<FrameStep>())];
    private readonly FrameContext context = new();
    private readonly FrameWaits waits;
    private readonly CancellationTokenSource ending = new();

    private LoopScope? handScope;
    private bool isInFrame;

    public FrameLoop() => waits = new FrameWaits(this);

    /// <summary>Creates a loop for tests, current until disposed. It is stepped manually and has a seeded random generator.</summary>
    public static FrameLoop CreateManual(int seed = 1)
    {
        var loop = new FrameLoop { Random = new Random(seed) };
        loop.handScope = loop.Enter();
        return loop;
    }

    public FrameClock Clock { get; } = new();

    public Tweens Tweens { get; } = new();

    /// <summary>The random generator for cosmetic effects. Tests use a seeded one.</summary>
    public Random Random { get; set; } = new();

    /// <summary>False once the program is quitting; pending waits are canceled in the next frame.</summary>
    public bool IsRunning => !ending.IsCancellationRequested;

    /// <summary>Canceled when the program quits; meant for background work.</summary>
    public CancellationToken Ending => ending.Token;

    public bool IsMainThread => SynchronizationContext.Current == context;

    /// <summary>Registers a hook at the end of a phase. Dispose the result to remove it.</summary>
    public IDisposable On(FramePhase phase, Action work)
    {
        var step = new FrameStep(this, phase, work);
        steps[(int)phase] = [.. steps[(int)phase], step];
        return step;
    }

    /// <summary>Queues work for the next frame. Thread-safe.</summary>
    public void Post(Action work) => context.Post(static work => ((Action)work!)(), work);

    public void Stop() => ending.Cancel();

    /// <summary>Runs one frame that lasts the given real seconds.</summary>
    public void Step(double seconds = 1 / 60.0) => Step(seconds, seconds);

    /// <summary>Runs a frame that counts for less than the wall-clock time since the last one.</summary>
    internal void Step(double seconds, double wallSeconds)
    {
        if (isInFrame) throw new InvalidOperationException("A frame can't run inside another one.");
        using var here = Enter();
        isInFrame = true;
        try
        {
            Clock.Turn(seconds, wallSeconds);
            context.BeginFrame();
            for (var phase = FramePhase.Input; phase <= FramePhase.Destruction; phase++) Run(phase);
        }
        finally
        {
            isInFrame = false;
        }
    }

    /// <summary>Runs frames of the given length until so many seconds have passed.</summary>
    public void Advance(double seconds, double frame = 1 / 60.0)
    {
        var end = Clock.RealTime + seconds;
        while (Clock.RealTime < end - FrameClock.Tolerance) Step(Math.Min(frame, end - Clock.RealTime));
    }

    /// <summary>
    /// Steps frames until the task completes, then returns its result or throws. For tests: it yields briefly to other threads after each
    /// frame, and gives up after some minutes.
    /// </summary>
    internal T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    /// <inheritdoc cref="Await{T}"/>
    internal void Await(Task task)
    {
        var watch = Stopwatch.StartNew();
        while (!task.IsCompleted)
        {
            if (watch.Elapsed > AwaitTimeout) throw new TimeoutException($"The task did not complete in {AwaitTimeout.TotalMinutes} minutes.");
            Step();
            if (!task.IsCompleted) Thread.Sleep(1);
        }
        task.GetAwaiter().GetResult();
    }

    /// <summary>Makes the calling code run on this loop, as if inside a frame, until the result is disposed.</summary>
    public LoopScope Enter() => new(this, context);

    /// <summary>Kills all tweens and cancels all pending waits.</summary>
    public void Dispose()
    {
        Stop();
        using (Enter())
        {
            Tweens.KillAll();
            waits.CancelAll();
            context.BeginFrame();
            context.RunDue();
        }
        handScope?.Dispose();
        handScope = null;
    }

    internal void Remove(FramePhase phase, FrameStep step) =>
        steps[(int)phase] = [.. steps[(int)phase].Where(other => other != step)];

    private void Run(FramePhase phase)
    {
        foreach (var step in steps[(int)phase]) step.Run();
        if (phase == FramePhase.Tweens) Tweens.Step();
        if (phase != FramePhase.Continuations) return;
        waits.Check();
        context.RunDue();
    }
}
