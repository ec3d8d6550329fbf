using System.Globalization;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Kestrel.Bot;

namespace Auton.Game.AI;

/// <summary>Guesses from a card's English text, for cards without an effect model. The text is read once: the answers are asked for all the time.</summary>
internal sealed partial class CardText(string text)
{
    /// <summary>A group of monsters, the player's own or those of both sides, as a pattern.</summary>
    private const string MonsterGroup = @"(?<own>Your )?(?:Level (?<level>\d) (?<lower>or lower) )?(?:""(?<set>[^""]+)"" )?"
        + @"(?:(?<race>[A-Z][a-z]+(?:-[A-Z][a-z]+)?) )?monsters (?<own>you control )?";

    private static readonly string[] EffectVerbs = ["destroy", "return", "banish", "negate", "discard", "tribute", "shuffle"];

    private readonly bool removes = HasAny(text, "destroy", "return", "banish");
    private readonly bool namesEnemy = HasAny(text, "your opponent controls", "opponent's", "they control");
    private readonly bool namesField = HasAny(text, "on the field");
    private readonly bool namesMonsters = HasAny(text, "monster"), namesBackrow = Backrow().IsMatch(text);
    private readonly bool hitsAll = HasAny(text, "all ", "destroy as many");
    private readonly bool sparesItself = HasAny(text, "all other"), sparesNormalSummons = HasAny(text, "other Special Summoned");
    private readonly bool takesSetCard = HasAny(text, "return 1 Set card");
    private readonly bool hitsWhereItPoints = HasAny(text, "destroy 1 monster this card points to");
    private readonly bool keepsTrapsOff = HasAny(text, "unaffected by Trap effects"), favoursNormal = HasAny(text, "If it is a Normal Monster");
    private readonly bool pierces = HasAny(text, "piercing battle damage"), namesWearer = HasAny(text, "equipped monster", "is equipped to a monster");
    private readonly bool negatesUse = HasAny(text, "negate the activation", "negate the Summon or activation");
    private readonly bool forbidsBattle = HasAny(text, "opponent cannot enter the Battle Phase");
    private readonly bool paysQuarter = HasAny(text, "pay a quarter of your LP");
    private readonly Match taken = Find(TakenTarget(), text), trade = Find(Trade(), text), offering = Find(Offering(), text);
    private readonly Match price = Find(SelfDestruction(), text), tradeIn = Find(TradeIn(), text), ownDamage = Find(SelfDamage(), text);
    private readonly Match equipGain = Find(Equipped(), text), groupGain = Find(Group(), text), shield = Find(Shield(), text);
    private readonly Match kinGain = Find(KinGain(), text);
    private readonly Match turnGain = Find(BoostOfTurn(), text), sent = Find(Sent(), text);
    private readonly Match call = Find(Call(), text), revival = Find(Revival(), text), directAttack = Find(DirectAttack(), text);
    private readonly Match battleGain = Find(BattleGain(), text), guard = Find(Guard(), text), fallenAttack = Find(FallenAttack(), text);

    private readonly bool waits = Clause().Matches(text) is { Count: > 0 } clauses
        && clauses.All(clause => Elsewhere().IsMatch(clause.Value) || SentToGraveyard().IsMatch(clause.Value));
    private readonly string[] clearings = [.. Clearing().Matches(text).Select(effect => effect.Groups["when"].Value)];
    private readonly Lazy<CardText[]> effects = new(() => Split(text));

    public enum Arrival { DoesNothing, Fetches, FillsGraveyard, BringsToken, Revives, HitsMonster, HitsSpell }

    /// <summary>What the monster does when it is normal summoned.</summary>
    public Arrival WhenSummoned { get; } = NormalSummoned().Match(text).Groups[1].Value switch
    {
        var effect when HasAny(effect, "from your Deck", "from your hand or Deck") => Arrival.Fetches,
        var effect when HasAny(effect, "of your Deck to the Graveyard") => Arrival.FillsGraveyard,
        var effect when HasAny(effect, " Token") => Arrival.BringsToken,
        var effect when HasAny(effect, "in your Graveyard") => Arrival.Revives,
        var effect when !HasAny(effect, "your opponent controls") => Arrival.DoesNothing,
        var effect => HasAny(effect, "Spell or Trap") ? Arrival.HitsSpell : Arrival.HitsMonster,
    };

    /// <summary>True if the monster brings another from the hand, when it is normal summoned or once in each turn.</summary>
    public bool CallsFromHand => call.Success;

    public string[] Verbs { get; } = Array.FindAll(EffectVerbs, verb => HasAny(text, verb));

    /// <summary>True if the card does something when it is turned up, and not also when it is summoned.</summary>
    public bool IsFlipTrigger { get; } = text.StartsWith("FLIP:", StringComparison.Ordinal)
        || (HasAny(text, "flipped face-up") && !HasAny(text, "Normal Summoned or flipped face-up"));

    /// <summary>What it does then, or null if the text does not tell.</summary>
    public EffectModel? WhenFlipped { get; } = FlipText.Read(text);

    /// <summary>The set of the fallen monster that it brings back, or "".</summary>
    public string SetRevivedByFlip { get; } = FlipText.RevivedSet(text);

    public bool HasSeveralEffects { get; } = Clause().Count(text) > 1 || HasAny(text, "only use each effect of", "only use 1 effect of");

    /// <summary>What the text says of one of several effects; all of it if there is none of that number.</summary>
    /// <param name="number">Counted from 0. A card names its effects in the same order.</param>
    public CardText Effect(int number) => effects.Value.ElementAtOrDefault(number) ?? this;

    public override string ToString() => text;

    public bool AttacksDirectly => directAttack.Success;

    /// <summary>True if the monster attacks a second time in each battle phase.</summary>
    public bool AttacksTwice { get; } = SecondAttack().IsMatch(text);

    /// <summary>What the monster has in attack for each fallen card of <see cref="SetOfFallen"/>, and for nothing else; or 0.</summary>
    public int AttackForFallen => NumberIn(fallenAttack.Groups[1]) ?? 0;

