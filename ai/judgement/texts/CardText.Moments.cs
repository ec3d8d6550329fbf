namespace Auton.Game.AI;

/// <content>When and from where the card works, what it needs beside it, and what its player declares.</content>
internal sealed partial class CardText
{
    /// <summary>True if the card does something when it is played, and not only while it lies there.</summary>
    public bool ActsWhenPlayed { get; } = text.Says("When this card is activated", "Activate this card by");

    /// <summary>
    /// True if the card's own effect puts it on the field for good: a spell or trap that stays although it is neither continuous nor an equip card, or a
    /// monster that summons itself.
    /// </summary>
    public bool EndsUpOnField { get; } = text.Says("remains on the field", "Activate this card by", "equip this card", "Special Summon this card");

    /// <summary>True if the card's only effect needs an empty hand.</summary>
    public bool NeedsEmptyHand { get; } = text.Says("if you have no cards in your hand") && text.FindAll(Clause).Count == 1;

    /// <summary>True if the monster is kept in the hand, to be given up for its effect when the opponent acts.</summary>
    public bool AnswersFromHand { get; } = text.Fits(
        "(?:turn|(?:is activated|opponent activates|attack is declared|battles an? (?:opponent's )?monster)[^.:]*): "
        + "you can (?:discard this card|send this card from your hand to the Graveyard)");

    /// <summary>True if the effect lasts for one turn, of either player, and only matters in the opponent's.</summary>
    public bool AwaitsRival { get; } = text.Fits(@"(?i)either player's turn[^:]*: [^.]*[.;] (?:(?:for the rest of )?this turn, "
        + @"(?:each time your opponent|your opponent's monsters|cards that are added)|your opponent cannot [^.]* this turn\.)");

    /// <summary>True if the card does something in the graveyard, or on its way there.</summary>
    public bool WorksInGraveyard { get; } = text.Says("this card is in your Graveyard", "banish this card from your Graveyard") || text.Fits(SentToGraveyard);

    /// <summary>True if the card does something when it is destroyed.</summary>
    public bool WorksWhenDestroyed { get; } = text.Says("this card is destroyed", "this card is sent to the Graveyard", "this card is returned");

    /// <summary>True if all that it does then is to take cards from the opponent.</summary>
    public bool StrikesWhenDestroyed { get; } =
        text.Fits("this card is (?:destroyed|sent to the Graveyard): (?:you can )?(?:target|destroy) [^.;]*your opponent controls");

    /// <summary>True if the card goes back to the hand when it is destroyed.</summary>
    public bool ReturnsFromField { get; } = text.Says("this card is sent from the field to the Graveyard: you can return it to the hand");

    /// <summary>True if the card, back in the hand, can take an open monster from the opponent.</summary>
    public bool StrikesWhenReturned { get; } =
        text.Says("this card is returned from the field to the hand: you can target 1 face-up monster your opponent controls");

    /// <summary>True if the monster can go back to the hand by its own effect.</summary>
    public bool TakesItselfBack { get; } = text.Says("return this face-up card from the field to the hand");

    /// <summary>True if the monster can go back to the hand each time a turn ends.</summary>
    public bool MayLeaveAtEnd { get; } = text.Says("End Phase: you can return this card to the hand");

    /// <summary>True if the monster can turn itself face-down, or go back to the hand for something else.</summary>
    public bool HidesItself { get; } = text.Says("you can change this card to face-down", "you can return this face-up card to the hand;");

    /// <summary>True if an effect takes another card of its player back to the hand, and does no more.</summary>
    public bool OnlyTakesOwnBack { get; } = text.Says("you can return 1 other card you control to the hand.");

    /// <summary>The card that this one brings from the deck, if it does nothing else: a name, or "Field Spell" for any of them; else "".</summary>
    public string OnlyFetches { get; } =
        text.WordsAt("""^(?:You can discard this card; a|A)dd 1 "?((?<=")[^"]+|Field Spell)"? from your Deck to your hand\.$""");

    /// <summary>The set of the monster beside which the card does more than without it; else empty.</summary>
    public string HelpfulSet { get; } = text.WordsAt("""(?i)(?:\.|, then,) if you control an? "([^"]+)" monster,""");

    /// <summary>True if all that the card does without that monster is to gain life points.</summary>
    public bool OnlyHealsAlone { get; } = text.Fits("""(?i)^Gain \d+ LP(?:\.|, then,) if you control an? "[^"]+" monster,[^.]*\.$""");

    /// <summary>The damage that the card does to the opponent, if its text names all of it; else 0.</summary>
    public int FixedDamage { get; } = text.NumberAt(@"nflict (\d+) damage to your opponent(?! (?:for|x)\b)");

    /// <summary>True if the card lays another on a deck, and asks first whether on the top or else at the bottom.</summary>
    public bool ChoosesDeckEnd { get; } = text.Says("on the top or the bottom of its owner's Deck");

    public bool DeclaresAttribute { get; } = text.Says("Declare 1 Attribute");

    public bool DeclaresLevel { get; } = text.Says("Declare a Level");

    public bool DeclaresName { get; } = text.Says("Declare 1 card name");

    /// <summary>True if the card gives up one of the deck, to negate what has the same name.</summary>
    public bool DeclaresOwnName { get; } = text.Says("Declare the name of a card in your Deck");
}
