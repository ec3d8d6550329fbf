using System.Net;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

/// <summary>A room whose guests sit in the same process and act only when the test lets them.</summary>
internal sealed class TestRoom : IDeckValidator
{
    private readonly List<TestGuest> guests = [];

    public TestRoom(RoomOptions? options = null, TimeProvider? time = null, int? firstSeat = null)
    {
        var setup = new RoomSetup(new ManagedEngine(new PlainMonsters()), this) { Seed = 1, FirstSeat = firstSeat, Time = time ?? TimeProvider.System };
        Room = new Room(options ?? new RoomOptions(), setup);
        Room.DuelFinished += Reports.Add;
    }

    public Room Room { get; }

    /// <summary>The line of the last guest from elsewhere.</summary>
    public FarPeer? LastLine { get; private set; }

    public List<DuelReport> Reports { get; } = [];

    /// <summary>Any deck with this card is refused.</summary>
    public int ForbiddenCard { get; set; }

    public uint BanlistHash => 0;

    /// <summary>A card that the host's game does not have.</summary>
    public int UnknownCard { get; set; }

    public int ExtraCard { get; set; }

    public bool IsExtraCard(int code) => code == ExtraCard;

    public bool Knows(int code) => code != UnknownCard;

    public DeckFault? FaultIn(DuelDeck deck) =>
        deck.Main.Contains(ForbiddenCard) ? new DeckFault(DeckFaultKind.Banlist, ForbiddenCard) : null;

    /// <param name="from">For a guest from elsewhere. The others are within the process, like the host.</param>
    public TestGuest Enter(string name, uint seed = 1, Action<TestGuest>? prepare = null, string? from = null)
    {
        var guest = new TestGuest(name, seed);
        prepare?.Invoke(guest);
        guests.Add(guest);
        if (from is null) LoopbackPeer.Connect(Room, guest.Client);
        else LastLine = FarPeer.Connect(Room, guest.Client, IPAddress.Parse(from));
        Settle();
        return guest;
    }

    /// <summary>Lets everybody process what they have received, until there is nothing more to say.</summary>
    public void Settle()
    {
        do
        {
            foreach (var guest in guests) guest.Client.Update();
        }
        while (guests.Any(guest => guest.Client.HasPendingPackets));
        foreach (var guest in guests) guest.Client.Update();
    }
}
