namespace Corvane3.Loop;

/// <summary>
/// Something that takes its time: a value on its way, a wait, a sequence of others. It plays by itself from the frame in
/// which it is made, dies with its target, and never jumps to its end when it is killed.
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

    /// <summary>What the tween belongs to. Its tweens can be killed by it, and end when it is destroyed.</summary>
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

    /// <summary>Called after every change.</summary>
    public Action? Updated { get; set; }

    /// <summary>Called at the end, never after a kill.</summary>
    public Action? Completed { get; set; }

    /// <summary>Called when it is stopped before its end.</summary>
    public Action? Killed { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>True until it has completed or was killed.</summary>
    public bool IsActive => !killed && (sequence?.IsActive ?? !completed);

    /// <summary>Answers true when the tween completes and false when it is killed.</summary>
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

    /// <summary>Stops where it stands.</summary>
    public void Kill()
    {
        if (killed || (completed && !IsStep)) return;
        killed = true;
        KillSteps(static _ => true);
        if (completed) return;
        Call(Killed);
        ended?.TrySetResult(false);
    }

    /// <summary>Stops it, or else those of its steps that are meant.</summary>
    internal void KillIf(Func<Tween, bool> isMeant)
    {
        if (isMeant(this)) Kill();
        else KillSteps(isMeant);
    }
}
