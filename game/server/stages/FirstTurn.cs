using ArcanSharp.Network.Enums;
using Corvane3.Net.FromClient;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>One player says which side begins.</summary>
internal sealed class FirstTurn(Room room, int side) : Stage(room)
{
    public override void Begin()
    {
        Room.Send(Room.CaptainOf(side), StocMessage.SelectTp);
        Await(() => Choose(goFirst: true));
    }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        if (id != CtosMessage.TpResult || guest != Room.CaptainOf(side)) return false;
        Choose(TpResult.Read(ref body).GoFirst);
        return true;
    }

    private void Choose(bool goFirst) => Room.EnterStage(new Dueling(Room, firstSide: goFirst ? side : 1 - side));
}
