using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;

namespace Corvane3;

/// <summary>The state behind <see cref="TcpHelper"/> and the launchers; the program owns one.</summary>
public sealed class DuelLink(IRoomHandler handler) : IDisposable
{
    public DuelConnection Connection { get; } = new(handler);

    public DuelRecorder Record { get; } = new();

    /// <summary>The deck last submitted to the room.</summary>
    public Deck? Deck { get; set; }

    /// <summary>Its path in the deck library.</summary>
    public string DeckPath { get; set; } = "";

    public void Dispose() => Connection.Close();
}