    public string SetOfFallen => fallenAttack.Groups[2].Value;

    public bool AnswersAttack { get; } = HasAny(text, "declares an attack", "declares a direct attack");

    /// <summary>True if the monster's attacks hurt the opponent through a defender.</summary>
    public bool Pierces => pierces && !LetsWearerPierce && SetMadeToPierce.Length == 0;

    /// <summary>True if those of the monster that wears the card do.</summary>
    public bool LetsWearerPierce => pierces && namesWearer;

    /// <summary>The set of the player's monsters whose attacks do so for a turn, once the card's effect is used; else "".</summary>
    public string SetMadeToPierce { get; } = PiercingSet().Match(text).Groups[1].Value;

    /// <summary>True if no battle of the monster destroys anybody.</summary>
    public bool FightsInVain { get; } = HasAny(text, "Neither this card nor the monster it battles is destroyed");

    /// <summary>True if the card answers an attack, and does nothing unless it can reach the attacker.</summary>
    public bool StopsAttacker { get; } = HasAny(text, "declares an attack") && HasAny(text, "negate the attack", "the attacking monster");

    /// <summary>True if the card negates the effect that it answers, or destroys the card that has it, whoever has used that.</summary>
    public bool NegatesAnybody { get; } =
        (HasAny(text, "is activated") && HasAny(text, "negate that effect", "negate the activation", "negate the Summon or activation"))
        || (HasAny(text, "on the field activates its effect") && HasAny(text, "destroy that card"));

    /// <summary>True if the card also negates what its target has activated: then it can come in time for a spell that leaves anyway.</summary>
    public bool NegatesTarget { get; } = HasAny(text, "negate what it has activated");

    /// <summary>How many cards the effect draws, and sends away from its player's deck. 0 if it leaves a choice, or puts cards back there.</summary>
    public int TakenFromDeck { get; } = HasAny(text, "●", "into the Deck", "on the bottom of", "on the top of") ? 0
        : FromDeck().Matches(text).Sum(taken => NumberIn(taken.Groups["count"]) ?? 1);

    /// <summary>True if the card can cost another one from its player's hand.</summary>
    public bool MayCostHand { get; } =
        HasAny(text, "discard 1 card", "can send 1 card from your hand", "draw 1 card, then place 1 card from your hand");

    /// <summary>True if an effect of the card costs another one from the hand, and brings none in return.</summary>
    public bool CostsDiscard { get; } = DiscardCost().IsMatch(text);

    /// <summary>True if an effect, turn after turn, gives up a card of the hand to draw another, or may cost one by bad luck.</summary>
    public bool TradesIn => tradeIn.Success || HasAny(text, "wrong, discard 1 card");

    /// <summary>The set that the card has to belong to, or "".</summary>
    public string SetTradedIn => tradeIn.Groups[1].Value;

    /// <summary>Beside the card of this name, it destroys whoever battles its player's monsters; else "".</summary>
    public string GuardsBeside => guard.Groups["beside"].Value;

    /// <summary>The lowest level of the monsters that it guards so, or 0.</summary>
    public int GuardedLevel => NumberIn(guard.Groups["level"]) ?? 0;

    /// <summary>True if the card's only effect needs an empty hand.</summary>
    public bool NeedsEmptyHand { get; } = HasAny(text, "if you have no cards in your hand") && Clause().Count(text) == 1;

    /// <summary>True if the monster is kept in the hand, to be given up for its effect when the opponent acts.</summary>
    public bool AnswersFromHand { get; } = HandAnswer().IsMatch(text);

    /// <summary>True if the effect lasts for one turn, of either player, and only matters in the opponent's.</summary>
    public bool AwaitsRival { get; } = Watch().IsMatch(text);

    /// <summary>True if the monster can go back to the hand by its own effect.</summary>
    public bool TakesItselfBack { get; } = HasAny(text, "return this face-up card from the field to the hand");

    /// <summary>True if an effect takes another card of its player back to the hand, and does no more.</summary>
    public bool OnlyTakesOwnBack { get; } = HasAny(text, "you can return 1 other card you control to the hand.");

    /// <summary>True if the monster can go back to the hand each time a turn ends.</summary>
    public bool MayLeaveAtEnd { get; } = HasAny(text, "End Phase: you can return this card to the hand");

    /// <summary>True if the monster brings its player something at the end of the turn in which he summons it.</summary>
    public bool RewardsSummon { get; } = HasAny(text, "End Phase, if this card was Normal Summoned this turn");

    /// <summary>True if the card, while it lies open, brings its player something for a normal summon.</summary>
    public bool PaysForSummon { get; } = SummonReward().IsMatch(text);

    /// <summary>True if the monster returns spells and traps of either side when it is summoned.</summary>
    public bool ReturnsSpellsOnArrival { get; } = HasAny(text, "Summoned: you can return up to 2 Spells and Traps on the field to the hand");

    /// <summary>True if the card allows a second normal summon.</summary>
    public bool GrantsSummon { get; } = HasAny(text, "in addition to your Normal Summon");

    /// <summary>True if the card brings one of the bot's monsters for this turn only.</summary>
    public bool LendsOwn { get; } = HasAny(text, "Special Summon") && HasAny(text, "During the End Phase: return it to the hand");

    /// <summary>True if the card takes a monster from the opponent for this turn only.</summary>
    public bool BorrowsEnemy { get; } = HasAny(text, "take control of it until the End Phase");

    /// <summary>True if what it takes cannot attack meanwhile.</summary>
    public bool BorrowsTired { get; } = HasAny(text, "take control of it until the End Phase. It cannot attack this turn");

    /// <summary>The highest attack that a target of the card may have.</summary>
    public int TargetLimit { get; } = NumberIn(Limit().Match(text).Groups[1]) ?? int.MaxValue;

