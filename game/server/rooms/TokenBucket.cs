namespace Corvane3.Server;

/// <summary>Lets so many things happen at once, and then only so many a second.</summary>
internal class TokenBucket(int burst, double perSecond)
{
    private double tokens = burst;
    private long? last;

    /// <summary>False when it is too soon.</summary>
    public bool TryTake(TimeProvider time)
    {
        if (!HasAny(time)) return false;
        tokens--;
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
