using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>One use of an effect: a link of the chain, or the question whether it could become one.</summary>
internal sealed class Activation(ManagedDuel duel)
{
    private readonly List<int> movesOfTargets = [];
    private int movesOfCard;

    public ManagedDuel Duel { get; } = duel;

    public Effect Effect { get; private set; } = null!;

    public int Player { get; private set; }

    /// <summary>What the effect reacts to; null when it needs no reason.</summary>
    public RaisedEvent? Event { get; private set; }

    /// <summary>The card was summoned together with others, and reacts to its own summon alone.</summary>
    public bool SeesOnlyItself { get; private set; }

    /// <summary>1 for the first link of the chain.</summary>
    public int Link { get; set; }

    public CardGroup Targets { get; } = duel.Groups.Rent();

    /// <summary>Where the card lay when its effect was activated, with the player who did it.</summary>
    public ShortPlace From { get; private set; }

    /// <summary>What kind of card it is the effect of, as that was when the effect was activated.</summary>
    public CardType Type { get; set; }

    /// <summary>What it would do, as far as that was known when it was activated.</summary>
    public int Category { get; set; }

    /// <summary>The whole activation counts for nothing.</summary>
    public bool IsNegated { get; set; }

    /// <summary>The activation stands, but its effect does nothing.</summary>
    public bool IsDisabled { get; set; }

    /// <summary>A number that the effect can store between its parts.</summary>
    public int Label { get; set; }

    public Card Card => Effect.Card!;

    /// <summary>The card still lies where its effect was activated: it has neither left nor paid the cost with itself.</summary>
    public bool IsCardThere => Reaches(Card) && (Card.IsOnField || Card.Location == From.Location);

    public Cause Cause => new(MoveReason.Effect, Player, Effect.Card);

    public Cause CostCause => new(MoveReason.Cost, Player, Effect.Card);

    /// <summary>It comes from a card that lies among the spells and traps to stay, and does nothing without it.</summary>
    public bool NeedsItsCard { get; private set; }

    /// <summary>Remembers where the card and the targets are. From now on they have to stay there.</summary>
    public void Remember()
    {
        movesOfCard = Card.Moves;
        NeedsItsCard = Effect.Kind == EffectKind.Activation ? Effect.CardStays : Card.IsIn(CardLocation.SpellZone);
        movesOfTargets.Clear();
        foreach (var target in Targets) movesOfTargets.Add(target.Moves);
    }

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

    public Activation Of(Effect effect, int player, RaisedEvent? happening)
    {
        (Effect, Player, Event) = (effect, player, happening);
        From = new ShortPlace(player, effect.Card?.Location ?? 0, effect.Card?.Sequence ?? 0);
        (Link, Label, IsNegated, IsDisabled, HasLostCard) = (0, 0, false, false, false);
        Category = effect.Category;
        SeesOnlyItself = effect.Card is { } card && happening is not null && !effect.SeesEarlier && Chain.IsOwnSummon(card, happening);
        Targets.Clear();
        movesOfTargets.Clear();
        movesOfCard = effect.Card?.Moves ?? 0;
        return this;
    }
}