    /// <summary>True if the card makes a monster stronger until the end of the turn.</summary>
    public bool BoostsForTurn => turnGain.Success;

    /// <summary>The attack that it gains then, or 0 if the text names no number.</summary>
    public int GainForTurn => NumberIn(turnGain.Groups[1]) ?? 0;

    /// <summary>True if the card makes a monster of the opponent weaker until the end of the turn.</summary>
    public bool WeakensForTurn { get; } = HasAny(text, "you can target 1 face-up monster your opponent controls; halve its ATK until the end of this turn",
        "you can target 1 face-up monster your opponent controls; its ATK becomes 0 until the end of this turn");

    /// <summary>True if the card takes all attack from a monster of the opponent, for good.</summary>
    public bool DrainsAttack { get; } = HasAny(text, "arget 1 face-up monster your opponent controls; its ATK becomes 0.");

    /// <summary>True if the card keeps the opponent's monsters from attacking, for this turn or longer.</summary>
    public bool ForbidsAttacks => ForbidsAttacksNow || forbidsBattle;

    /// <summary>True if it does so for this turn only.</summary>
    public bool ForbidsAttacksNow { get; } = HasAny(text, "your opponent controls cannot attack this turn", "Attribute cannot attack this turn");

    /// <summary>True if the opponent's monsters cannot attack for as long as the card lies there.</summary>
    public bool KeepsPeace { get; } = HasAny(text, "your opponent controls cannot attack.");

    /// <summary>True if the card costs its own player the battle phase of this turn.</summary>
    public bool CostsBattle { get; } = HasAny(text, "You cannot enter the Battle Phase");

    /// <summary>True if the effect keeps its own monster from attacking in the same turn.</summary>
    public bool CostsOwnAttack { get; } = HasAny(text, "and this card cannot attack this turn");

    /// <summary>True if the card destroys, returns or banishes one of the player's own cards along with one of the opponent's.</summary>
    public bool TakesOneOfEach => trade.Success || CostsMonster;

    /// <summary>True if the own one has to be of the card's series.</summary>
    public bool TakesOwnSeries => trade.Groups[1].Success || offering.Groups[1].Success || price.Groups["set"].Success;

    /// <summary>True if the own one is a monster, tributed for the other.</summary>
    public bool CostsMonster => offering.Success;

    /// <summary>True if each player gives the other one a monster of his choice.</summary>
    public bool SwitchesControl { get; } = HasAny(text, "switch control of both", "give control of it to your opponent");

    /// <summary>True if the monster comes from the hand when another one goes back there.</summary>
    public bool TakesPlaceOfOwn { get; } = HasAny(text, "monster you control to the hand; Special Summon this card from your hand");

    /// <summary>True if the monster comes from the hand for another card of its player, which it destroys.</summary>
    public bool DestroysOwnToCome { get; } = HasAny(text, "you control; destroy it, and Special Summon this card from your hand");

    /// <summary>True if the card negates the effects of those monsters of the opponent that have a counter.</summary>
    public bool NegatesMarked { get; } = HasAny(text, "Negate the effects of face-up monsters your opponent controls that have a");

    /// <summary>True if the card places a counter on any one monster.</summary>
    public bool MarksMonster { get; } = HasAny(text, "Counter on 1 face-up monster on the field");

    /// <summary>True if the card turns any one monster between attack and defense position.</summary>
    public bool TurnsMonster { get; } = HasAny(text, "monster on the field; change its battle position");

    /// <summary>True if the card negates the effects of any one other monster.</summary>
    public bool NegatesMonster { get; } = HasAny(text, "target 1 other face-up Effect Monster; negate its effects");

    /// <summary>True if the card negates the effects of any one monster of the opponent, and does no more to it.</summary>
    public bool NegatesRival { get; } = HasAny(text, "monster your opponent controls; negate its effects until the end of this turn.");

    /// <summary>True if the card, when it was set, also negates the spells and traps in its column.</summary>
    public bool NegatesColumn { get; } = HasAny(text, "Spells and Traps in its column");

    /// <summary>True if no monster's effects work for as long as the card lies open.</summary>
    public bool NegatesAllMonsters { get; } = HasAny(text, "Negate the effects of all face-up monsters on the field.");

    /// <summary>True if the card pays for attack that lasts for one battle.</summary>
    public bool BoostsForBattle { get; } = PaidBattleBoost().IsMatch(text);

    /// <summary>True if that also helps a monster that defends itself.</summary>
    public bool BoostsDefense { get; } = HasAny(text, "ATK and DEF for that battle");

    /// <summary>True if the monsters that the card brings leave when this turn ends.</summary>
    public bool BringsGuests { get; } = HasAny(text, "Special Summon") && HasAny(text, "Banish them during the End Phase");

    /// <summary>The set that they have to belong to, or "".</summary>
    public string GuestSet { get; } = Guests().Match(text).Groups[1].Value;

    /// <summary>True if the card lays another on a deck, and asks first whether on the top or else at the bottom.</summary>
    public bool ChoosesDeckEnd { get; } = HasAny(text, "on the top or the bottom of its owner's Deck");

    /// <summary>True if the card destroys face-up monsters only.</summary>
    public bool HitsOnlyOpen { get; } =
        HasAny(text, "destroy all face-up monsters", "destroy the face-up monster", "face-up monster your opponent controls; destroy it");

    /// <summary>True if no battle destroys the monster that wears the equip spell.</summary>
    public bool SavesWearer { get; } = HasAny(text, "equipped monster cannot be destroyed by battle");

    /// <summary>True if no effect destroys the monster that wears the card, or that it holds.</summary>
    public bool ShieldsWearer { get; } = HasAny(text, "equipped monster", "When that monster leaves the field")
        && HasAny(text, "It cannot be destroyed by card effects", "and cannot be destroyed by card effects");

    /// <summary>True if the monster that wears the equip spell is a little stronger than the attack of whoever it battles, and never stronger.</summary>
    public bool MatchesRival { get; } = HasAny(text, "its ATK becomes that monster's ATK + 100");

