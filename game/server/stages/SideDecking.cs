using ArcanSharp.Network.Enums;
using Corvane3.Net.FromClient;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>Lets players exchange cards with their side decks between the duels of a match. The side that lost may then choose who begins.</summary>
internal sealed class SideDecking(Room room, int loser) : Stage(room)
{
    private static readonly TimeSpan LeastTime = TimeSpan.FromMinutes(3);

    private readonly HashSet<Guest> done = [];

    public override void Begin()
    {
        if (Await(KeepOldDecks, LeastTime) is { } time) Room.Broadcast(new SideTime((int)time.TotalSeconds));
        foreach (var guest in Room.Duelists) Room.Send(guest, StocMessage.ChangeSide);
        foreach (var guest in Room.Observers) Room.Send(guest, StocMessage.WaitingSide);
    }

    public override void TellTime()
    {
        if (Room.Options.TimeLimit > 0) Room.Broadcast(new SideTime((int)TimeLeft.TotalSeconds));
    }

    public override void Welcome(Guest guest)
    {
        base.Welcome(guest);
        Room.Send(guest, StocMessage.WaitingSide);
    }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        if (id != CtosMessage.UpdateDeck || !guest.IsDuelist || done.Contains(guest)) return false;
        var deck = DuelDeck.From(UpdateDeck.Read(ref body), Room.Setup.Judge);
        if (!deck.IsRearranged(guest.Deck!.SortedBy(Room.Setup.Judge)))
        {
            Room.Send(guest, new ErrorMsg(ErrorKind.SideDeck, 0));
            return true;
        }
        guest.Deck = deck;
        Accept(guest);
        if (done.Count == Room.Seats.Count) Resume();
        return true;
    }

    private void KeepOldDecks()
    {
        foreach (var guest in Room.Duelists.Except(done)) Accept(guest);
        Resume();
    }

    private void Accept(Guest guest)
    {
        done.Add(guest);
        Room.Send(guest, StocMessage.DuelStart); // tells the player that the deck is settled
    }

    private void Resume()
    {
        foreach (var guest in Room.Observers) Room.Send(guest, StocMessage.DuelStart);
        Room.EnterStage(new FirstTurn(Room, loser));
    }
}
