using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Chains and targets.</content>
public sealed partial class LogMessage
{
    /// <summary>The link that resolves; 0 outside of a chain's resolution.</summary>
    private int chainSolvingIndex;

    protected override Task GameMessage_Chaining(Chaining message)
    {
        var (code, place) = (message.Code, Setup.ToGps(message.Place));
        if (State.Chain.Count > 0) Add(new LogEntry.Chain(Loc.Text("Chain"), State.Chain.Count + 1, code, place));
        var card = CardAt(message.Place);
        var isPlayed = card is { cacheP.location: CardLocation.Hand } && card == lastMoveCard && place.location == CardLocation.SpellZone;
        var isScale = isPlayed && place.InPendulumSequence() && CardsManager.Get(code).HasType(CardType.Pendulum);
        lastMoveCard = null;
        return AddCard(isScale ? "Activate as Scale" : "Activate", code, isPlayed ? card!.cacheP : null, place);
    }

    protected override Task GameMessage_ChainSolving(ChainSolving message)
    {
        chainSolvingIndex = message.Link;
        if (LinkAt(message.Link) is not { } link) return Done;
        return Add(new LogEntry.Chain(Loc.Text("Resolving"), message.Link, link.Code, link.Card.p with { controller = link.Controller }));
    }

    protected override Task GameMessage_ChainSolved(ChainSolved message) =>
        State.HasLostTargets(message.Link) ? Add(new LogEntry.Note(Loc.Text("Nothing happens: the target is gone"))) : Done;

    protected override Task GameMessage_ChainEnd()
    {
        chainSolvingIndex = 0;
        return Add(new LogEntry.Chain(Loc.Text(State.Chain.Count > 1 ? "Chain ended" : "Resolved")));
    }

    protected override Task GameMessage_ChainNegated(ChainNegated message) =>
        LinkAt(message.Link) is { } link ? AddCard("Activation negated", link.Code, null, link.Card.p) : Done;

    protected override Task GameMessage_ChainDisabled(ChainDisabled message) =>
        LinkAt(message.Link) is { Card.negated: false } link ? AddCard("Effect negated", link.Code, null, link.Card.p) : Done;

    protected override Task GameMessage_RandomSelected(RandomSelected message) => AddTargets(FindAll(message.Cards));

    /// <summary>Scales that are named outside a chain announce a pendulum summon, and are no targets.</summary>
    protected override Task GameMessage_BecomeTarget(BecomeTarget message)
    {
        var cards = FindAll(message.Cards);
        return State.Chain.Count == 0 && cards.TrueForAll(State.InPendulumZone) ? Done : AddTargets(cards);
    }

    private Task AddTargets(List<GameCard> cards)
    {
        Add(new LogEntry.Note(Loc.Text("Target")));
        foreach (var card in cards) Add(new LogEntry.SingleCard("", card.data.Id, null, card.p) { Indented = true });
        return Done;
    }

    private List<GameCard> FindAll(ReadOnlySpan<CardPlace> places) => [.. places.ToArray().Select(Find).OfType<GameCard>()];

    private ChainLink? LinkAt(int number)
    {
        if (number >= 1 && number <= State.Chain.Count) return State.Chain[number - 1];
        Log.Warn("[Duel Log]: Chain index overflow.");
        return null;
    }

    private Task ResetState()
    {
        (chainSolvingIndex, lastMoveCard) = (0, null);
        return Done;
    }
}
