using System.Diagnostics;

namespace Corvane3.Loop;

public sealed partial class FrameLoop
{
    /// <summary>The upper limit of a frame's delta time, so that a hitch does not skip animations.</summary>
    private const double MaxFrameTime = 0.25;

    /// <summary>The highest frame rate while <see cref="IsUnseen"/>. Duels, downloads and rooms go on with it.</summary>
    private const int UnseenRate = 20;

    /// <summary>The highest frame rate while <see cref="IsStill"/>: without a limit, a picture that stands still would keep a core busy.</summary>
    private const int StillRate = 500;

    /// <summary>The target frame rate of <see cref="Run"/>; 0 is unlimited.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>Nobody sees the frames at the moment, so that few are enough.</summary>
    public bool IsUnseen { get; set; }

    /// <summary>The last frame left the picture as it was.</summary>
    public bool IsStill { get; set; }

    private int Limit => IsUnseen ? UnseenRate : IsStill ? StillRate : int.MaxValue;

    /// <summary>Runs frames in real time until somebody calls <see cref="Stop"/>.</summary>
    public void Run()
    {
        var watch = Stopwatch.StartNew();
        var last = 0.0;
        var next = 0.0;
        while (IsRunning)
        {
            var now = watch.Elapsed.TotalSeconds;
            Step(Math.Min(now - last, MaxFrameTime), now - last);
            last = now;
            next = NextDue(next, now, FrameRate > 0 ? Math.Min(FrameRate, Limit) : Limit);
            SleepUntil(next, watch);
        }
    }

    /// <summary>When the frame after this one is due. Frames that a hitch has cost are not made up for.</summary>
    internal static double NextDue(double due, double now, int frameRate) => Math.Max(due + 1.0 / frameRate, now);

    private static void SleepUntil(double time, Stopwatch watch)
    {
        var left = time - watch.Elapsed.TotalSeconds;
        if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
    }
}
