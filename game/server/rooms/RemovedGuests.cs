using System.Net;

namespace Corvane3.Server;

/// <summary>
/// Those whom the host has removed from a room. An address tells who they are, since anybody can take another name. Whoever calls from the
/// host's own machine is told by name: its AIs and other programs share one address with the host.
/// </summary>
internal sealed class RemovedGuests
{
    /// <summary>How often an address is let in again. Anybody can fall silent on purpose.</summary>
    private const int MaxPardons = 3;

    private readonly Dictionary<Guest, (IPAddress Address, string? Name)> removed = [];
    private readonly Dictionary<IPAddress, int> pardons = [];

    public void Add(Guest guest, Guest host) => removed[guest] = (AddressOf(guest), AddressOf(guest).Equals(AddressOf(host)) ? guest.Name : null);

    public bool Contains(Guest guest) => removed.ContainsValue((AddressOf(guest), null)) || removed.ContainsValue((AddressOf(guest), guest.Name));

    /// <summary>
    /// Lets in whoever comes from the same place as a guest whose line was dead: nobody was there to be shut out, and it may be the same player. False if
    /// that has happened too often.
    /// </summary>
    public bool Pardon(Guest guest)
    {
        var address = AddressOf(guest);
        var before = pardons.GetValueOrDefault(address);
        if (before == MaxPardons) return false;
        pardons[address] = before + 1;
        removed.Remove(guest);
        return true;
    }

    /// <summary>Lets a program of the host's machine in again.</summary>
    /// <param name="name">May be longer than what arrives of it.</param>
    public void Forget(string name)
    {
        foreach (var (guest, entry) in removed)
            if (entry.Name is { } known && name.StartsWith(known, StringComparison.Ordinal)) removed.Remove(guest);
    }

    public void Clear()
    {
        removed.Clear();
        pardons.Clear();
    }

    private static IPAddress AddressOf(Guest guest) => guest.Peer.Address ?? IPAddress.Loopback;
}
