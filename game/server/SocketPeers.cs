using System.Net;
using System.Net.Sockets;
using Corvane3.Loop;

namespace Corvane3.Server;

/// <summary>
/// Those who have come in through a room's port. Anybody can open any number of connections, and each takes a handle of the process,
/// so whoever is too much is turned away at once.
/// </summary>
internal sealed class SocketPeers(Room room)
{
    public const int MaxGuests = 100;

    /// <summary>How many may be connected without having joined. One more takes the place of another.</summary>
    public const int MaxStrangers = 30;

    /// <summary>A household, or a few AIs and tools on the host's own machine.</summary>
    public const int MaxFromOneAddress = 10;

    /// <summary>
    /// The bytes that all IPv6 networks of a household have in common. Many providers assign fewer networks, but anybody can get this many, and could otherwise
    /// come as 256 households. Neighbors who share a provider may count as one.
    /// </summary>
    private const int HouseholdLength = 6;

    private readonly Lock gate = new();

    /// <summary>In the order in which they came.</summary>
    private readonly List<SocketPeer> peers = [];

    private bool hasReported;

    /// <summary>Only one thread may call, the one that accepts.</summary>
    public void Welcome(Socket accepted)
    {
        var address = accepted.RemoteEndPoint is IPEndPoint caller ? HouseholdOf(caller.Address) : null;
        if (!HasPlaceFor(address))
        {
            accepted.Dispose();
            return;
        }
        MakeWay();
        var peer = new SocketPeer(accepted, address, room);
        peer.Left += Forget;
        lock (gate) peers.Add(peer);
        peer.Start();
    }

    /// <summary>
    /// Returns what a caller cannot change at will. IPv4 gives a household one address; with IPv6 it has up to 65,536 networks, each full of addresses.
    /// </summary>
    internal static IPAddress HouseholdOf(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        if (address.AddressFamily == AddressFamily.InterNetwork || IPAddress.IsLoopback(address)) return address;
        var bytes = address.GetAddressBytes();
        bytes.AsSpan(HouseholdLength).Clear();
        return new IPAddress(bytes);
    }

    private bool HasPlaceFor(IPAddress? address)
    {
        lock (gate)
        {
            var own = peers.Count(peer => Equals(peer.Address, address));
            var isCrowded = peers.Count == MaxGuests && Idle().GroupBy(peer => peer.Address).All(neighbors => neighbors.Count() <= own + 1);
            if (own < MaxFromOneAddress && !isCrowded) return true;
        }
        if (!hasReported) Log.Warn($"Room: too many connections. {address} is turned away, and so is whoever else is too much from now on.");
        hasReported = true;
        return false;
    }

    /// <summary>
    /// Hangs up on a stranger if there are too many, or in a full room on a watcher: the first from where most of them come. A few addresses are enough to hold
    /// that many connections, which must not keep players out.
    /// </summary>
    private void MakeWay()
    {
        SocketPeer idle;
        lock (gate)
        {
            var strangers = peers.Where(peer => !peer.IsIn).ToList();
            if (strangers.Count < MaxStrangers && peers.Count < MaxGuests) return;
            idle = (strangers.Count < MaxStrangers ? Idle() : strangers).GroupBy(peer => peer.Address).MaxBy(neighbors => neighbors.Count())!.First();
            peers.Remove(idle);
        }
        idle.Abort();
    }

    private IEnumerable<SocketPeer> Idle() => peers.Where(peer => !peer.IsDuelist);

    private void Forget(SocketPeer peer)
    {
        lock (gate) peers.Remove(peer);
    }
}
