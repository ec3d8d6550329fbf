namespace Corvane3.Server;

/// <summary>
/// How many chat lines pass. A flood would fill a slow duelist's send queue, which closes the connection, and clients hang up on a server that says too much.
/// </summary>
internal sealed class ChatLimit() : TokenBucket(Burst, perSecond: 1)
{
    public const int Burst = 30;

    /// <summary>More than a player can type. A longer line counts as several.</summary>
    private const int LineLength = 512;

    public bool TryPass(string line, TimeProvider time) => TryTake(time, 1 + line.Length / LineLength);
}
