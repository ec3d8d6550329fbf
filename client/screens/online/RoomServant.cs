namespace Corvane3.UI;

/// <summary>The room in which a duel is agreed on.</summary>
public sealed class RoomServant() : UnbuiltServant("房间", "Room"), Corvane3.Net.IRoomHandler
{
    public override int Depth => 2;
}
