using Corvane3.Engine.Views;

namespace Corvane3.Engine.Particles;

/// <summary>Particles that are born all at once.</summary>
public sealed class ParticleBurst : IRecord
{
    public ParticleBurst()
    {
    }

    public ParticleBurst(float time, int count) => (Time, Min, Max) = (time, count, count);

    /// <summary>Seconds from the beginning of the system's cycle.</summary>
    public float Time { get; set; }

    public int Min { get; set; } = 10;

    public int Max { get; set; } = 10;

    /// <summary>How often it happens in a cycle of the system; 0 for as often as it fits.</summary>
    public int Cycles { get; set; } = 1;

    /// <summary>Seconds from one time to the next.</summary>
    public float Interval { get; set; } = 1;

    /// <summary>How often it happens behind the one time, up to and with the other.</summary>
    internal int TimesBetween(float behind, float upTo)
    {
        var last = Number(upTo);
        var before = behind < Time ? -1 : Number(behind);
        return Math.Max(0, last - before);
    }

    /// <summary>The number of the last time at or before a moment; -1 for none yet.</summary>
    private int Number(float time)
    {
        if (time < Time) return -1;
        var number = Interval > 0 ? (int)((time - Time) / Interval) : 0;
        return Cycles > 0 ? Math.Min(number, Cycles - 1) : number;
    }
}
