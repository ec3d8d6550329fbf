using System.Diagnostics;
using Corvane3;

namespace ArcanSharp.Network;

/// <summary>
/// A connection to a duel server whose events are raised by <see cref="Update"/> alone, on the thread that calls it. With a send hook it needs no socket: the
/// host of the duel gives and takes the payloads directly.
/// </summary>
public class BinaryClient
{
    /// <summary>
    /// What a server may send in all. Much of it is kept: in the queue, the record, on the table and in the models of AI seats. A duel has some 100 KB, so that
    /// no evening of duels comes near it.
    /// </summary>
    private const int MaxReceived = 32 * 1024 * 1024, PacketOverhead = 64;

    private readonly NetworkClient network;
    private readonly Lock gate = new();
    private readonly Queue<byte[]> packets = new();
    private int received;
    private bool hasConnected;
    private bool hasDisconnected;
    private Exception? closingError;

    /// <summary>Set together with <see cref="Disconnected"/>.</summary>
    public bool _wasDisconnectedEventFired;

    public BinaryClient(NetworkClient client)
    {
        network = client;
        network.Connected += KSTR_MarkConnected;
        network.Received += KSTR_Inject;
        network.Disconnected += MarkDisconnected;
    }

    public event Action? Connected;

    /// <summary>One whole payload, its number first.</summary>
    public event Action<byte[]>? PacketReceived;

    public event Action<Exception?>? Disconnected;

    /// <summary>Raised on any thread when there is something for <see cref="Update"/> to do.</summary>
    public event Action? Woken;

    /// <summary>When set, payloads go here and not to the socket.</summary>
    public Action<ReadOnlySpan<byte>>? KSTR_SendHook { get; set; }

    public bool IsConnected => network.IsConnected;

    [Contract] public bool HasPendingPackets
    {
        get { lock (gate) return packets.Count > 0; }
    }

    /// <summary>Returns at once; a connect that fails closes the connection.</summary>
    public void Connect(System.Net.IPAddress? address, int port) => network.Connect(address, port);

    /// <summary>Raises the events of what has arrived. If a handler throws, its packet is gone, and the others are kept for the next call.</summary>
    /// <param name="maxPackets">What is beyond waits for the next call.</param>
    /// <param name="maxTime">After this time, too, the others wait.</param>
    public void Update(int maxPackets = int.MaxValue, TimeSpan? maxTime = null)
    {
        var begun = Stopwatch.GetTimestamp();
        if (TakeFlag(ref hasConnected)) Connected?.Invoke();
        for (; maxPackets > 0 && TakePacket() is { } packet; maxPackets--)
        {
            PacketReceived?.Invoke(packet);
            if (Stopwatch.GetElapsedTime(begun) > maxTime) return;
        }
        lock (gate)
            if (maxPackets == 0 || packets.Count > 0 || !TakeFlag(ref hasDisconnected)) return; // the last ones may have come just now
        _wasDisconnectedEventFired = true;
        Disconnected?.Invoke(closingError);
    }

    public void Send(ReadOnlySpan<byte> payload)
    {
        if (payload.Length > ushort.MaxValue) throw new ArgumentException("Tried to send a too large packet");
        if (KSTR_SendHook is { } hook) hook(payload);
        else network.Send(payload);
    }

    public void Close(Exception? error = null) => network.Close(error);

    /// <summary>Queues one whole payload, from any thread. An empty one is ignored. If there are too many, the connection is closed.</summary>
    public void KSTR_Inject(byte[]? packet)
    {
        if (packet is null or []) return;
        bool isFull;
        lock (gate)
        {
            packets.Enqueue(packet);
            received += packet.Length + PacketOverhead;
            isFull = received > MaxReceived;
        }
        if (isFull) RefuseFlood();
        Woken?.Invoke();
    }

    public void DropPending()
    {
        lock (gate) packets.Clear();
    }

    public void KSTR_MarkConnected()
    {
        lock (gate) hasConnected = true;
        Woken?.Invoke();
    }

    /// <summary>Hangs up on a server that sends more than can be taken.</summary>
    private void RefuseFlood()
    {
        DropPending();
        Close(new InvalidDataException("The server sends too much."));
    }

    private void MarkDisconnected(Exception? error)
    {
        lock (gate)
        {
            closingError = error;
            hasDisconnected = true;
        }
        Woken?.Invoke();
    }

    private byte[]? TakePacket()
    {
        lock (gate) return packets.TryDequeue(out var packet) ? packet : null;
    }

    private bool TakeFlag(ref bool flag)
    {
        lock (gate)
        {
            var was = flag;
            flag = false;
            return was;
        }
    }
}