    /// <summary>True if the monster gains something by each equip spell.</summary>
    public bool CountsEquips { get; } = HasAny(text, "for each Equip Spell");

    /// <summary>The attack that the monster gains for the equip spell that it takes up when it comes.</summary>
    public int GainFromArms { get; } = NumberIn(Armed().Match(text).Groups[1]) ?? 0;

    /// <summary>True if the card does something in the graveyard, or on its way there.</summary>
    public bool WorksInGraveyard { get; } = HasAny(text, "this card is in your Graveyard", "banish this card from your Graveyard")
        || SentToGraveyard().IsMatch(text);

    /// <summary>
    /// True if the card has effects, and a monster that stays on the field has no use for them, apart from <see cref="WhenSummoned"/> and those whom it calls
    /// from the hand.
    /// </summary>
    public bool IsIdleOnField => waits && !AttacksDirectly && (WhenSummoned != Arrival.DoesNothing || !HasAny(text, "this card is Normal ")
        || (CallsFromHand && !HasAny(text, "from your hand or Graveyard")));

    /// <summary>True if the monster, in the turn in which it is special summoned, could clear the way for its attack, or become strong enough.</summary>
    /// <param name="isCalled">An effect brings it, so what it does after another kind of summon does not count.</param>
    public bool ClearsWay(bool isCalled) => clearings.Any(when => !isCalled || !HasAny(when, "Summoned") || HasAny(when, "Special Summoned"));

    /// <summary>True if the card does something when it is destroyed.</summary>
    public bool WorksWhenDestroyed { get; } = HasAny(text, "this card is destroyed", "this card is sent to the Graveyard", "this card is returned");

    /// <summary>True if the card goes back to the hand when it is destroyed.</summary>
    public bool ReturnsFromField { get; } = HasAny(text, "this card is sent from the field to the Graveyard: you can return it to the hand");

    /// <summary>True if all that it does then is to take cards from the opponent.</summary>
    public bool StrikesWhenDestroyed { get; } = LastStrike().IsMatch(text);

    /// <summary>True if the card, back in the hand, can take an open monster from the opponent.</summary>
    public bool StrikesWhenReturned { get; } =
        HasAny(text, "this card is returned from the field to the hand: you can target 1 face-up monster your opponent controls");

    /// <summary>The attack that the card, while it lies open, gives to a group of its player's monsters; 0 if the text names no simple one.</summary>
    public int GroupGain => NumberIn(groupGain.Groups["gain"]) ?? 0;

    /// <summary>True if the card, while it lies open, strengthens monsters of the opponent as well.</summary>
    public bool BoostsBothSides => kinGain.Success || (GroupGain > 0 && !groupGain.Groups["own"].Success);

    /// <summary>True if the card, while it lies open, keeps effects from destroying a group of its player's monsters.</summary>
    public bool ShieldsOthers => shield.Success;

    public bool DeclaresAttribute { get; } = HasAny(text, "Declare 1 Attribute");

    public bool Bounces { get; } = HasAny(text, "to the hand");

    /// <summary>The set of the monster that the card either strengthens or, from the graveyard, revives; else empty.</summary>
    public string RevivedSet { get; } = Revived().Match(text).Groups[1].Value;

    /// <summary>The set of the monster that the card revives, or "" if it may be any; null if the card does not begin with that.</summary>
    public string? SetBroughtBack { get; } = BroughtBack().Match(text) is { Success: true } found ? found.Groups[1].Value : null;

    /// <summary>True if the monster can summon itself at no cost.</summary>
    public bool ComesFreely { get; } = HasAny(text, ": you can Special Summon this card");

    /// <summary>The set of the monster beside which the card does more than without it; else empty.</summary>
    public string HelpfulSet { get; } = MoreBeside().Match(text).Groups[1].Value;

    /// <summary>True if all that the card does without that monster is to gain life points.</summary>
    public bool OnlyHealsAlone { get; } = HealsAlone().IsMatch(text);

    public bool IsFusionSpell { get; } = HasAny(text, "Fusion Summon 1");

    public bool FusesHand { get; } = HasAny(text, "from your hand or field");

    public bool FusesGraveyard { get; } = HasAny(text, "field or Graveyard", "or either Graveyard", "from your Graveyard as material");

    public bool FusesDeck { get; } = HasAny(text, "hand, Deck or field", "hand or Deck as material");

    public bool IsRitualSpell { get; } = HasAny(text, "This card is used to Ritual Summon");

    public bool DeclaresLevel { get; } = HasAny(text, "Declare a Level");

    public bool DeclaresName { get; } = HasAny(text, "Declare 1 card name");

    /// <summary>True if the card gives up one of the deck, to negate what has the same name.</summary>
    public bool DeclaresOwnName { get; } = HasAny(text, "Declare the name of a card in your Deck");

    /// <summary>True if the card does something when it is played, and not only while it lies there.</summary>
    public bool ActsWhenPlayed { get; } = HasAny(text, "When this card is activated", "Activate this card by");

    /// <summary>
    /// True if the card's own effect puts it on the field for good: a spell or trap that stays although it is neither continuous nor an equip card, or a
    /// monster that summons itself.
    /// </summary>
    public bool EndsUpOnField { get; } = HasAny(text, "remains on the field", "Activate this card by", "equip this card", "Special Summon this card");

    /// <summary>The life points that its effect costs, or 0.</summary>
    public int LifeCost { get; } = NumberIn(PaidLife().Match(text).Groups[1]) ?? 0;

    /// <summary>True if it costs that for each card that its player chooses.</summary>
    public bool PaysForEach { get; } = HasAny(text, " LP each.");

    /// <summary>How many cards of the hand, field or extra deck the monster costs when it summons itself, or 0.</summary>
    public int CardsToCome { get; } = NumberIn(Toll().Match(text).Groups[1]) ?? 0;

