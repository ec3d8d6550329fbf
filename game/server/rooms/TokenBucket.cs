namespace Corvane3.Server;

/// <summary>Lets so many things happen at once, and then only so many a second.</summary>
public class TokenBucket(int burst, double perSecond)
{
    private double tokens = burst;
    private long? last;

    /// <summary>False when it is too soon.</summary>
    /// <param name="count">What this costs. It may take more than is left, and what follows then waits the longer.</param>
    public bool TryTake(TimeProvider time, int count = 1)
    {
        if (!HasAny(time)) return false;
        tokens -= count;
        return true;
    }

    public bool HasAny(TimeProvider time)
    {
        var now = time.GetTimestamp();
        tokens = Math.Min(burst, tokens + time.GetElapsedTime(last ?? now, now).TotalSeconds * perSecond);
        last = now;
        return tokens >= 1;
    }
}
