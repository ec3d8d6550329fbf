using System.Net;

namespace Corvane3.Server;

/// <summary>
/// Those whom the host has removed from a room. An address tells who they are, since anybody can take another name. Whoever calls from the
/// host's own machine is told by name: its AIs and other programs share one address with the host.
/// </summary>
internal sealed class RemovedGuests
{
    private readonly Dictionary<Guest, (IPAddress Address, string? Name)> removed = [];

    public void Add(Guest guest, Guest host) => removed[guest] = (AddressOf(guest), AddressOf(guest).Equals(AddressOf(host)) ? guest.Name : null);

    public bool Contains(Guest guest) => removed.ContainsValue((AddressOf(guest), null)) || removed.ContainsValue((AddressOf(guest), guest.Name));

    public void Forget(Guest guest) => removed.Remove(guest);

    /// <summary>Lets a program of the host's machine in again.</summary>
    /// <param name="name">May be longer than what arrives of it.</param>
    public void Forget(string name)
    {
        foreach (var (guest, entry) in removed)
            if (entry.Name is { } known && name.StartsWith(known, StringComparison.Ordinal)) removed.Remove(guest);
    }

    public void Clear() => removed.Clear();

    private static IPAddress AddressOf(Guest guest) => guest.Peer.Address ?? IPAddress.Loopback;
}
