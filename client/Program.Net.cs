using Kestrel.Bot;

namespace Corvane3;

public sealed partial class Program
{
    private DuelLink? link;

    /// <summary>The duel connection and what belongs to it. Needs the room screen.</summary>
    public DuelLink Link => link ??= NewLink();

    /// <summary>Null while no online platform is set up.</summary>
    public IOnlineDecks? OnlineDecks { get; set; }

    /// <summary>The running or last series of the bot arena.</summary>
    internal ArenaRun? Arena { get; set; }

    private DuelLink NewLink()
    {
        var made = new DuelLink(room);
        made.Connection.Receiving += packet => DuelStateBus.OnHumanPacket(room.State.Self.Number, packet);
        return made;
    }
}
