using System.Diagnostics;

namespace Corvane3.Engine.Window;

/// <summary>Waits until the next frame is due, so that the game runs no faster than it has to.</summary>
public sealed class FramePacer
{
    private long last = Stopwatch.GetTimestamp();
    private long due = Stopwatch.GetTimestamp();

    /// <summary>0: as fast as it goes.</summary>
    public int FramesPerSecond { get; set; } = 60;

    /// <summary>Waits, and answers with the seconds since the last call.</summary>
    public double Wait()
    {
        var now = Stopwatch.GetTimestamp();
        if (FramesPerSecond > 0)
        {
            // Frames that came late are not made up for.
            due = Math.Max(due + Stopwatch.Frequency / FramesPerSecond, now);
            if (due > now) Thread.Sleep(Stopwatch.GetElapsedTime(now, due));
            now = Stopwatch.GetTimestamp();
        }
        var seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        return seconds;
    }
}
