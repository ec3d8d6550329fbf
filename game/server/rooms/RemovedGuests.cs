using System.Net;

namespace Corvane3.Server;

/// <summary>
/// Those whom the host has removed from a room. An address tells who they are, since anybody can take another name. Whoever calls from the
/// host's own machine is told by name: its AIs and other programs share one address with the host.
/// </summary>
internal sealed class RemovedGuests
{
    private readonly HashSet<(IPAddress Address, string? Name)> removed = [];

    public void Add(Guest guest, Guest host) => removed.Add((AddressOf(guest), AddressOf(guest).Equals(AddressOf(host)) ? guest.Name : null));

    public bool Contains(Guest guest) => removed.Contains((AddressOf(guest), null)) || removed.Contains((AddressOf(guest), guest.Name));

    /// <summary>Lets a program of the host's machine in again.</summary>
    /// <param name="name">May be longer than what arrives of it.</param>
    public void Forget(string name) => removed.RemoveWhere(entry => entry.Name is { } known && name.StartsWith(known, StringComparison.Ordinal));

    public void Clear() => removed.Clear();

    private static IPAddress AddressOf(Guest guest) => guest.Peer.Address ?? IPAddress.Loopback;
}
