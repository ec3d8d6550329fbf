namespace Corvane3.Rules;

/// <summary>Something that happened, for effects to react to.</summary>
internal sealed class RaisedEvent
{
    public DuelEvent Event { get; private set; }

    public List<Card> Cards { get; } = [];

    /// <summary>How each of them had come to where it was then. It may have moved on since.</summary>
    public List<CardMove> Moves { get; } = [];

    /// <summary>The player it happened to.</summary>
    public int Player { get; private set; }

    public int Value { get; private set; }

    public Cause Cause { get; private set; }

    /// <summary>Things of the same moment happened at once.</summary>
    public int Moment { get; private set; }

    /// <summary>The last card that had come to its place when this began. Those that came later don't react to it.</summary>
    public int LastArrival { get; private set; }

    /// <summary>Effects that need no chain have reacted to it.</summary>
    public bool IsWatched { get; set; }

    /// <summary>Those of them that cannot wait for the end of a link have.</summary>
    public bool IsNoted { get; set; }

    public void Set(DuelEvent what, int player, int value, Cause cause, int moment, int lastArrival = int.MaxValue)
    {
        Cards.Clear();
        Moves.Clear();
        IsWatched = IsNoted = false;
        Event = what;
        Player = player;
        Value = value;
        Cause = cause;
        Moment = moment;
        LastArrival = lastArrival;
    }

    public void Add(Card card)
    {
        Cards.Add(card);
        Moves.Add(Event == DuelEvent.LeftField ? new CardMove(card.Place, Cause) : card.LastMove); // it has yet to leave
    }

    /// <summary>True if the effect's card was there to react to it.</summary>
    public bool Concerns(Effect effect) => Concerns(effect, effect.Card?.Arrival ?? 0);

    /// <param name="arrival">When the effect's card came to where it is used.</param>
    public bool Concerns(Effect effect, int arrival) => effect.OnlyOwnCard
        ? Cards.Count == 0 || Cards.Contains(effect.Card!)
        : effect.Card is not { } card || effect.SeesEarlier || effect.Range == 0 || !HasMissed(card, arrival) || IsSummonOf(card, arrival);

    /// <summary>True if it is the monster's own summon. It was in its zone before, and does not react to those that came with it.</summary>
    public bool IsSummonOf(Card card, int arrival) => Event == DuelEvent.SpecialSummoned && arrival > LastArrival && Cards.Contains(card);

    /// <summary>True if the card came to its place later, or was used up for the summon. A phase that has begun is still there.</summary>
    private bool HasMissed(Card card, int arrival) => (arrival > LastArrival && Event != DuelEvent.PhaseBegins)
        || (Event == DuelEvent.SpecialSummoned && Cards.Exists(summoned => summoned.MadeOf.Contains(card)));
}
