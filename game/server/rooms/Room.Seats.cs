using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

public sealed partial class Room
{
    internal IReadOnlyList<Guest?> Seats => seats;

    internal IReadOnlyList<Guest> Observers => observers;

    internal IEnumerable<Guest> Duelists => seats.OfType<Guest>();

    internal IEnumerable<Guest> Everyone => Duelists.Concat(observers);

    internal bool IsHost(Guest guest) => guest == host;

    /// <summary>0 for the first half of the seats, 1 for the other.</summary>
    internal int SideOf(Guest duelist) => duelist.Seat / SideSize;

    /// <summary>Who speaks for a side before the duel.</summary>
    internal Guest CaptainOf(int side) => seats[side * SideSize]!;

    private int SideSize => seats.Length / 2;

    internal int? FreeSeat(int from = 0)
    {
        for (var i = 0; i < seats.Length; i++)
            if (seats[(from + i) % seats.Length] is null) return (from + i) % seats.Length;
        return null;
    }

    /// <summary>Lets a guest in. They get the room's options, their own seat, and everyone in the room with their looks, in this order.</summary>
    internal void Admit(Guest guest, int seat)
    {
        if (seat == TypeChange.Observer)
        {
            Broadcast(new HsWatchChange(observers.Count + 1));
            observers.Add(guest);
        }
        else
        {
            Broadcast(new HsPlayerEnter(guest.Name, seat));
            seats[seat] = guest;
        }
        guest.Seat = seat;

        Send(guest, Settings());
        Send(guest, new TypeChange(seat, IsHost(guest)));
        foreach (var duelist in Duelists) Send(guest, new HsPlayerEnter(duelist.Name, duelist.Seat));
        foreach (var duelist in Duelists)
            if (duelist.IsReady) Send(guest, new HsPlayerChange(duelist.Seat, PlayerChange.Ready));
        foreach (var duelist in Duelists)
            if (duelist.Look is { } look) Send(guest, new Chat(duelist.Seat, look));
        Send(guest, new HsWatchChange(observers.Count));
    }

    /// <summary>Gives an observer a seat to play.</summary>
    internal void SitDown(Guest observer, int seat)
    {
        observers.Remove(observer);
        seats[seat] = observer;
        (observer.Seat, observer.WantsSeat) = (seat, false);
        observer.Name = FreeName(observer); // the one without a number may be free by now
        Broadcast(new HsPlayerEnter(observer.Name, seat));
        Broadcast(new HsWatchChange(observers.Count));
        Send(observer, new TypeChange(seat, IsHost(observer)));
    }

    internal void StandUp(Guest duelist)
    {
        Broadcast(new HsPlayerChange(duelist.Seat, PlayerChange.Observe));
        seats[duelist.Seat] = null;
        observers.Add(duelist);
        (duelist.Seat, duelist.IsReady) = (TypeChange.Observer, false);
        Broadcast(new HsWatchChange(observers.Count));
        Send(duelist, new TypeChange(TypeChange.Observer, IsHost(duelist)));
    }

    internal void Move(Guest duelist, int seat)
    {
        Broadcast(new HsPlayerChange(duelist.Seat, (PlayerChange)seat));
        (seats[duelist.Seat], seats[seat]) = (null, duelist);
        (duelist.Seat, duelist.IsReady) = (seat, false);
        Send(duelist, new TypeChange(seat, IsHost(duelist)));
    }

    /// <summary>
    /// Removes a guest, who stays out of this room. The protocol has no packet for it, so the guest is told that their own seat was left.
    /// </summary>
    internal void Kick(Guest guest)
    {
        guest.Peer.DetectLoss(isPatient: false);
        removed.Add(guest, host!);
        guest.Spares = [.. observers.Where(watching => watching != host && removed.Contains(watching))];
        Send(guest, new HsPlayerChange(guest.Seat, PlayerChange.Leave));
        Remove(guest);
    }

    /// <summary>Sends those away who watch from where a guest was removed, or they would sit down in their place.</summary>
    private void RemoveSpares(Guest[] spares)
    {
        foreach (var spare in spares)
        {
            Send(spare, new ErrorMsg(ErrorKind.Join, NotWelcome));
            Remove(spare);
        }
    }

    internal void Send<T>(Guest guest, in T what) where T : IPacket<T>, allows ref struct
    {
        packet.Clear();
        packet.Packet(what);
        guest.Peer.Send(packet.Written);
    }

    internal void Send(Guest guest, StocMessage what) => guest.Peer.Send([(byte)what]);

    internal void Broadcast<T>(in T what) where T : IPacket<T>, allows ref struct
    {
        packet.Clear();
        packet.Packet(what);
        Broadcast(packet.Written);
    }

    /// <summary>Sends everyone a message as if from the engine.</summary>
    internal void Broadcast(Win message)
    {
        packet.Clear();
        packet.Packet(StocMessage.GameMsg);
        packet.Message(message);
        Broadcast(packet.Written);
    }

    internal void Broadcast(StocMessage what) => Broadcast([(byte)what]);

    private void Broadcast(ReadOnlySpan<byte> written)
    {
        foreach (var guest in seats) guest?.Peer.Send(written);
        foreach (var guest in observers) guest.Peer.Send(written);
    }

    private JoinGame Settings() => new()
    {
        BanlistHash = Setup.Judge.BanlistHash, CardPool = Options.CardPool, Mode = (int)Options.Mode, Rule = Options.Rule,
        NoCheckDeck = Options.NoCheckDeck, NoShuffleDeck = Options.NoShuffleDeck, StartLp = Options.StartLp,
        StartHand = Options.StartHand, DrawCount = Options.DrawCount, TimeLimit = Options.TimeLimit,
    };
}
