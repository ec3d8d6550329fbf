namespace Corvane3.Loop;

public abstract partial class Tween
{
    /// <summary>Reads the values from which it starts.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows how things are at a share of a round, which may lie before or behind what was shown last.</summary>
    protected abstract void Show(int round, double share);

    private protected virtual void KillSteps(Func<Tween, bool> areMeant) { }

    private protected bool IsBackwards(int round) => Yoyo && round % 2 == 1;

    /// <summary>False while it goes back to where it has been: that is no new start or end.</summary>
    private protected bool Tells { get; private set; } = true;

    /// <summary>Makes it a step of a sequence, which moves it from now on.</summary>
    internal void BecomeStepOf(Sequence owner) => sequence = owner;

    /// <summary>Plays on by one frame. The time before it was made or resumed doesn't count.</summary>
    internal void Advance()
    {
        if (IsOrphan) Kill();
        else if (!IsPaused) MoveTo(resumedIn == loop.Clock.Frame ? time : time + loop.Clock.DeltaOn(Clock));
    }

    /// <summary>Moves to a time since the start; a time before it undoes everything.</summary>
    internal void MoveTo(double seconds, bool tells = true)
    {
        if (killed) return;
        if (IsOrphan)
        {
            Kill();
            return;
        }
        try
        {
            Tells = tells;
            time = seconds;
            if (seconds >= Delay - FrameClock.Tolerance) ShowTime(seconds - Delay);
            else if (started) Rewind();
        }
        catch (Exception failure)
        {
            Log.Error($"A tween of {Target ?? "nobody"} failed", failure);
            Kill();
        }
    }

    private void ShowTime(double seconds)
    {
        if (!started) Start();
        var isAtEnd = seconds >= Length - Delay - FrameClock.Tolerance;
        if (killed || (isAtEnd && completed)) return;
        if (isAtEnd)
        {
            ShowRound(Math.Max(Rounds, 1) - 1, 1);
        }
        else
        {
            var rounds = Math.Max(seconds, 0) / Duration;
            ShowRound((int)rounds, rounds - Math.Floor(rounds));
        }
        Call(Updated);
        if (killed) return;
        completed = isAtEnd;
        if (isAtEnd) Complete();
    }

    private void ShowRound(int round, double share) =>
        Show(round, Easing.At(Ease, IsBackwards(round) ? 1 - share : share));

    private void Start()
    {
        started = true;
        if (!startKnown) Begin();
        startKnown = true;
        if (Tells) Call(Started);
    }

    private void Complete()
    {
        if (Tells) Call(Completed);
        ended?.TrySetResult(true);
    }

    private void Rewind()
    {
        ShowRound(0, 0);
        started = false;
        completed = false;
    }

    private void Call(Action? listener)
    {
        try
        {
            listener?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Error($"A listener to a tween of {Target ?? "nobody"} failed", failure);
        }
    }
}
