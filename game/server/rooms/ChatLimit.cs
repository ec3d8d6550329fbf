namespace Corvane3.Server;

/// <summary>How many chat lines pass. A flood would fill a slow duelist's send queue, which closes the connection.</summary>
internal sealed class ChatLimit() : TokenBucket(Burst, perSecond: 1)
{
    public const int Burst = 30;
}
