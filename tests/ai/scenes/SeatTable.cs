/*
 * Drives a GameClient over a loopback and keeps the list of cards put on the field. Tell and
 * Refresh write into one reused packet, and Deliver hands it to the client and ticks it. A
 * response comes back through Receive during that call and is stored in answer, so Ask can return
 * it at once. Call Start first, then Put for each card, then Refresh, since Put tells only a code
 * and a place.
 */
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>
/// Plays the server for one AI seat: puts cards on the field, tells what happens, asks, and takes the answer. All of it
/// goes as packets through the seat's own protocol handler. The AI moves first, so it is player 0 everywhere.
/// </summary>
internal sealed class SeatTable
{
    /// <summary>
    /// The fields in the record of a card that the AI may see; empty zones and hidden cards are
    /// written without them.
    /// </summary>
    private const Query Told =
        Query.Code | Query.Position | Query.Alias | Query.Type | Query.Level | Query.Rank | Query.Attribute | Query.Race |
        Query.Attack | Query.Defence | Query.BaseAttack | Query.BaseDefence | Query.Owner | Query.Status |
        Query.LScale | Query.RScale | Query.Link;

    /// <summary>
    /// Zones is the fixed number of records for a location, filled or not; 0 means as many as cards
    /// lie there. Two monsters still make 7 records, three hand cards make 3.
    /// </summary>
    private static readonly (CardLocation Location, int Zones)[] Places =
    [
        (CardLocation.Hand, 0), (CardLocation.MonsterZone, 7), (CardLocation.SpellZone, 8), (CardLocation.Grave, 0),
        (CardLocation.Removed, 0), (CardLocation.Extra, 0),
    ];

    private readonly NamedCards cards;
    private readonly List<SceneCard> lying = [];
    private readonly GameClient client;
    /// <summary>
    /// Must stay writable: it is a struct that is filled in place and passed by ref.
    /// </summary>
    private MessageWriter packet;
    private byte[] answer = [];

    public SeatTable(string deck, IEnumerable<NamedCard> cards, int seed = 1, Func<GameAI, Auton.Game.Duel, Executor>? executor = null)
    {
        this.cards = new NamedCards(cards);
        // The folder stays entered until the constructor ends, which covers both making and
        // starting the client.
        using var data = new DataFolder(Path.Combine(Repository.Root, "content", "data")).Enter();
        client = new GameClient(new AutonInfo { Deck = deck, Chat = false, Seed = seed }) { ExecutorFactory = executor };
        client.KSTR_StartLoopback(Receive);
    }

    public IReadOnlyList<SceneCard> Field => lying;

    public AnswerGuard Guard => client.Guard;

    /// <summary>Begins the duel. The decks hold enough for whatever comes.</summary>
    public void Start(int lifePoints = 8000, int enemyLifePoints = 8000, int deck = 40, int enemyDeck = 40) =>
        Tell(new Start(0, false, 5, lifePoints, enemyLifePoints, deck, 0, enemyDeck, 0));

    public void Put(SceneCard card)
    {
        // The list keeps the true code, even when the AI is told 0 for a hidden card.
        lying.Add(card);
        Tell(new Move(card.IsHiddenFromAI ? 0 : card.Code, default, card.Place, 0));
    }

    /// <summary>Tells the AI what all cards have become, as the server does before every prompt.</summary>
    public void Refresh()
    {
        for (var player = 0; player < 2; player++)
        {
            foreach (var (location, zones) in Places)
            {
                packet.Clear();
                packet.Packet(StocMessage.GameMsg);
                // The records follow this message in the same packet, so it may be delivered only
                // after the loop below has written them.
                packet.Message(new UpdateData(player, location, default));
                var there = lying.FindAll(card => card.Player == player && card.Location == location);
                // Records go by sequence, not by list order, and a gap is written as empty. Where
                // Zones is 0, sequences must run from 0 without gaps: a lone hand card at sequence
                // 3 gives one empty record and is itself left out.
                for (var i = 0; i < Math.Max(zones, there.Count); i++) WriteRecord(there.Find(card => card.Sequence == i));
                Deliver();
            }
        }
    }

    public void Tell<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        packet.Clear();
        packet.Packet(StocMessage.GameMsg);
        packet.Message(message);
        Deliver();
    }

    public void Tell(GameMessage message)
    {
        packet.Clear();
        packet.Packet(StocMessage.GameMsg);
        packet.Message(message);
        Deliver();
    }

    /// <summary>The answer in the rules' own bytes.</summary>
    public byte[] Ask<T>(in T prompt) where T : IMessage<T>, allows ref struct
    {
        // Cleared first, so that a prompt without a response gives an empty array and not the
        // previous answer.
        answer = [];
        Tell(prompt);
        return answer;
    }

    /// <summary>
    /// Judges the bytes passed in, not the stored answer, which the parameter hides. The cards are
    /// entered here because this check runs outside Deliver.
    /// </summary>
    public bool Accepts(ReadOnlySpan<byte> prompt, ReadOnlySpan<byte> answer)
    {
        using var known = NamedCardsManager.Enter(cards);
        return LegalAnswers.Accepts(prompt, answer);
    }

    /// <summary>What the seat would send if its executor failed.</summary>
    public byte[] PlainAnswer(ReadOnlySpan<byte> prompt)
    {
        using var known = NamedCardsManager.Enter(cards);
        var writer = new MessageWriter();
        LegalAnswers.WriteOne(prompt, ref writer);
        return writer.Written.ToArray();
    }

    /// <summary>The cards of this table are known until the returned object is disposed.</summary>
    public IDisposable Enter() => NamedCardsManager.Enter(cards);

    private void WriteRecord(SceneCard? card)
    {
        if (card == null)
        {
            CardQuery.WriteEmpty(ref packet);
            return;
        }
        if (card.IsHiddenFromAI)
        {
            CardQuery.WriteHidden(ref packet);
            return;
        }
        // Each open card needs a record among the table's cards, or the reads below fail on null.
        var data = cards.Find(card.Code)!;
        new CardQuery
        {
            Fields = Told, Code = card.Code, Place = card.Place, Alias = data.Alias, Type = data.Type, Level = data.Level,
            Attribute = data.Attribute, Race = data.Race, Attack = data.Attack, Defence = data.Defense, BaseAttack = data.Attack,
            BaseDefence = data.Defense, Owner = card.Player, LScale = data.LScale, RScale = data.RScale,
            LinkRating = data.HasType(CardType.Link) ? data.Level : 0, LinkMarker = data.LinkMarker, Status = card.IsNegated ? 1 : 0,
        }.Write(ref packet);
    }

    private void Deliver()
    {
        using var known = NamedCardsManager.Enter(cards);
        // ToArray gives the client its own copy, so packet can be cleared for the next message.
        client.KSTR_Receive(packet.Written.ToArray());
        client.Tick();
    }

    private void Receive(ReadOnlySpan<byte> payload)
    {
        // The first byte tells the kind of packet and is cut off; other kinds are dropped. The
        // rest is copied because a span cannot be kept beyond the call.
        if (payload[0] == (byte)CtosMessage.Response) answer = payload[1..].ToArray();
    }
}
