namespace Corvane3.Loop;

/// <summary>
/// An animation over time: a changing value, a delay, or a sequence. It starts automatically, is killed when its target is destroyed, and
/// never jumps to its end when killed.
/// </summary>
public abstract partial class Tween
{
    public const int Forever = -1;

    private readonly FrameLoop loop = Frame.Loop;
    private readonly ILifetime? subject;
    private ILifetime? targetLife;
    private Sequence? sequence;
    private TaskCompletionSource<bool>? ended;
    private long resumedIn;
    private double time;
    private bool startKnown;
    private bool started;
    private bool completed;
    private bool killed;

    /// <param name="subject">What the tween changes. It is the target too, until another one is set.</param>
    protected Tween(object? subject = null)
    {
        Target = subject;
        this.subject = subject as ILifetime;
        resumedIn = loop.Clock.Frame;
        loop.Tweens.Add(this);
    }

    /// <summary>The owner: destroying it, or passing it to <see cref="KillTarget"/>, kills the tween.</summary>
    public object? Target
    {
        get;
        set
        {
            field = value;
            targetLife = value as ILifetime;
        }
    }

    /// <summary>The seconds of one round, without the delay.</summary>
    public double Duration { get; protected set; }

    /// <summary>The seconds from start to end: the delay and every round.</summary>
    public double Length => Delay + (Duration == 0 ? 0 : Rounds == Forever ? double.PositiveInfinity : Duration * Rounds);

    public double Delay { get; set; }

    public int Rounds { get; set; } = 1;

    /// <summary>Every second round runs backwards.</summary>
    public bool Yoyo { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    /// <summary>The clock it runs on. A step of a sequence runs on the sequence's.</summary>
    public TimeKind Clock { get; set; }

    /// <summary>Called after the delay, when the start value has been read.</summary>
    public Action? Started { get; set; }

    /// <summary>Called at the end, never after a kill.</summary>
    public Action? Completed { get; set; }

    /// <summary>Called when it is stopped before its end.</summary>
    public Action? Killed { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>True until it has completed or was killed.</summary>
    public bool IsActive => !killed && (sequence?.IsActive ?? !completed);

    /// <summary>Completes with true when the tween finishes, and with false when it is killed.</summary>
    public Task<bool> Ended
    {
        get
        {
            if (completed || killed) return Task.FromResult(completed);
            return (ended ??= new()).Task;
        }
    }

    private bool IsOrphan => targetLife is { IsAlive: false } || subject is { IsAlive: false };

    internal bool IsStep => sequence is not null;

    public void Pause() => IsPaused = true;

    public void Play()
    {
        if (!IsPaused) return;
        IsPaused = false;
        resumedIn = loop.Clock.Frame;
    }

    /// <summary>Stops at the current value without completing.</summary>
    public void Kill()
    {
        if (killed || (completed && !IsStep)) return;
        killed = true;
        KillSteps(static _ => true);
        if (completed) return;
        Call(Killed);
        ended?.TrySetResult(false);
    }

    /// <summary>Kills this tween if it matches, or else its matching steps.</summary>
    internal void KillIf(Func<Tween, bool> isMeant)
    {
        if (isMeant(this)) Kill();
        else KillSteps(isMeant);
    }
}
