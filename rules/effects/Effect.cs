using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>One effect of a card, or of a player. Set only what it needs; the rest means "no limit".</summary>
internal sealed class Effect
{
    private const int MaxFreeUses = 5;

    public required EffectKind Kind { get; init; }

    /// <summary>The card it belongs to; null for an effect that stays on a player.</summary>
    public Card? Card { get; set; }

    /// <summary>The card whose effect it is: another one, if that has laid it on a player.</summary>
    public Card? Source { get => field ?? Card; init; }

    /// <summary>Who uses it while <see cref="Card"/> is null.</summary>
    public int Player { get; init; }

    /// <summary>Who of each team played when the effect was made, as bits: see <see cref="Side.Seat"/>.</summary>
    public int Seats { get; init; }

    /// <summary>Where its card has to lie, face-up if on the field. An effect without a range works on whatever becomes of its card.</summary>
    public CardLocation Range { get; init; } = CardLocation.Onfield;

    public DuelEvent Event { get; init; }

    /// <summary>It reacts to these just as to <see cref="Event"/>.</summary>
    public DuelEvent[] OtherEvents { get; init; } = [];

    /// <summary>The effect reacts only to what happened to its own card.</summary>
    public bool OnlyOwnCard { get; init; }

    /// <summary>It reacts to what happened before its card came to its place, too.</summary>
    public bool SeesEarlier { get; init; }

    /// <summary>A trigger that has to be used.</summary>
    public bool IsMandatory { get; init; }

    /// <summary>An optional trigger that is lost when something else happened after its event.</summary>
    public bool CanMissItsTiming { get; init; }

    /// <summary>It needs no chain, and does not even wait until the link is complete in which its event happens.</summary>
    public bool IsUrgent { get; init; }

    /// <summary>1 to 3: only something as fast can be chained to something fast.</summary>
    public int Speed { get; init; } = 1;

    public bool WorksInDamageStep { get; init; }

    /// <summary>Its card stays on the field after the chain, as continuous spells do.</summary>
    public bool CardStays { get; init; }

    /// <summary>The number of its text: code × 16 + n.</summary>
    public int Description { get; init; }

    /// <summary>When a player who wants few questions should be asked about it.</summary>
    public Timing GoodTimes { get; init; }

    /// <summary>How often a turn; 0 for no limit.</summary>
    public int UsesPerTurn { get; init; }

    /// <summary>
    /// The same for what costs nothing, too. Its player could go on for ever while it does nothing, as when its card is negated. The other one, who is shown
    /// each use and asked whether to respond, would run out of time.
    /// </summary>
    public int MaxUses => UsesPerTurn == 0 && IsFree ? MaxFreeUses : UsesPerTurn;

    /// <summary>Effects of one player with the same key share their uses, on whichever card they are.</summary>
    public int SharedUseKey { get; init; }

    /// <summary>A use counts although the activation was negated. What is limited to a number of activations is not used up then.</summary>
    public bool CountsWhenNegated { get; init; }

    /// <summary>A summon procedure lays its card on the other player's field.</summary>
    public bool SummonsToOther { get; init; }

    /// <summary>The cost of a summon procedure can take monsters from the field, and sees to it that they leave a zone.</summary>
    public bool CostMakesRoom { get; init; }

    public ProcedureQuestion Question { get; init; }

    public CardPosition SummonPosition { get; init; } = CardPosition.FaceUp;

    /// <summary>The number of monsters on the field below which the effect cannot be used, so that it need not be checked.</summary>
    public int MinMonsters { get; init; }

    /// <summary>Those monsters need this level, and tokens do not count; 0 for any.</summary>
    public int SameLevel { get; init; }

    /// <summary>A tuner and others among them need levels that add up to the card's own.</summary>
    public bool NeedsTunerSum { get; init; }

    /// <summary>Monsters with these levels are all that the procedure needs, so its script need not be asked.</summary>
    public bool NeedsOnlyLevels { get; init; }

    public Func<Activation, bool>? Condition { get; init; }

    /// <summary>Whether the costs can be paid and there is something to do it to.</summary>
    public Func<Activation, bool>? Possible { get; init; }

    public Func<Activation, Step>? Cost { get; init; }

    public Func<Activation, Step>? Target { get; init; }

    public Func<Activation, Step>? Operation { get; init; }

    /// <summary>What a continuous effect does.</summary>
    public Change Changes { get; init; }

    /// <summary>A continuous effect applies only while this holds.</summary>
    public Func<bool>? While { get; init; }

    /// <summary>Its <see cref="While"/> is being asked, and sees the duel without this effect.</summary>
    public bool IsBeingChecked { get; set; }

    /// <summary>The cards it changes; without it, only its own card.</summary>
    public Func<Card, bool>? AppliesTo { get; init; }

    /// <summary>The cards with which it keeps a player from doing something; without it, all.</summary>
    public Func<Card, int, bool>? Bars { get; init; }

    /// <summary>Protects only from these cards' effects, when this player uses them; without it, from all.</summary>
    public Func<Card, int, bool>? From { get; init; }

    /// <summary>True if the effect ends after the battle that is being fought.</summary>
    public bool EndsWithBattle { get; init; }

    /// <summary>The players it changes: 1 its owner, 2 the other one.</summary>
    public int Players { get; init; }

    public Func<Card, int>? Value { get; init; }

    /// <summary>What the effect would do, as bits that only cards give a meaning.</summary>
    public int Category { get; init; }

    /// <summary>The effect ends after the end phase of this turn; 0 if it stays.</summary>
    public int LastTurn { get; init; }

    /// <summary>The card with which the effect ends when that leaves the field.</summary>
    public Card? WhileOnField { get; init; }

    /// <summary>True if another effect has put it on its card or player for a while.</summary>
    public bool IsPassing => LastTurn > 0 || EndsWithBattle || WhileOnField is not null;

    public int AddedAt { get; set; }

    /// <summary>Orders the effects that set the same value: first what a card is by itself, then what others make of it, the newest last.</summary>
    public int Since => IsPassing || Card is null ? AddedAt : AppliesTo is null ? 0 : Card.OpenSince;

    /// <summary>What had been added to the value when this effect set it. That is part of the old value, and counts no more.</summary>
    public List<(Effect Addition, int Since)>? Outdated { get; set; }

    public int UsedInTurn { get; set; }

    /// <summary>The turn in which its player last canceled it. That is possible once a turn, or some duels would never end.</summary>
    public int TakenBackInTurn { get; set; }

    public int Uses { get; set; }

    /// <summary>The moment when the phase began in which the effect was last offered for it. It is not offered again in the same one.</summary>
    public int PhaseOffered { get; set; }

    public int Owner => Card?.Controller ?? Player;

    public bool ReactsTo(DuelEvent what) => what == Event || (OtherEvents.Length > 0 && OtherEvents.Contains(what));

    private bool IsFree => Cost is null && Event == DuelEvent.None && Kind is EffectKind.Ignition or EffectKind.Quick;
}
