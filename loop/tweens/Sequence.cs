namespace Corvane3.Loop;

/// <summary>
/// Plays tweens in order, in parallel, or at given times. Add steps before it starts or while it is paused; a step added too late is
/// killed. A step whose target is destroyed is skipped, but still takes its time.
/// </summary>
public sealed class Sequence : Tween
{
    private const double BeforeStart = -1;

    private readonly List<SequenceStep> steps = [];
    private double lastStart;
    private double position = BeforeStart;
    private int shownRound;

    public Sequence() => Ease = Ease.Linear;

    /// <summary>Starts when everything before it has ended.</summary>
    public Sequence Append(Tween step)
    {
        lastStart = Duration;
        return Insert(lastStart, step);
    }

    public Sequence Append(Action action) => Append(Moment(action));

    /// <summary>Appends a delay.</summary>
    public Sequence AppendPause(double seconds) => Append(Wait(seconds));

    /// <summary>Starts together with the step that was appended or joined last.</summary>
    public Sequence Join(Tween step) => Insert(lastStart, step);

    /// <summary>Starts at a time since the start of the sequence.</summary>
    public Sequence Insert(double start, Tween step)
    {
        if (double.IsInfinity(step.Length)) throw new ArgumentException("A step of a sequence has to end.", nameof(step));
        if (!IsActive)
        {
            step.Kill();
            return this;
        }
        step.BecomeStepOf(this);
        var place = steps.FindLastIndex(other => other.Start <= start) + 1;
        steps.Insert(place, new SequenceStep(start, step));
        Duration = Math.Max(Duration, start + step.Length);
        return this;
    }

    public Sequence Insert(double start, Action action) => Insert(start, Moment(action));

    protected override void Show(int round, double share)
    {
        for (; shownRound < round; shownRound++) FinishRound();
        if (shownRound > round) GoBackTo(round);
        GoTo(Math.Clamp(share, 0, 1) * Duration, Tells);
    }

    private protected override void KillSteps(Func<Tween, bool> areMeant)
    {
        for (var i = 0; i < steps.Count; i++) steps[i].Tween.KillIf(areMeant);
    }

    private static Tween Moment(Action action) => Wait(0).OnComplete(action);

    private void FinishRound()
    {
        GoTo(IsBackwards(shownRound) ? 0 : Duration, Tells);
        if (!Yoyo) GoTo(BeforeStart, false);
    }

    /// <summary>Goes back to an earlier round, which looks like the first one, or like the way back from it.</summary>
    private void GoBackTo(int round)
    {
        shownRound = round;
        GoTo(BeforeStart, false);
        if (IsBackwards(round)) GoTo(Duration, false);
    }

    private void GoTo(double end, bool tells)
    {
        if (end < position) GoBack(end);
        while (position < end && IsActive)
        {
            position = NextStop(end);
            for (var i = 0; i < steps.Count && steps[i].Start <= position + FrameClock.Tolerance; i++)
                steps[i].Tween.MoveTo(position - steps[i].Start, tells);
        }
    }

    private void GoBack(double end)
    {
        position = end;
        for (var i = steps.Count - 1; i >= 0; i--) steps[i].Tween.MoveTo(end - steps[i].Start, false);
    }

    /// <summary>The next start or end of a step. Stopping at each keeps callbacks in order during a long frame.</summary>
    private double NextStop(double end)
    {
        var next = end;
        foreach (var step in steps)
        {
            if (step.Start > position + FrameClock.Tolerance) next = Math.Min(next, step.Start);
            else if (step.End > position + FrameClock.Tolerance) next = Math.Min(next, step.End);
        }
        return next;
    }
}
