namespace Corvane3.Media;

/// <summary>Lets so many pieces of work run at a time, and one more that cannot wait.</summary>
internal sealed class ConcurrencyLimiter(int places)
{
    private readonly SemaphoreSlim usual = new(places), urgent = new(1);

    /// <summary>Waits for a free place. Dispose the result when the work is done.</summary>
    public async Task<IDisposable> Enter(bool priority, CancellationToken token)
    {
        var gate = priority ? urgent : usual;
        await gate.WaitAsync(token);
        return new Lease(gate);
    }

    private sealed class Lease(SemaphoreSlim gate) : IDisposable
    {
        public void Dispose() => gate.Release();
    }
}
