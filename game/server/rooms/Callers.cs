using System.Net;

namespace Corvane3.Server;

/// <summary>What the room remembers of each address from which guests come.</summary>
internal sealed class Callers(TimeProvider time)
{
    private const int MaxAddresses = 1000;

    private readonly Dictionary<IPAddress, Allowance> known = [];

    /// <summary>Notes a visit. False if the address joins again and again.</summary>
    public bool Admit(Guest guest)
    {
        if (guest.FarAddress is not { } address) return true;
        guest.Allowance = Find(address);
        return guest.Allowance.Visits.TryTake(time);
    }

    /// <summary>Checks the room's password. An address that has guessed wrong several times must wait before it may try again.</summary>
    /// <param name="password">Null or empty while any will do.</param>
    public bool Accepts(Guest guest, string given, string? password)
    {
        if (string.IsNullOrEmpty(password)) return true;
        var guesses = guest.Peer.Address is { } address ? Find(address).Guesses : null;
        if (guesses?.HasAny(time) == false) return false;
        if (given == password) return true;
        guesses?.TryTake(time);
        return false;
    }

    private Allowance Find(IPAddress address)
    {
        if (known.TryGetValue(address, out var allowance)) return allowance;
        if (known.Count == MaxAddresses) known.Clear();
        return known[address] = new Allowance();
    }
}
