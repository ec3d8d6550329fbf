namespace Corvane3.Loop;

/// <summary>The time of the current frame in seconds, both scaled and real.</summary>
public sealed class FrameClock
{
    /// <summary>Allows for rounding errors when many small steps are summed.</summary>
    internal const double Tolerance = 1e-6;

    private double scale = 1;

    /// <summary>How many frames have begun.</summary>
    public long Frame { get; private set; }

    public double Time { get; private set; }

    public double Delta { get; private set; }

    public double RealTime { get; private set; }

    public double RealDelta { get; private set; }

    /// <summary>Wall-clock time, with the hitches that <see cref="RealTime"/> leaves out: for countdowns that a server keeps, too.</summary>
    public double WallTime { get; private set; }

    /// <summary>The speed of the scaled clock from the next frame on; 0 stops it.</summary>
    public double Scale
    {
        get => scale;
        set => scale = value >= 0 && double.IsFinite(value)
            ? value
            : throw new ArgumentOutOfRangeException(nameof(value), value, "Time can stand still but not run backwards.");
    }

    public double TimeOn(TimeKind kind) => kind == TimeKind.Real ? RealTime : Time;

    public double DeltaOn(TimeKind kind) => kind == TimeKind.Real ? RealDelta : Delta;

    internal void Turn(double seconds, double wallSeconds)
    {
        Frame++;
        WallTime += wallSeconds;
        RealDelta = seconds;
        RealTime += seconds;
        Delta = seconds * scale;
        Time += Delta;
    }
}
