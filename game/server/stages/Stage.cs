using ArcanSharp.Network.Enums;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>What a room is busy with. It takes the packets that belong to it and says when the next stage begins.</summary>
internal abstract class Stage(Room room)
{
    protected Room Room { get; } = room;

    /// <summary>The side whose seats count from 0 in chat lines. While a duel is on screen, clients expect the side that moved first.</summary>
    public virtual int LeadingSide => 0;

    /// <summary>Runs once, when the room has turned to this stage.</summary>
    public virtual void Begin() { }

    /// <summary>False for a packet that has no place in this stage.</summary>
    public abstract bool Handle(Guest guest, CtosMessage id, ref MessageReader body);

    /// <summary>Admits a newcomer. Once the game has begun they can only watch.</summary>
    public virtual void Welcome(Guest guest)
    {
        Room.Admit(guest, TypeChange.Observer);
        Room.Send(guest, StocMessage.DuelStart);
    }

    /// <summary>Called when a duelist has left and the seat is empty already. Without them the game cannot go on.</summary>
    public virtual void Left(Guest duelist)
    {
        // Whoever stays has won; with this reason clients say so whatever player they take themselves for.
        Room.Broadcast(new Win(0, (int)WinReason.ConnectionLost));
        Room.Broadcast(StocMessage.DuelEnd);
        Room.EnterStage(new AfterDuel(Room));
    }

    /// <summary>Called when the room is done with this stage.</summary>
    public virtual void End() { }
}
