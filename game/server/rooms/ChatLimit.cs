namespace Corvane3.Server;

/// <summary>A token bucket for chat lines. A flood would fill the send queue of a slow duelist, who then loses his connection.</summary>
internal sealed class ChatLimit
{
    public const int Burst = 30;

    private const double LinesPerSecond = 1;

    private double lines = Burst;
    private long? last;

    /// <summary>False when the line is to be dropped.</summary>
    public bool TryTake(TimeProvider time)
    {
        var now = time.GetTimestamp();
        lines = Math.Min(Burst, lines + time.GetElapsedTime(last ?? now, now).TotalSeconds * LinesPerSecond);
        last = now;
        if (lines < 1) return false;
        lines--;
        return true;
    }
}