    /// <summary>The damage that the card does to its own player, if its text names a number; else 0.</summary>
    public int OwnDamage => NumberIn(ownDamage.Groups["fixed"]) ?? 0;

    /// <summary>True if the card hurts both players by the attack of a monster that it takes from the opponent.</summary>
    public bool SharesAttack => ownDamage.Groups["one"].Success;

    /// <summary>True if the card hurts both players by half the attack of all the opponent's monsters that stand upright.</summary>
    public bool SharesHalfOfAttacks => ownDamage.Groups["half"].Success;

    /// <summary>The damage that the card does to the opponent, if its text names all of it; else 0.</summary>
    public int FixedDamage { get; } = NumberIn(SetDamage().Match(text).Groups[1]) ?? 0;

    /// <summary>True if the card turns all of the opponent's monsters to defense position.</summary>
    public bool TurnsRivalsDown { get; } = HasAny(text, "Attack Position monsters your opponent controls to Defense Position");

    /// <summary>True if the monster can turn itself face-down, or go back to the hand for something else.</summary>
    public bool HidesItself { get; } = HasAny(text, "you can change this card to face-down", "you can return this face-up card to the hand;");

    /// <summary>True if the monster can be tributed to remove one of the opponent's.</summary>
    public bool TradesItself { get; } = HasAny(text, "you can Tribute this card, then target 1 face-up monster your opponent controls;");

    /// <summary>True if the card turns all of the opponent's monsters face-down.</summary>
    public bool TurnsFaceDown { get; } = HasAny(text, "change all face-up monsters your opponent controls to face-down");

    /// <summary>True if the effect begins by destroying a card of its player.</summary>
    public bool DestroysOwnFirst => price.Success;

    /// <summary>True if that card may lie in the hand.</summary>
    public bool DestroysFromHand => price.Value.Contains("your hand", StringComparison.Ordinal);

    /// <summary>True if the card, worn by a monster, gives that up for one of Level 4 or lower.</summary>
    public bool TributesWearer { get; } = HasAny(text, "Tribute the equipped monster; Special Summon 1 Level 4 or lower");

    /// <summary>True if the card, worn by a monster, gives that up to draw.</summary>
    public bool SendsWearer { get; } = HasAny(text, "you can send it and this card to the Graveyard; draw");

    /// <summary>True if the card gives up a monster of its player to draw.</summary>
    public bool SendsMonster => sent.Success;

    /// <summary>True if the card tributes any one monster to bring another.</summary>
    public bool ReplacesMonster { get; } = HasAny(text, "Tribute 1 monster; Special Summon 1");

    /// <summary>The card that this one brings from the deck, if it does nothing else: a name, or "Field Spell" for any of them; else "".</summary>
    public string OnlyFetches { get; } = Fetched().Match(text).Groups[1].Value;

    /// <summary>The level of the monsters that need no tributes while the card lies open, or 0.</summary>
    public int FreeLevel { get; } = NumberIn(Freed().Match(text).Groups[1]) ?? 0;

    /// <summary>The attack that the monster is left with when it is normal summoned, which then takes no tributes; or 0.</summary>
    public int AttackWhenSummoned { get; } = NumberIn(Untributed().Match(text).Groups[1]) ?? 0;

    /// <summary>The damage that the card does to the opponent for each summon.</summary>
    public int DamageForSummon { get; } = NumberIn(SummonDamage().Match(text).Groups[1]) ?? 0;

    /// <summary>True if the card pays with tokens for what it does.</summary>
    public bool SpendsToken { get; } = TokenCost().IsMatch(text);

    /// <summary>True if the monster can take any card of the opponent for a token, in the turn of its summon too.</summary>
    public bool TakesForToken { get; } = HasAny(
        text, "Tribute 1 Token, then target 1 card your opponent controls; destroy", "Tribute 1 Token and target 1 card your opponent controls; destroy");

    /// <summary>The set of the monster that comes to the opponent's field while he has none of that set; else "".</summary>
    public string SetSentOver { get; } = SentOver().Match(text).Groups[1].Value;

    /// <summary>True if the monster removes a card of the opponent's field each turn, at no more than materials of its own or life points.</summary>
    public bool RemovesEachTurn { get; } = TurnlyRemoval().IsMatch(text);

    public bool ArrivesByTribute { get; } = HasAny(text, "(from your hand) by tributing");

    /// <summary>True if the monster does something once it has battled, whatever came of that.</summary>
    public bool ActsAfterBattle { get; } = HasAny(text, "if this card battled:");

    /// <summary>True if the monster can't attack in the turn of its summon.</summary>
    public bool ArrivesTired { get; } = HasAny(text, "cannot attack the turn it is");

    /// <summary>True if the card removes cards without naming the opponent or the field, so it is assumed to remove the bot's own.</summary>
    public bool IsSelfScopedRemoval => removes && !namesEnemy && !namesField;

    /// <summary>True if the card removes cards from the opponent's side, or from both.</summary>
    public bool RemovesFromField => removes && !IsSelfScopedRemoval;

    /// <summary>The life points that the monster takes from whoever controls it, turn after turn.</summary>
    public int Upkeep { get; } = NumberIn(UpkeepDamage().Match(text).Groups[1]) ?? 0;

    /// <summary>True if the card, once it lies there, removes others only when it attacks or after it has left the field.</summary>
    public bool RemovesLater { get; } = LateRemoval().IsMatch(text) && !HasAny(LateRemoval().Replace(text, ""), "destroy", "return", "banish");

    /// <summary>True if the Link Monster begins its effect with a monster that it points to.</summary>
    public bool NeedsPointedMonster { get; } = HasAny(text, "1 monster this card points to", "1 monster you control that this card points to");

    /// <summary>True if the card removes as much as it can on both sides.</summary>
    public bool HitsBothSides => RemovesFromField && !namesEnemy && hitsAll;

    public bool HitsWhereItPoints => IsSelfScopedRemoval && hitsWhereItPoints;

    public bool HitsMonsters => namesMonsters || !namesBackrow;

