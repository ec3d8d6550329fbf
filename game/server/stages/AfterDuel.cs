using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>All is played. People may stay and talk.</summary>
internal sealed class AfterDuel(Room room, int firstSide = 0) : Stage(room)
{
    public override int LeadingSide => firstSide;

    public override bool IsGame => false;

    public override void Welcome(Guest guest)
    {
        base.Welcome(guest);
        Room.Send(guest, StocMessage.DuelEnd);
    }

    public override void Left(Guest duelist) { }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body) => false;
}
