using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>
/// Plays a timeline on its node. Its time may be set at any moment: what lies between is skipped, what stands at the new
/// time happens. Switching the node off ends the playing, and switching it on begins afresh.
/// </summary>
public sealed partial class Director : Component
{
    private TimelineRun? run;
    private Timeline? timeline;
    private double time;
    private bool hasJumped;

    public Timeline? Timeline
    {
        get => timeline;
        set
        {
            if (timeline == value) return;
            Stop();
            timeline = value;
        }
    }

    public bool PlaysOnActivation { get; set; } = true;

    /// <summary>Where it begins, in seconds.</summary>
    public double StartTime { get; set; }

    public DirectorEnd AtEnd { get; set; }

    public TimeKind Clock { get; set; }

    public double Speed { get; set; } = 1;

    [NotCopied]
    public bool IsPaused { get; set; }

    /// <summary>The time in seconds of the timeline.</summary>
    [NotCopied]
    public double Time
    {
        get => time;
        set
        {
            time = Math.Max(0, value);
            hasJumped = true;
        }
    }

    /// <summary>True while the timeline plays, also if it is paused or holds its end.</summary>
    public bool IsPlaying => run is not null;

    /// <summary>An event clip raises its name.</summary>
    public Signal<string> Happened { get; } = new();

    /// <summary>The timeline was played to its end, or stopped.</summary>
    public Signal<Director> Ended { get; } = new();

    internal AnimatedProperties Moved { get; } = new();

    /// <summary>Plays on from its time. Nothing happens while the node is off, or without a timeline.</summary>
    public void Play()
    {
        IsPaused = false;
        if (!IsActive || timeline is null || IsPlaying) return;
        if (time >= timeline.Length) time = StartTime;
        run = new TimelineRun(this, timeline);
        hasJumped = true;
    }

    public void Play(double from)
    {
        Time = from;
        Play();
    }

    /// <summary>Ends the playing. What it moved stays where it is.</summary>
    public void Stop()
    {
        if (run is not { } ending) return;
        run = null;
        time = StartTime;
        ending.End();
        Ended.Raise(this);
    }

    /// <summary>Lets repeats of this name go on at their end, or all of them, for as long as it plays.</summary>
    public void Release(string? name = null) => run?.Release(name);

    protected override void OnEnabled()
    {
        time = StartTime;
        if (PlaysOnActivation) Play();
    }

    protected override void OnFrame()
    {
        if (run is not { } playing || IsPaused) return;
        if (hasJumped) Look(playing);
        else Advance(playing, Node.Tree!.Loop.Clock.DeltaOn(Clock) * Speed);
    }

    /// <summary>Shows a timeline that has just started or jumped, so that this is seen in the same frame.</summary>
    protected override void OnLateFrame()
    {
        if (hasJumped && run is { } playing) Look(playing);
    }

    protected override void OnDisabled()
    {
        Stop();
        Moved.Restore();
    }

    /// <summary>Is where its time says, without having come there.</summary>
    private void Look(TimelineRun playing)
    {
        playing.Prepare();
        hasJumped = false;
        if (run == playing) playing.Jump(time);
    }

    private void Advance(TimelineRun playing, double seconds)
    {
        var goal = time + seconds;
        while (NextTurn(playing, goal) is var (start, end))
        {
            if (!Resume(playing, Math.BitDecrement(end))) return; // what begins at the end comes later
            goal = start + (goal - end) % (end - start);
            time = start;
            Look(playing);
            if (run != playing || hasJumped) return;
        }
        if (!Resume(playing, Math.Min(goal, playing.Length)) || time < playing.Length || AtEnd == DirectorEnd.Hold) return;
        Stop();
    }

    /// <summary>False when something on the way took the director elsewhere.</summary>
    private bool Resume(TimelineRun playing, double to)
    {
        var from = time;
        time = to;
        playing.Prepare();
        if (run != playing || hasJumped) return false; // a jump is seen later in the frame
        playing.Resume(from, to);
        return run == playing && !hasJumped;
    }

    private (double Start, double End)? NextTurn(TimelineRun playing, double goal)
    {
        if (playing.RepeatBetween(time, goal) is { } repeat) return (repeat.Start, repeat.End);
        return AtEnd == DirectorEnd.Loop && playing.Length > 0 && goal >= playing.Length ? (0, playing.Length) : null;
    }
}
