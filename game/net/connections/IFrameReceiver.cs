namespace Corvane3.Net;

/// <summary>Hears what comes in on a <see cref="FrameSocket"/>, on one thread of the pool at a time.</summary>
public interface IFrameReceiver
{
    /// <summary>Called with a frame's payload, which is valid only during the call.</summary>
    void Received(ReadOnlySpan<byte> payload);

    /// <summary>Comes once, after everything else. The error is null when the other side simply left, or answered when we hung up.</summary>
    void Closed(Exception? error);
}