    public bool HitsBackrow => namesBackrow || !namesMonsters;

    /// <summary>The attack that the equip spell gives, or 0 if its text names none.</summary>
    public int EquipGain(bool isNormal) => (isNormal ? NumberIn(equipGain.Groups[2]) : null) ?? NumberIn(equipGain.Groups[1]) ?? 0;

    /// <summary>The attack that the monster can buy for one battle if it has so many materials.</summary>
    public int GainForBattle(int materials) => materials >= NumberIn(battleGain.Groups["cost"]) ? NumberIn(battleGain.Groups["gain"]) ?? 0 : 0;

    /// <summary>The part of <see cref="GroupGain"/> that this monster would have on the same side.</summary>
    public int GainOf(NamedCard monster, ClientField side) =>
        IsInGroup(groupGain, monster) && (!groupGain.Groups["fallen"].Success || side.GetGraveyardMonsters().Count > 0) ? GroupGain : 0;

    /// <summary>What the open monsters of a side would gain from the card, which strengthens those of both sides.</summary>
    public int SharedGain(ClientField side, ClientField other)
    {
        List<ClientCard> own = side.GetMonsters().FindAll(card => card.IsFaceup()), all = [.. own, .. other.GetMonsters().Where(card => card.IsFaceup())];
        return own.Sum(card => NumberIn(kinGain.Groups[1]) is { } gain ? gain * all.Count(kin => kin != card && kin.HasRace(card.Race))
            : card.Data is { } data ? GainOf(data, side) : 0);
    }

    /// <summary>True if no effect destroys this monster while the card lies open on its side.</summary>
    public bool Shields(NamedCard monster) => ShieldsOthers && IsInGroup(shield, monster);

    /// <summary>True if this is a monster that the card could give up to draw.</summary>
    public bool Sends(NamedCard monster) => SendsMonster && IsInGroup(sent, monster);

    /// <summary>True if this is a monster that the card could bring from the hand.</summary>
    public bool Calls(NamedCard other) => CallsFromHand && other.HasType(CardType.Monster) && HasLevel(call, other)
        && (!call.Groups["normal"].Success || other.HasType(CardType.Normal)) && CardTexts.Current.IsOf(other, call.Groups["set"].Value);

    /// <summary>True if the card, when it is normal summoned, could take this monster from the graveyard.</summary>
    public bool Finds(NamedCard fallen) => HasLevel(revival, fallen)
        && !revival.Groups[fallen.HasType(CardType.Tuner) ? "nonTuner" : "tuner"].Success
        && CardTexts.Current.IsOf(fallen, revival.Groups["set"].Value);

    /// <summary>True if this monster, which has the text, could attack past others.</summary>
    /// <param name="beside">The English names of the open spells and traps on its side.</param>
    public bool PassesMonsters(ClientCard monster, IEnumerable<string> beside) => AttacksDirectly
        && (!directAttack.Groups["beside"].Success || beside.Contains(directAttack.Groups["beside"].Value))
        && (!directAttack.Groups["material"].Success || monster.HasXyzMaterial());

    /// <summary>True if the equip spell keeps traps from this monster, which wears it.</summary>
    public bool KeepsTrapsFrom(ClientCard wearer) => keepsTrapsOff && (wearer.HasType(CardType.Normal) || !favoursNormal);

    /// <summary>True if the card, at no more than a price in life points, takes a monster from the field.</summary>
    public bool TakesMonster => taken.Success;

    public bool TakesSetMonster => taken.Success && !taken.Groups[1].Success;

    /// <param name="isProof">Whether nothing destroys the monster.</param>
    public bool TakesAway(ClientCard target, bool isProof) =>
        (target.IsFaceup() ? TakesMonster : TakesSetMonster) && !(isProof && taken.Groups["destroys"].Success);

    /// <summary>The life points, of so many left, that it costs to negate a summon or an activation with the card; else 0.</summary>
    public int NegationPrice(int lifePoints) => !negatesUse ? 0 : paysQuarter ? lifePoints / 4 : LifeCost;

    /// <summary>How many of a player's cards the removal effect could hit.</summary>
    public int CountHits(ClientCard card, ClientField field)
    {
        if (takesSetCard) return field.GetMonsters().Concat(field.GetSpells()).Count(other => other.IsFacedown());
        return (HitsMonsters ? field.GetMonsters().Count(IsHit) : 0) + (HitsBackrow ? field.GetSpellCount() : 0);

        bool IsHit(ClientCard other) => !(sparesItself && other == card) && !(HitsOnlyOpen && other.IsFacedown())
            && !(card.IsTrap() && CardTexts.Current.IsTrapProof(other))
            && (!sparesNormalSummons || (other != card && other.IsSpecialSummoned && other.IsFaceup() && other.Attack <= card.Attack));
    }

