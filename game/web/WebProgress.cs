namespace Corvane3.Net;

/// <summary>How much of an answer has come. The total is unknown when the server doesn't tell.</summary>
public readonly record struct WebProgress(long Received, long? Total)
{
    /// <summary>The share that has arrived, 0 to 1; 0 while the total is unknown.</summary>
    public double Share => Total > 0 ? Math.Min(1, (double)Received / Total.Value) : 0;
}
