using System.Text.RegularExpressions;

namespace Auton.Game.AI;

/// <content>What the card costs its own player: life points, cards, or monsters.</content>
internal sealed partial class CardText
{
    private readonly Match tradeIn = text.Find(
        """Once per turn: you can (?:discard 1 (?:"([^"]+)" )?card|send 1 card from your hand to the Graveyard); draw 1 card""");

    private readonly Match trade = text.Find(
        """arget 1 (?:other |face-up )?(".+?" )?(?:card|monster) you control and 1 (?:card|monster) your opponent controls; (?:return|destroy|banish) them""");

    private readonly Match offering =
        text.Find("""ribute 1 (?:other )?(".+?" )?monster,? (?:then|and) target 1 card [^;]*; (?:return|destroy|banish) it""");

    private readonly Match price = text.Find(
        @"destroy 1 (?:other )?(?:\w+ )?monster in your hand or (?:face-up )?on your field|target 1 card you control and [^.]*destroy the first"
        + """|destroy 1 other (?<set>".+?" )?card you control or in your hand, then""");

    private readonly Match sent =
        text.Find(@"^Send 1 face-up (?:(?<race>[A-Z][a-z]+(?:-[A-Z][a-z]+)?) )?monster you control to the Graveyard; draw");

    private readonly Match ownDamage =
        text.Find(@"you take (?<fixed>\d+) damage|both players take damage equal to (?:(?<one>its ATK)|(?<half>half the total ATK))");

    private readonly bool negatesUse = text.Says("negate the activation", "negate the Summon or activation");
    private readonly bool paysQuarter = text.Says("pay a quarter of your LP");

    /// <summary>The life points that its effect costs, or 0.</summary>
    public int LifeCost { get; } = text.NumberAt(@"(?:\bpay (?:the price: )?|^Activate this card by paying )(\d+) LP");

    /// <summary>True if it costs that for each card that its player chooses.</summary>
    public bool PaysForEach { get; } = text.Says(" LP each.");

    /// <summary>The life points that the monster takes from whoever controls it, turn after turn.</summary>
    public int Upkeep { get; } = text.NumberAt(@"(?i)during your Standby Phase: take (\d+) damage");

    /// <summary>The damage that the card does to its own player, if its text names a number; else 0.</summary>
    public int OwnDamage => ownDamage.Groups["fixed"].Number ?? 0;

    /// <summary>True if the card hurts both players by the attack of a monster that it takes from the opponent.</summary>
    public bool SharesAttack => ownDamage.Groups["one"].Success;

    /// <summary>True if the card hurts both players by half the attack of all the opponent's monsters that stand upright.</summary>
    public bool SharesHalfOfAttacks => ownDamage.Groups["half"].Success;

    /// <summary>How many cards the effect draws, and sends away from its player's deck. 0 if it leaves a choice, or puts cards back there.</summary>
    public int TakenFromDeck { get; } = text.Says("●", "into the Deck", "on the bottom of", "on the top of") ? 0 : text.FindAll(
        @"(?i)(?<!they )\bdraw (?<count>\d+) cards?\b|(?:send|banish) the top (?:(?<count>\d+) )?cards? of (?:your|their) Deck"
        + @"|(?:add|send) (?<count>\d+) [^.:;]*from your Deck to (?:your hand|the Graveyard)").Sum(found => found.Groups["count"].Number ?? 1);

    /// <summary>True if the card can cost another one from its player's hand.</summary>
    public bool MayCostHand { get; } =
        text.Says("discard 1 card", "can send 1 card from your hand", "draw 1 card, then place 1 card from your hand");

    /// <summary>True if an effect of the card costs another one from the hand, and brings none in return.</summary>
    public bool CostsDiscard { get; } =
        text.Fits(@"(?i)(?:^|: you can |\. You can )discard 1 card(?:;|, then)(?![^.]*(?:Special Summon|to your hand|draw))");

    /// <summary>True if an effect, turn after turn, gives up a card of the hand to draw another, or may cost one by bad luck.</summary>
    public bool TradesIn => tradeIn.Success || text.Says("wrong, discard 1 card");

    /// <summary>The set that the card has to belong to, or "".</summary>
    public string SetTradedIn => tradeIn.Groups[1].Value;

    /// <summary>True if the card destroys, returns or banishes one of the player's own cards along with one of the opponent's.</summary>
    public bool TakesOneOfEach => trade.Success || CostsMonster;

    /// <summary>True if the own one has to be of the card's series.</summary>
    public bool TakesOwnSeries => trade.Groups[1].Success || offering.Groups[1].Success || price.Groups["set"].Success;

    /// <summary>True if the own one is a monster, tributed for the other.</summary>
    public bool CostsMonster => offering.Success;

    /// <summary>True if the effect begins by destroying a card of its player.</summary>
    public bool DestroysOwnFirst => price.Success;

    /// <summary>True if that card may lie in the hand.</summary>
    public bool DestroysFromHand => price.Value.Contains("your hand", StringComparison.Ordinal);

    /// <summary>True if the card tributes any one monster to bring another.</summary>
    public bool ReplacesMonster { get; } = text.Says("Tribute 1 monster; Special Summon 1");

    /// <summary>True if the card, worn by a monster, gives that up for one of Level 4 or lower.</summary>
    public bool TributesWearer { get; } = text.Says("Tribute the equipped monster; Special Summon 1 Level 4 or lower");

    /// <summary>True if the card, worn by a monster, gives that up to draw.</summary>
    public bool SendsWearer { get; } = text.Says("you can send it and this card to the Graveyard; draw");

    /// <summary>True if the card gives up a monster of its player to draw.</summary>
    public bool SendsMonster => sent.Success;

    /// <summary>True if the monster can be tributed to remove one of the opponent's.</summary>
    public bool TradesItself { get; } = text.Says("you can Tribute this card, then target 1 face-up monster your opponent controls;");

    /// <summary>True if the card pays with tokens for what it does.</summary>
    public bool SpendsToken { get; } = text.Fits("""Tribute 1 (?:"[^"]+ )?Token\b""");

    /// <summary>True if the monster can take any card of the opponent for a token, in the turn of its summon too.</summary>
    public bool TakesForToken { get; } = text.Says(
        "Tribute 1 Token, then target 1 card your opponent controls; destroy", "Tribute 1 Token and target 1 card your opponent controls; destroy");

    /// <summary>True if this is a monster that the card could give up to draw.</summary>
    public bool Sends(NamedCard monster) => SendsMonster && IsInGroup(sent, monster);

    /// <summary>The life points, of so many left, that it costs to negate a summon or an activation with the card; else 0.</summary>
    public int NegationPrice(int lifePoints) => !negatesUse ? 0 : paysQuarter ? lifePoints / 4 : LifeCost;
}
