using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Server;
using Kestrel.Bot;
using Kestrel.Services;

namespace Corvane3;

/// <summary>The state behind <see cref="TcpHelper"/> and the launchers: connection, local server, AI seats and duel record.</summary>
public sealed class DuelLink(IRoomHandler handler) : IDisposable
{
    /// <summary>The port that players know and that clients try first.</summary>
    public const int StandardPort = 7911;

    public DuelConnection Connection { get; } = new(handler);

    /// <summary>The game sets the server of the process here; tests and flows keep one of their own.</summary>
    public IDuelServer Server { get; set; } = ArcanServer.CreateServer();

    /// <summary>Where local rooms listen unless told otherwise; 0 is any free port. The game sets <see cref="StandardPort"/>.</summary>
    public int LocalPort { get; set; }

    /// <summary>The options of solo duels whose launch names none. Flows set the first seat here.</summary>
    public ServerOptions SoloServerOptions { get; set; } = new();

    public AiSeats Ai { get; } = new();

    public BotRoom Bots { get; } = new();

    public DuelRecorder Record { get; } = new();

    /// <summary>The deck last submitted to the room, and its name in the library.</summary>
    public (Deck Deck, DeckKey Key)? Submitted { get; set; }

    /// <summary>The last duel against the computer, for a retry.</summary>
    public (AiCommand Command, SoloOptions Options)? LastSolo { get; set; }

    /// <summary>The screen to which the duel leads back starts another one like it.</summary>
    public bool PlaysAgain { get; set; }

    /// <summary>A duel is being launched: whatever an earlier launch has declared for its duel (seats, field, statistics) is void.</summary>
    public event Action? HooksCleared;

    public void Update()
    {
        Ai.Update();
        Connection.Update();
    }

    /// <summary>Leaves nothing behind: no connection, AI seat, server or port.</summary>
    public void Close()
    {
        Connection.Close();
        Server.Stop(); // before the AIs go, or whoever plays against one would hear that it has given up
        Ai.StopAll();
    }

    public void Dispose() => Close();

    /// <summary>Tells the bots that are allowed to know it which deck the player is about to take into a duel.</summary>
    internal void AnnouncePlayerDeck(string deckPath)
    {
        DuelStateBus.Reset();
        DuelStateBus.RegisterSeatDeck(DuelStateBus.HumanSeatPrefix, deckPath);
    }

    internal void ClearHooks()
    {
        PlaysAgain = false;
        HooksCleared?.Invoke();
    }
}