    private static bool HasAny(string text, params ReadOnlySpan<string> words)
    {
        foreach (var word in words)
            if (text.Contains(word, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    private static CardText[] Split(string text)
    {
        List<int> starts = [.. Clause().Matches(text).Select(clause => clause.Index)];
        return starts.Count < 2 ? [] : [.. starts.Zip(starts.Skip(1).Append(text.Length), (start, end) => new CardText(text[start..end]))];
    }

    /// <summary>Seats on several threads share the text, and a match would only work out its groups when the first of them asks.</summary>
    private static Match Find(Regex pattern, string text) => Match.Synchronized(pattern.Match(text));

    /// <summary>True if the monster has the level, the set and the race that the text asks of a group.</summary>
    private static bool IsInGroup(Match named, NamedCard monster) =>
        HasLevel(named, monster) && CardTexts.Current.IsOf(monster, named.Groups["set"].Value)
            && named.Groups["race"].Value.Replace("-", "") is var race
            && (race.Length == 0 || (Enum.TryParse<CardRace>(race, ignoreCase: true, out var known) && (monster.Race & known) != 0));

    /// <summary>True if the monster has the level that the text names, or a lower one if that will do.</summary>
    private static bool HasLevel(Match named, NamedCard monster) => NumberIn(named.Groups["level"]) is not { } level
        || (!monster.HasType(CardType.Xyz | CardType.Link) && (monster.Level == level || (monster.Level < level && named.Groups["lower"].Success)));

    private static int? NumberIn(Group digits) => digits.Success ? int.Parse(digits.ValueSpan, CultureInfo.InvariantCulture) : null;

    /// <summary>Where an effect says when it can be used, or what it costs.</summary>
    [GeneratedRegex(@"(?<=^|\.\s+)[^.:;]+(?::|; )")]
    private static partial Regex Clause();

    [GeneratedRegex(@"^Send 1 face-up (?:(?<race>[A-Z][a-z]+(?:-[A-Z][a-z]+)?) )?monster you control to the Graveyard; draw")]
    private static partial Regex Sent();

    [GeneratedRegex(@"\b(?:Spell|Trap)s?\b", RegexOptions.IgnoreCase)]
    private static partial Regex Backrow();

    [GeneratedRegex(@"destroy 1 (?:other )?(?:\w+ )?monster in your hand or (?:face-up )?on your field|target 1 card you control and [^.]*destroy the first"
        + @"|destroy 1 other (?<set>"".+?"" )?card you control or in your hand, then")]
    private static partial Regex SelfDestruction();

    [GeneratedRegex("this card is (?:destroyed|sent to the Graveyard): (?:you can )?(?:target|destroy) [^.;]*your opponent controls")]
    private static partial Regex LastStrike();

    [GeneratedRegex(@"If this card (?:leaves the field|is destroyed|declares an attack)[^.]*(?:destroy|return|banish) [^.]*\.")]
    private static partial Regex LateRemoval();

    [GeneratedRegex(@"(?:While you control ""(?<beside>[^""]+)"", this card )?can attack directly(?<material> while it has material)?",
        RegexOptions.IgnoreCase)]
    private static partial Regex DirectAttack();

    [GeneratedRegex(@"You can Normal Summon Level (\d+) monsters without Tributing")]
    private static partial Regex Freed();

    [GeneratedRegex(@"^You can Normal Summon this card without Tributing\. If it is Normal Summoned, its original ATK becomes (\d+)")]
    private static partial Regex Untributed();

    [GeneratedRegex(@"If your opponent Summons a monster: inflict (\d+) damage to them")]
    private static partial Regex SummonDamage();

    [GeneratedRegex(@"gains? (?:(\d+) (?:x the result )?)?ATK(?: for each [^.]* you control,| equal to [^.]*)? until the end of this turn")]
    private static partial Regex BoostOfTurn();

    [GeneratedRegex("""
        "([^"]+)" monster you control or in your Graveyard
        """)]
    private static partial Regex Revived();

    [GeneratedRegex("""
        ^Target 1 (?:"([^"]+)" )?[^."]*in your Graveyard; Special Summon it
        """)]
    private static partial Regex BroughtBack();

    [GeneratedRegex("""
        (?:\.|, then,) if you control an? "([^"]+)" monster,
        """, RegexOptions.IgnoreCase)]
    private static partial Regex MoreBeside();

    [GeneratedRegex("""
        ^Gain \d+ LP(?:\.|, then,) if you control an? "[^"]+" monster,[^.]*\.$
        """, RegexOptions.IgnoreCase)]
    private static partial Regex HealsAlone();

    [GeneratedRegex("""
        Special Summon [^."]*"([^"]+)" monsters [^.]*from your Graveyard[^.]*\. Banish them
        """)]
    private static partial Regex Guests();

    [GeneratedRegex(@"equipped monster gains (\d+) ATK(?:\. If it is a Normal Monster, it gains (\d+) ATK instead)?", RegexOptions.IgnoreCase)]
    private static partial Regex Equipped();

    [GeneratedRegex(@"Summoned: you can equip 1 Equip Spell from your Deck[^.]*\. This card gains (\d+) ATK for each Equip Spell")]
    private static partial Regex Armed();

    [GeneratedRegex("(?:turn|(?:is activated|opponent activates|attack is declared|battles an? (?:opponent's )?monster)[^.:]*): "
        + "you can (?:discard this card|send this card from your hand to the Graveyard)")]
    private static partial Regex HandAnswer();

    [GeneratedRegex(@"either player's turn[^:]*: [^.]*[.;] (?:(?:for the rest of )?this turn, "
        + @"(?:each time your opponent|your opponent's monsters|cards that are added)|your opponent cannot [^.]* this turn\.)", RegexOptions.IgnoreCase)]
    private static partial Regex Watch();

    [GeneratedRegex(@"Tribute 1 (?:""[^""]+ )?Token\b")]
    private static partial Regex TokenCost();

    [GeneratedRegex($@"(?<=^|\.\s+)(?<fallen>While there is a monster in your Graveyard, )?{MonsterGroup}gain (?<gain>\d+) ATK(?: and (?:\d+ )?DEF)?\.")]
    private static partial Regex Group();

    [GeneratedRegex(@"^All monsters gain (\d+) ATK for each other monster of the same Type on the field\.")]
    private static partial Regex KinGain();

    [GeneratedRegex($@"(?<=^|\.\s+){MonsterGroup}cannot be destroyed by (?:card )?effects\.")]
    private static partial Regex Shield();

    [GeneratedRegex(@"this card is Normal (?:or \w+ )?Summoned: ([^.]*)")]
    private static partial Regex NormalSummoned();

    [GeneratedRegex(@"(?:this card is Normal (?:or \w+ )?Summoned|\bOnce per turn): you can Special Summon 1 (?:Level (?<level>\d) (?<lower>or lower )?)?"
        + @"(?<normal>Normal )?(?:""(?<set>[^""]+)"" )?[Mm]onster\b[^.]* from your hand")]
    private static partial Regex Call();

    [GeneratedRegex(@"Summoned: you can target 1 (?:Level (?<level>\d) (?<lower>or lower )?)?(?<nonTuner>[^.""]*non-Tuner\b)?[^.""]*?"
        + @"(?:""(?<set>[^""]+)"")?[^.""]*?(?<tuner>\bTuner)? in your Graveyard")]
    private static partial Regex Revival();

    [GeneratedRegex(@"(?:^T|Once per turn: you can (?:pay \d+ LP, then )?t)arget 1 (face-up )?monster (?:on the field|your opponent controls); "
        + @"(?:return|(?<destroys>destroy)|banish) it(?: to the hand)?\.")]
    private static partial Regex TakenTarget();

    [GeneratedRegex(@"arget 1 (?:other |face-up )?("".+?"" )?(?:card|monster) you control and 1 (?:card|monster) your opponent controls; "
        + "(?:return|destroy|banish) them")]
    private static partial Regex Trade();

    [GeneratedRegex(@"nce per turn: you can (?:(?:detach \d materials? from this card|pay \d+ LP), then )?target 1 (?:face-up )?(?:card|monster) your opponent "
        + "controls; (?:return|destroy|banish|shuffle) it")]
    private static partial Regex TurnlyRemoval();

    [GeneratedRegex(@"ribute 1 (?:other )?("".+?"" )?monster,? (?:then|and) target 1 card [^;]*; (?:return|destroy|banish) it")]
    private static partial Regex Offering();

    [GeneratedRegex(@"you can (?:detach|send|discard|pay)[^.]*gains [^.]*ATK[^.]* for that battle")]
    private static partial Regex PaidBattleBoost();

    [GeneratedRegex("""
        ^(?:You can discard this card; a|A)dd 1 "?((?<=")[^"]+|Field Spell)"? from your Deck to your hand\.$
        """)]
    private static partial Regex Fetched();

    [GeneratedRegex(@"you can detach (?<cost>\d+) materials? from this card; it gains (?<gain>\d+) ATK for that battle")]
    private static partial Regex BattleGain();

    [GeneratedRegex("""
        If your opponent controls no "([^"]+)" monster, you can Special Summon this card \(from your hand\) to their field
        """)]
    private static partial Regex SentOver();

    [GeneratedRegex("this card is sent (?:from your (?:hand or )?Deck )?to the Graveyard")]
    private static partial Regex SentToGraveyard();

    /// <summary>An effect that its player can use up to his own battle, and that may remove or weaken a monster, or strengthen this one.</summary>
    [GeneratedRegex(@"(?<=^|\.\s+)(?![^.:;]*(?:opponent a|battle damage|by battle|this card is (?:sent|destroyed|banished|used|in your)|discard this card))"
        + @"(?<when>[^.:;]+)(?::|; )(?![^.]*\b(?:Spell|Token)\b)[^.]*?\b(?:destroy|return|banish it|control of|ATK|attack directly)\b")]
    private static partial Regex Clearing();

    [GeneratedRegex("discard this card|this card is in your Graveyard|(?:banish|send) this card from your (?:hand|Graveyard)"
        + "|this card is (?:banished|destroyed|used as|Normal|Special|Pendulum)|this card inflicts battle damage|During your End Phase")]
    private static partial Regex Elsewhere();

    [GeneratedRegex(@"(?<!they )\bdraw (?<count>\d+) cards?\b|(?:send|banish) the top (?:(?<count>\d+) )?cards? of (?:your|their) Deck"
        + @"|(?:add|send) (?<count>\d+) [^.:;]*from your Deck to (?:your hand|the Graveyard)", RegexOptions.IgnoreCase)]
    private static partial Regex FromDeck();

    [GeneratedRegex("""
        "([^"]+)" monsters you control now inflict piercing battle damage this turn
        """)]
    private static partial Regex PiercingSet();

    [GeneratedRegex(@"with (\d+) or less ATK")]
    private static partial Regex Limit();

    [GeneratedRegex(@"nflict (\d+) damage to your opponent(?! (?:for|x)\b)")]
    private static partial Regex SetDamage();

    [GeneratedRegex(@"you take (?<fixed>\d+) damage|both players take damage equal to (?:(?<one>its ATK)|(?<half>half the total ATK))")]
    private static partial Regex SelfDamage();

    [GeneratedRegex(@"\(from your hand\)[^.]* by banishing (\d+) other cards [^.]*Extra Deck")]
    private static partial Regex Toll();

    [GeneratedRegex(@"(?:^|: you can |\. You can )discard 1 card(?:;|, then)(?![^.]*(?:Special Summon|to your hand|draw))", RegexOptions.IgnoreCase)]
    private static partial Regex DiscardCost();

    [GeneratedRegex("""
        Once per turn: you can (?:discard 1 (?:"([^"]+)" )?card|send 1 card from your hand to the Graveyard); draw 1 card
        """)]
    private static partial Regex TradeIn();

    [GeneratedRegex("""
        While you control "(?<beside>[^"]+)", each time a Level (?<level>\d+) or higher monster you control battles a monster: destroy
        """)]
    private static partial Regex Guard();

    [GeneratedRegex("can attack twice|^This card can make a second attack during each", RegexOptions.IgnoreCase | RegexOptions.Multiline)]
    private static partial Regex SecondAttack();

    [GeneratedRegex("""
        original ATK of this card is (\d+) for each "([^"]+)" card in your Graveyard
        """)]
    private static partial Regex FallenAttack();

    [GeneratedRegex(@"if you Normal Summon an? |(?:if|each time) an? [^.:]*monster is (?:Normal (?:or Special )?)?Summoned", RegexOptions.IgnoreCase)]
    private static partial Regex SummonReward();

    [GeneratedRegex(@"during your Standby Phase: take (\d+) damage", RegexOptions.IgnoreCase)]
    private static partial Regex UpkeepDamage();

    [GeneratedRegex(@"(?:\bpay (?:the price: )?|^Activate this card by paying )(\d+) LP")]
    private static partial Regex PaidLife();
}
