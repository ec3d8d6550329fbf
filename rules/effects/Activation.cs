using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>One use of an effect: a link of the chain, or the question whether it could become one.</summary>
/// <param name="free">Where it goes back to when it is disposed.</param>
internal sealed class Activation(ManagedDuel duel, Stack<Activation> free) : IDisposable
{
    private readonly List<int> movesOfTargets = [];
    private int movesOfCard, arrivalOfCard, arrivals;

    public ManagedDuel Duel { get; } = duel;

    public Effect Effect { get; private set; } = null!;

    public int Player { get; private set; }

    /// <summary>What the effect reacts to; null when it needs no reason.</summary>
    public RaisedEvent? Event { get; private set; }

    /// <summary>1 for the first link of the chain.</summary>
    public int Link { get; set; }

    public CardGroup Targets { get; } = duel.Groups.Rent();

    /// <summary>Where the card lay when its effect was activated, with the player who did it.</summary>
    public ShortPlace From { get; private set; }

    /// <summary>What kind of card it is the effect of, as that was when the effect was activated.</summary>
    public CardType Type { get; set; }

    /// <summary>The level that its card had then, before it may have been its own price.</summary>
    public int Level { get; set; }

    public bool WasSpecialSummoned { get; set; }

    /// <summary>What it would do, as far as that was known when it was activated.</summary>
    public int Category { get; set; }

    /// <summary>The whole activation counts for nothing.</summary>
    public bool IsNegated
    {
        get;
        set
        {
            field = value;
            if (value && Effect.Kind == EffectKind.Activation && IsCardThere) Card.Set(CardStatus.PlayedInVain);
        }
    }

    /// <summary>The activation stands, but its effect does nothing.</summary>
    public bool IsDisabled { get; set; }

    /// <summary>A number that the effect can store between its parts.</summary>
    public int Label { get; set; }

    public Card Card => Effect.Card!;

    /// <summary>The card still lies where its effect was activated: it has neither left nor paid the cost with itself.</summary>
    public bool IsCardThere => Reaches(Card) && (Card.IsOnField || Card.Location == From.Location);

    public Cause Cause => new(Effect.Changes == Change.ReplacesDestruction ? MoveReason.Effect | MoveReason.Replace : MoveReason.Effect, Player, Effect.Source);

    public Cause CostCause => new(MoveReason.Cost, Player, Effect.Card);

    /// <summary>
    /// It comes from a card that lies among the spells and traps to stay, and does nothing without it. Not if the price was that card, or the monster that
    /// it was equipped to.
    /// </summary>
    public bool NeedsItsCard { get; private set; }

    /// <summary>Remembers where the card and the targets are. From now on they have to stay there.</summary>
    public void Remember()
    {
        movesOfCard = Card.Moves;
        NeedsItsCard = Effect.Kind == EffectKind.Activation ? Effect.CardStays : Card.IsIn(CardLocation.SpellZone) && !Duel.Orphans.Contains(Card);
        movesOfTargets.Clear();
        foreach (var target in Targets) movesOfTargets.Add(target.Moves);
        arrivals = Duel.Events.Arrivals;
    }

    /// <summary>The card has come to its place only after the effect was activated. Of what the effect reacts to, it is none any more.</summary>
    public bool HasComeSince(Card card) => card.Arrival > arrivals;

    /// <summary>Its card left the place from which it was used before the effect began to resolve. The effect does nothing to it any more.</summary>
    public bool HasLostCard { get; private set; }

    public void BeginSolving() => HasLostCard = Effect.Card is { } card && movesOfCard != card.Moves;

    /// <summary>True if the effect's card, or a target, still lies where it lay when the effect was activated.</summary>
    public bool Reaches(Card card)
    {
        for (var i = 0; i < movesOfTargets.Count; i++)
            if (Targets[i] == card) return movesOfTargets[i] == card.Moves;
        return card == Effect.Card && movesOfCard == card.Moves;
    }

    public void Dispose() => free.Push(this);

    public Activation Of(Effect effect, int player, RaisedEvent? happening)
    {
        (Effect, Player, Event) = (effect, player, happening);
        From = new ShortPlace(player, effect.Card?.Location ?? 0, effect.Card?.Sequence ?? 0);
        Link = 0;
        Label = 0;
        IsNegated = false;
        IsDisabled = false;
        HasLostCard = false;
        arrivals = int.MaxValue;
        Category = effect.Category;
        Targets.Clear();
        movesOfTargets.Clear();
        (movesOfCard, arrivalOfCard) = effect.Card is { } card ? (card.Moves, card.Arrival) : (0, 0);
        return this;
    }

    /// <summary>Lists the cards to which the event happened, and all others to which the same has happened since players could last respond.</summary>
    public void ListEventCards(CardGroup into)
    {
        if (Event is null) return;
        if (!Duel.Events.Current.Contains(Event)) ListCardsOf(Event, into);
        else
            foreach (var happening in Duel.Events.Current)
                if (IsAnswered(happening)) ListCardsOf(happening, into);
    }

    /// <summary>How the card had come to where it was when the event happened to it. It may have moved on since.</summary>
    public CardMove MoveOf(Card card)
    {
        if (Event is null || Effect.OnlyOwnCard) return card.LastMove;
        if (Event.Cards.IndexOf(card) is >= 0 and var index) return Event.Moves[index];
        if (!Duel.Events.Current.Contains(Event)) return card.LastMove;
        foreach (var happening in Duel.Events.Current)
            if (IsAnswered(happening) && happening.Cards.IndexOf(card) is >= 0 and var other) return happening.Moves[other];
        return card.LastMove;
    }

    /// <summary>True for the event itself and for others like it. What can miss its timing answers only the last of them.</summary>
    private bool IsAnswered(RaisedEvent happening) => happening == Event
        || (Effect.ReactsTo(happening.Event) && !Effect.OnlyOwnCard && (!Effect.CanMissItsTiming || happening.Moment == Event!.Moment)
            && happening.Concerns(Effect, arrivalOfCard));

    /// <summary>A card that was summoned together with others reacts to its own summon alone.</summary>
    private void ListCardsOf(RaisedEvent happening, CardGroup into)
    {
        if (Effect is { Card: { } itself, SeesEarlier: false } && happening.IsSummonOf(itself, arrivalOfCard)) into.Add(itself);
        else
            foreach (var card in happening.Cards) into.Add(card);
    }
}
