using System.Net;
using System.Net.Sockets;
using Corvane3.Net;

namespace Corvane3.Server;

/// <summary>A client that has come in through the port.</summary>
internal sealed class SocketPeer : IPeer, IFrameReceiver
{
    /// <summary>The maximum size of a client's packet. The longest are chat lines.</summary>
    private const int MaxPacket = 8 * 1024;

    /// <summary>The time in which a client must ask to join, or the connection is closed.</summary>
    private static readonly TimeSpan TimeToJoin = TimeSpan.FromSeconds(10);

    private readonly FrameSocket socket;
    private readonly Room room;
    private readonly Guest guest;
    private readonly ITimer joining;

    public SocketPeer(Socket accepted, IPAddress? address, Room room)
    {
        (this.room, Address) = (room, address);
        socket = new FrameSocket(accepted, this, MaxPacket, room.Setup.Time);
        guest = room.Welcome(this);
        joining = room.Setup.Time.CreateTimer(_ => LoseIfOutside(), null, TimeToJoin, Timeout.InfiniteTimeSpan);
    }

    /// <summary>The connection is closed.</summary>
    public event Action<SocketPeer>? Left;

    public IPAddress? Address { get; }

    /// <summary>Whether the room has let the client in at some time.</summary>
    public bool IsIn => guest.IsIn;

    public bool IsDuelist => guest.IsDuelist;

    public void Start() => socket.Start();

    public void Send(ReadOnlySpan<byte> packet) => socket.Send(packet);

    public void DetectLoss(bool isPatient) => socket.DetectLoss(isPatient);

    public void Close() => socket.Close();

    /// <summary>Hangs up at once.</summary>
    public void Abort() => socket.Abort();

    public void Received(ReadOnlySpan<byte> payload) => room.Receive(guest, payload);

    public void Closed(Exception? error)
    {
        joining.Dispose();
        room.Lose(guest, wasSilent: LossDetection.IsSilence(error));
        Left?.Invoke(this);
    }

    private void LoseIfOutside()
    {
        if (!guest.IsIn) room.Lose(guest);
    }
}
