using System.Buffers.Binary;
using System.Net.Sockets;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>
/// A connected socket that speaks in frames: two bytes with the length of the payload, then the payload. Nothing blocks: sending only queues, receiving happens
/// on the thread pool, and an idle connection costs no thread.
/// </summary>
public sealed class FrameSocket(Socket socket, IFrameReceiver receiver, int maxReceived = ushort.MaxValue, TimeProvider? clock = null)
{
    private const int HeaderLength = 2;
    private const int FirstBufferLength = 1024;

    /// <summary>A reader for whom this much waits is taken as gone.</summary>
    private const int MaxWaiting = 4 * 1024 * 1024;

    /// <summary>How long the rest of a frame may take, and how long the other side may take to hang up after us.</summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(10);

    private readonly Lock gate = new();
    private readonly CancellationTokenSource ending = new();
    private MessageWriter waiting;
    private MessageWriter leaving;
    private bool isSending;
    private bool isClosing;

    /// <summary>Begins to receive.</summary>
    public void Start() => ReceiveAsync().Forget();

    /// <summary>Does nothing once the connection is being closed.</summary>
    public void Send(ReadOnlySpan<byte> payload)
    {
        if (payload.Length > ushort.MaxValue) throw new ArgumentException("Tried to send a too large packet");
        lock (gate)
        {
            if (isClosing) return;
            waiting.Short(payload.Length);
            waiting.Bytes(payload);
            if (waiting.Length > MaxWaiting) Abort();
            else SendWaiting();
        }
    }

    /// <inheritdoc cref="LossDetection.Enable"/>
    public void DetectLoss(bool isPatient)
    {
        lock (gate)
            if (!isClosing) LossDetection.Enable(socket, isPatient);
    }

    /// <summary>Sends what is queued, then hangs up.</summary>
    public void Close()
    {
        lock (gate)
        {
            if (isClosing) return;
            isClosing = true;
            ending.CancelAfter(Timeout);
            if (!isSending) HangUp();
        }
    }

    /// <summary>Hangs up at once.</summary>
    public void Abort()
    {
        lock (gate) isClosing = true;
        ending.Cancel();
        socket.Dispose();
    }

    private void SendWaiting()
    {
        if (isSending) return;
        isSending = true;
        SendAsync().Forget();
    }

    private async Task SendAsync()
    {
        try
        {
            while (TakeWaiting())
            {
                for (var rest = leaving.WrittenMemory; rest.Length > 0;)
                    rest = rest[await socket.SendAsync(rest, ending.Token).ConfigureAwait(false)..];
            }
        }
        catch (Exception lost) when (IsLoss(lost))
        {
            Abort();
        }
    }

    private bool TakeWaiting()
    {
        lock (gate)
        {
            (waiting, leaving) = (leaving, waiting);
            waiting.Clear();
            isSending = leaving.Length > 0;
            if (!isSending && isClosing) HangUp();
            return isSending;
        }
    }

    /// <summary>Closes only our half of the connection: a peer that closes before reading everything can lose what it sent last.</summary>
    private void HangUp()
    {
        try { socket.Shutdown(SocketShutdown.Send); }
        catch (Exception lost) when (IsLoss(lost)) { socket.Dispose(); }
    }

    private async Task ReceiveAsync()
    {
        Exception? error = null;
        try
        {
            await ReceiveFramesAsync().ConfigureAwait(false);
        }
        catch (Exception failure)
        {
            // Whatever went wrong, the receiver must learn that this connection is over.
            if (!IsLoss(failure) && failure is not InvalidDataException) Log.Error("A packet broke its receiver", failure);
            error = isClosing && !LossDetection.IsSilence(failure) ? null : failure;
        }
        Abort();
        receiver.Closed(error);
    }

    private async Task ReceiveFramesAsync()
    {
        socket.NoDelay = true; // fails if the other side has already gone
        LossDetection.Enable(socket);
        var buffer = new byte[FirstBufferLength];
        var filled = 0;
        while (await ReceiveMoreAsync(buffer.AsMemory(filled), filled > 0).ConfigureAwait(false) is var count and > 0)
        {
            filled += count;
            var used = TakeFrames(buffer.AsSpan(0, filled));
            buffer.AsSpan(used, filled - used).CopyTo(buffer);
            filled -= used;
            if (filled >= HeaderLength) Array.Resize(ref buffer, Math.Max(buffer.Length, HeaderLength + LengthOf(buffer)));
        }
    }

    private async ValueTask<int> ReceiveMoreAsync(Memory<byte> free, bool isMidFrame)
    {
        if (!isMidFrame) return await socket.ReceiveAsync(free, ending.Token).ConfigureAwait(false);
        using var late = new CancellationTokenSource(Timeout, clock ?? TimeProvider.System);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(ending.Token, late.Token);
        return await socket.ReceiveAsync(free, either.Token).ConfigureAwait(false);
    }

    /// <summary>How many bytes the whole frames took.</summary>
    private int TakeFrames(ReadOnlySpan<byte> received)
    {
        var used = 0;
        while (received.Length - used >= HeaderLength)
        {
            var length = LengthOf(received[used..]);
            if (length == 0 || length > maxReceived) throw new InvalidDataException("Tried to receive a too large packet");
            if (received.Length - used - HeaderLength < length) break;
            if (!isClosing) receiver.Received(received.Slice(used + HeaderLength, length));
            used += HeaderLength + length;
        }
        return used;
    }

    private static int LengthOf(ReadOnlySpan<byte> frame) => BinaryPrimitives.ReadUInt16LittleEndian(frame);

    private static bool IsLoss(Exception error) => error is SocketException or ObjectDisposedException or OperationCanceledException;
}
