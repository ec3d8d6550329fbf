using Corvane3;

namespace ArcanSharp.Network;

/// <summary>
/// A connection to a duel server whose events are raised by <see cref="Update"/> alone, on the thread that calls it.
/// With a send hook it needs no socket: whoever hosts the duel gives and takes the payloads directly.
/// </summary>
public class BinaryClient
{
    private readonly NetworkClient network;
    private readonly Lock gate = new();
    private readonly Queue<byte[]> packets = new();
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

    /// <summary>There is something for <see cref="Update"/> to do. Comes on any thread.</summary>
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

    /// <summary>A handler that fails leaves; its packet is gone, the others are kept for the next call.</summary>
    public void Update()
    {
        if (TakeFlag(ref hasConnected)) Connected?.Invoke();
        while (TakePacket() is { } packet) PacketReceived?.Invoke(packet);
        if (!TakeFlag(ref hasDisconnected)) return;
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

    /// <summary>Queues one whole payload, from any thread. An empty one is ignored.</summary>
    public void KSTR_Inject(byte[]? packet)
    {
        if (packet is null or []) return;
        lock (gate) packets.Enqueue(packet);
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
