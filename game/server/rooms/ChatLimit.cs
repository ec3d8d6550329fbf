namespace Corvane3.Server;

/// <summary>How many chat lines pass. A flood would fill the send queue of a slow duelist, who then loses his connection.</summary>
internal sealed class ChatLimit() : TokenBucket(Burst, perSecond: 1)
{
    public const int Burst = 30;
}
