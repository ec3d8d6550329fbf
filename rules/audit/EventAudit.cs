using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Compares what effects react to with what players are told: whatever a message destroys, sends or turns up was destroyed, sent or turned up for effects, too.
/// Made before the duel begins.
/// </summary>
internal sealed class EventAudit
{
    private static readonly DuelEvent[] Compared =
    [
        DuelEvent.Destroyed, DuelEvent.SentToGrave, DuelEvent.Banished, DuelEvent.SentToHand, DuelEvent.Released, DuelEvent.Discarded, DuelEvent.Flipped,
    ];

    /// <summary>How much more often players were told of it.</summary>
    private readonly Dictionary<(DuelEvent What, int Code), int> unanswered = [];

    /// <summary>Its flip summon is declared, and can still be negated.</summary>
    private int declared;

    public EventAudit(ManagedDuel duel)
    {
        foreach (var what in Compared)
            duel.Effects.Add(new Effect
            {
                Kind = EffectKind.Watcher,
                Event = what,
                Range = 0,
                Operation = use =>
                {
                    foreach (var card in use.Event!.Cards) Count(what, card.Code, -1);
                    return default;
                },
            });
    }

    public void Hear(ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        switch ((GameMessage)message[0])
        {
            case GameMessage.Move: Hear(Move.Read(ref body)); break;
            case GameMessage.FlipSummoning: declared = FlipSummoning.Read(ref body).Code; break;
            case GameMessage.FlipSummoned: Count(DuelEvent.Flipped, declared, 1); break;
            case GameMessage.PosChange:
                var turned = PosChange.Read(ref body);
                if (turned.Place.IsFaceDown && (turned.Position & CardPosition.FaceUp) != 0 && turned.Place.IsIn(CardLocation.MonsterZone))
                    Count(DuelEvent.Flipped, turned.Code, 1);
                break;
        }
    }

    /// <summary>The first difference since the last call. Only while nothing is under way.</summary>
    public (DuelEvent What, int Code)? FindFault()
    {
        var fault = unanswered.Where(entry => entry.Value != 0).Select(entry => ((DuelEvent, int)?)entry.Key).FirstOrDefault();
        unanswered.Clear();
        return fault;
    }

    private void Hear(Move move)
    {
        var reason = (MoveReason)move.Reason;
        if ((reason & MoveReason.Destroy) != 0 && !move.To.IsIn(CardLocation.Onfield)) Count(DuelEvent.Destroyed, move.Code, 1);
        if ((reason & MoveReason.Release) != 0) Count(DuelEvent.Released, move.Code, 1);
        if ((reason & MoveReason.Discard) != 0) Count(DuelEvent.Discarded, move.Code, 1);
        if (move.To.IsOverlay) return;
        if (move.To.Location == CardLocation.Grave) Count(DuelEvent.SentToGrave, move.Code, 1);
        if (move.To.Location == CardLocation.Removed) Count(DuelEvent.Banished, move.Code, 1);
        if (move.To.Location == CardLocation.Hand) Count(DuelEvent.SentToHand, move.Code, 1);
    }

    private void Count(DuelEvent what, int code, int more) => unanswered[(what, code)] = unanswered.GetValueOrDefault((what, code)) + more;
}
