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

    /// <summary>How many may be connected without having joined.</summary>
    public const int MaxStrangers = 30;

    /// <summary>A household, or a few AIs and tools on the host's own machine.</summary>
    public const int MaxFromOneAddress = 10;

    private readonly Lock gate = new();
    private readonly HashSet<SocketPeer> peers = [];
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
        var peer = new SocketPeer(accepted, address, room);
        peer.Left += Forget;
        lock (gate) peers.Add(peer);
        peer.Start();
    }

    /// <summary>
    /// Returns what a caller cannot change at will. With IPv6 a household has a whole network of addresses, told by the first half, where
    /// IPv4 gives it one.
    /// </summary>
    internal static IPAddress HouseholdOf(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        if (address.AddressFamily == AddressFamily.InterNetwork || IPAddress.IsLoopback(address)) return address;
        var bytes = address.GetAddressBytes();
        bytes.AsSpan(bytes.Length / 2).Clear();
        return new IPAddress(bytes);
    }

    private bool HasPlaceFor(IPAddress? address)
    {
        lock (gate)
        {
            var (strangers, neighbors) = (peers.Count(peer => !peer.IsIn), peers.Count(peer => Equals(peer.Address, address)));
            if (peers.Count < MaxGuests && strangers < MaxStrangers && neighbors < MaxFromOneAddress) return true;
        }
        if (!hasReported) Log.Warn($"Room: too many connections. {address} is turned away, and so is whoever else is too much from now on.");
        hasReported = true;
        return false;
    }

    private void Forget(SocketPeer peer)
    {
        lock (gate) peers.Remove(peer);
    }
}
