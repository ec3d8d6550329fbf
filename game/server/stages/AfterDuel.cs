using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>All is played. People may stay and talk.</summary>
/// <param name="last">The duel that has just ended; null if the game ended before one.</param>
internal sealed class AfterDuel(Room room, int firstSide = 0, Dueling? last = null) : Stage(room)
{
    public override int LeadingSide => firstSide;

    public override bool IsGame => false;

    /// <summary>When only observers are left of a duel between AIs, they may be watching still, and newcomers watch, too.</summary>
    public override void Welcome(Guest guest)
    {
        if (last is { IsFasterThanShown: true } && !Room.Duelists.Any()) last.Welcome(guest);
        else
        {
            base.Welcome(guest);
            guest.HasMissedDuel = true;
        }
        Room.Send(guest, StocMessage.DuelEnd);
    }

    public override void Left(Guest duelist) { }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body) => false;
}
