using System.Net;

namespace Corvane3.Server;

/// <summary>What the room remembers of each address from which guests come. Whoever leaves and comes back is no new guest to it.</summary>
internal sealed class Callers
{
    /// <summary>How often an address may join at once. A household that comes and goes stays far below.</summary>
    public const int FreeVisits = 20;

    /// <summary>How often an address may take a seat at once. Nobody could remove players who hand a seat round any faster, nor sit there.</summary>
    public const int FreeSeatChanges = 20;

    private const double VisitsPerSecond = 0.1, SeatChangesPerSecond = 0.2;
    private const int MaxAddresses = 1000;

    private readonly Dictionary<IPAddress, Caller> known = [];

    /// <summary>Notes a visit. False if the address joins again and again.</summary>
    public bool Admit(Guest guest, TimeProvider time)
    {
        if (guest.FarAddress is not { } address) return true;
        if (!known.TryGetValue(address, out var caller))
        {
            if (known.Count == MaxAddresses) known.Clear();
            known[address] = caller = new Caller();
        }
        (guest.ChatLimit, guest.SeatLimit, guest.Budget) = (caller.Chat, caller.Seats, caller.Packets);
        return caller.Visits.TryTake(time);
    }

    private sealed class Caller
    {
        public ChatLimit Chat { get; } = new();

        public PacketBudget Packets { get; } = new();

        public TokenBucket Seats { get; } = new(FreeSeatChanges, SeatChangesPerSecond);

        public TokenBucket Visits { get; } = new(FreeVisits, VisitsPerSecond);
    }
}
