namespace Corvane3.Loop;

public abstract partial class Tween
{
    /// <summary>Captures the start values.</summary>
    protected virtual void Begin() { }

    /// <summary>Applies the state at a fraction of a round. Time may move in either direction.</summary>
    protected abstract void Show(int round, double share);

    private protected virtual void KillSteps(Func<Tween, bool> areMeant) { }

    private protected bool IsBackwards(int round) => Yoyo && round % 2 == 1;

    /// <summary>Whether callbacks fire. False while rewinding.</summary>
    private protected bool Tells { get; private set; } = true;

    /// <summary>Hands the tween over to a sequence, which drives it from now on.</summary>
    internal void BecomeStepOf(Sequence owner) => sequence = owner;

    /// <summary>Advances by one frame, excluding the time before it was created or resumed.</summary>
    internal void Advance()
    {
        if (IsOrphan) Kill();
        else if (!IsPaused) MoveTo(resumedIn == loop.Clock.Frame ? time : time + loop.Clock.DeltaOn(Clock));
    }

    /// <summary>Seeks to a time since the start; a negative time restores the initial state.</summary>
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
