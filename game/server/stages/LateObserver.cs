using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>An observer who is told what he has missed.</summary>
internal sealed class LateObserver(Guest guest, int observedPlayer) : IDuelAudience
{
    public int ObservedPlayer => observedPlayer;

    public bool Has(int viewer) => viewer == Viewer.Observer;

    public void Send(int viewer, ReadOnlySpan<byte> packet) => guest.Peer.Send(packet);

    public void BeforeAsking(int player) { }
}
