using ArcanSharp.Network.Enums;
using Corvane3.Net.FromClient;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Kestrel.Services;

namespace Corvane3.Server;

/// <summary>People take seats, hand in decks and say that they are ready, until the host starts.</summary>
internal sealed class Lobby(Room room) : Stage(room)
{
    public override bool IsGame => false;

    public override void Welcome(Guest guest)
    {
        // Players who come back over another line find their old self here, and wait until it is given up.
        foreach (var old in Room.Everyone.Where(other => other.ChosenName == guest.ChosenName)) old.Peer.DetectLoss(isPatient: false);
        var seat = Room.FreeSeat();
        guest.WantsSeat = seat is null;
        Room.Admit(guest, seat ?? TypeChange.Observer);
    }

    public override void Left(Guest duelist) => Room.Broadcast(new HsPlayerChange(duelist.Seat, PlayerChange.Leave));

    /// <summary>Gives the seat to a player who has come back over another line, and found their old self there.</summary>
    public override void HungUp(Guest duelist)
    {
        var back = Room.Observers.LastOrDefault(guest => guest.WantsSeat && guest.ChosenName == duelist.ChosenName);
        if (back is not null && Room.FreeSeat(from: duelist.Seat) is { } seat) Room.SitDown(back, seat);
    }

    public override void End()
    {
        base.End();
        foreach (var guest in Room.Everyone) guest.Peer.DetectLoss(isPatient: true);
    }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        switch (id)
        {
            case CtosMessage.UpdateDeck when !guest.IsReady:
                guest.Deck = DuelDeck.From(UpdateDeck.Read(ref body), Room.Setup.Judge);
                return true;
            case CtosMessage.HsReady when guest.IsDuelist:
                Ready(guest);
                return true;
            case CtosMessage.HsNotReady when guest.IsDuelist:
                guest.IsReady = false;
                Room.Broadcast(new HsPlayerChange(guest.Seat, PlayerChange.NotReady));
                return true;
            case CtosMessage.HsToDuelist when !guest.IsReady:
                ToDuelist(guest);
                return true;
            case CtosMessage.HsToObserver when guest.IsDuelist && !guest.IsReady:
                Room.StandUp(guest);
                return true;
            case CtosMessage.HsKick when Room.IsHost(guest):
                Kick(guest, HsKick.Read(ref body).Seat);
                return true;
            case CtosMessage.HsStart when Room.IsHost(guest) && Room.Seats.All(seat => seat is { IsReady: true }):
                Room.Broadcast(StocMessage.DuelStart);
                Room.EnterStage(Room.Setup.FirstSeat is { } first ? new Dueling(Room, Room.SideOf(Room.Seats[first]!)) : new Hands(Room));
                return true;
            default:
                return false;
        }
    }

    private void Ready(Guest guest)
    {
        if (FaultOf(guest.Deck, hasOtherPacks: guest.FarAddress is not null) is { } fault)
        {
            Room.Send(guest, new ErrorMsg(ErrorKind.Deck, fault.Code));
            return;
        }
        guest.IsReady = true;
        Room.Broadcast(new HsPlayerChange(guest.Seat, PlayerChange.Ready));
    }

    /// <summary>
    /// Returns the fault of a deck, or null. Without a check, it must still fill the opening hand, or the duel would be lost
    /// before the first turn, and have no more cards than a message can count.
    /// </summary>
    /// <param name="hasOtherPacks">The deck comes from another computer. Cards that the host lacks would be missing in the duel.</param>
    private DeckFault? FaultOf(DuelDeck? deck, bool hasOtherPacks)
    {
        var least = Room.Options.FewestCards;
        if (deck is not { Main.Length: <= byte.MaxValue } || deck.Main.Length < least) return new DeckFault(DeckFaultKind.MainCount);
        if (deck.Extra.Length > byte.MaxValue) return new DeckFault(DeckFaultKind.ExtraCount);
        // Partners share their piles, and monsters of a main deck can end in the extra deck.
        if (Room.Options.Mode == RoomMode.Tag && deck.Main.Length + deck.Extra.Length > byte.MaxValue / 2) return new DeckFault(DeckFaultKind.MainCount);
        if (!Room.Options.NoCheckDeck) return Room.Setup.Judge.FaultIn(deck);
        IEnumerable<int> played = Room.Options.Mode == RoomMode.Match ? deck.Main.Concat(deck.Side) : deck.Main;
        var missing = played.FirstOrDefault(code => !Room.Setup.Judge.Knows(code));
        var isPlayable = missing == 0 || !hasOtherPacks && deck.Main.Count(Room.Setup.Judge.Knows) >= least;
        return isPlayable ? null : new DeckFault(DeckFaultKind.UnknownCard, missing);
    }

    private void ToDuelist(Guest guest)
    {
        if (Room.FreeSeat(from: guest.IsDuelist ? guest.Seat : 0) is not { } free) return;
        if (guest.FarAddress is not null && !guest.Allowance.SeatChanges.TryTake(Room.Setup.Time)) return;
        if (guest.IsDuelist) Room.Move(guest, free);
        else Room.SitDown(guest, free);
    }

    private void Kick(Guest host, int seat)
    {
        if (seat < Room.Seats.Count && Room.Seats[seat] is { } guest && guest != host) Room.Kick(guest);
    }
}
