namespace Corvane3.Loop;

/// <summary>
/// Runs the frames of one main thread: the hooks of every phase in order, then the work that waited for its turn.
/// Everything here belongs to the main thread, except for <see cref="Post"/>.
/// </summary>
public sealed partial class FrameLoop : IDisposable
{
    private readonly FrameStep[][] steps = [.. Enum.GetValues<FramePhase>().Select(_ => Array.Empty<FrameStep>())];
    private readonly FrameContext context = new();
    private readonly FrameWaits waits;
    private readonly CancellationTokenSource ending = new();

    private LoopScope? handScope;
    private bool isInFrame;

    public FrameLoop() => waits = new FrameWaits(this);

    /// <summary>A loop for the calling code until it is disposed. Its frames run only when told, its chance is seeded.</summary>
    public static FrameLoop CreateManual(int seed = 1)
    {
        var loop = new FrameLoop { Random = new Random(seed) };
        loop.handScope = loop.Enter();
        return loop;
    }

    public FrameClock Clock { get; } = new();

    public Tweens Tweens { get; } = new();

    /// <summary>Chance for everything that is only seen or heard. Tests put a seeded one here.</summary>
    public Random Random { get; set; } = new();

    /// <summary>False once the program is to end; whoever still waits is cancelled in the next frame.</summary>
    public bool IsRunning => !ending.IsCancellationRequested;

    /// <summary>Cancelled when the program is to end, for work that other threads do.</summary>
    public CancellationToken Ending => ending.Token;

    public bool IsMainThread => SynchronizationContext.Current == context;

    /// <summary>Adds a step to every frame, behind the phase's earlier ones, until the result is disposed.</summary>
    public IDisposable On(FramePhase phase, Action work)
    {
        var step = new FrameStep(this, phase, work);
        steps[(int)phase] = [.. steps[(int)phase], step];
        return step;
    }

    /// <summary>Any thread may queue work for the next frame's continuations.</summary>
    public void Post(Action work) => context.Post(static work => ((Action)work!)(), work);

    public void Stop() => ending.Cancel();

    /// <summary>Runs one frame that lasts the given real seconds.</summary>
    public void Step(double seconds = 1 / 60.0)
    {
        if (isInFrame) throw new InvalidOperationException("A frame can't run inside another one.");
        using var here = Enter();
        isInFrame = true;
        try
        {
            Clock.Turn(seconds);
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
    /// Runs frames until the task has ended, and answers with its result or its failure. Made for tests of work that
    /// other threads share in: it leaves them a moment after every frame.
    /// </summary>
    public T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    /// <inheritdoc cref="Await{T}"/>
    public void Await(Task task)
    {
        while (!task.IsCompleted)
        {
            Step();
            if (!task.IsCompleted) Thread.Sleep(1);
        }
        task.GetAwaiter().GetResult();
    }

    /// <summary>Makes the calling code run on this loop, as if inside a frame, until the result is disposed.</summary>
    public LoopScope Enter() => new(this, context);

    /// <summary>Kills what still plays and cancels whoever still waits.</summary>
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
