using Kestrel.Bot;

namespace Corvane3.Tests.Ai;

/// <summary>One row a moment: what speaks against a move, or nothing. <see cref="Moment"/> tells how they are written.</summary>
public sealed class ObjectionTests
{
    private const string Answer = "trap: When an opponent's monster declares an attack: negate the attack.";
    private const string Almanac = "spell: Send 1 face-up monster you control to the Graveyard; draw 2 cards.";
    private const string Back = "effect: You can discard this card, then target 1 face-up monster you control; it gains 500 ATK until the end of this turn. "
        + "If this card is in your Graveyard: you can Special Summon this card.";
    private const string Banns = "lasting: During your Main Phase: you can destroy 1 other monster in your hand or on your field.";
    private const string Boots = "equip: The equipped monster gains 500 ATK.";
    private const string Bellows = "effect: You can target 1 face-up monster you control; equip this card from your hand to it. While it is equipped: you can "
        + "Tribute the equipped monster; Special Summon 1 Level 4 or lower monster from your Deck.";
    private const string Borrow = "spell: Target 1 face-up monster your opponent controls with 2000 or less ATK; take control of it until the End Phase.";
    private const string BorrowTired =
        "spell: Target 1 monster your opponent controls; take control of it until the End Phase. It cannot attack this turn.";
    private const string Bread = "spell: Gain 1000 LP. If you control a \"Card\" monster, draw 1 card.";
    private const string Break = "trap: Target 1 \"Card\" card you control and 1 card your opponent controls; destroy them.";
    private const string Call = "set 1000: When this card is Normal Summoned: you can Special Summon 1 Level 4 or lower \"Card 15\" monster from your hand.";
    private const string Carry = "spell: Target 1 \"Card\" monster you control or in your Graveyard; it gains 1000 ATK until the end of this turn.";
    private const string Coals = "trap: If your opponent Summons a monster: inflict 300 damage to them.";
    private const string Coat = "equip: The equipped monster cannot be destroyed by battle.";
    private const string Clapper = "If this card is returned from the field to the hand: you can target 1 face-up monster your opponent controls.";
    private const string Clown = "effect: If this card is sent to the Graveyard: you can Special Summon it, and you take 1000 damage.";
    private const string Coin = "spell: Toss a coin. If you call it wrong, discard 1 card.";
    private const string Dark = "trap: Negate the effects of all face-up monsters on the field.";
    private const string Down = "trap: Change all face-up Attack Position monsters your opponent controls to Defense Position.";
    private const string Drain = "trap: Target 1 face-up monster your opponent controls; its ATK becomes 0.";
    private const string Draught = "summon 1900 spirit: If this card is Normal Summoned: you can return 1 Set card on the field to the hand.";
    private const string Egg = "special 500: You can Special Summon this card (from your hand) by banishing 2 other cards from your hand, field or Extra Deck.";
    private const string Faithful = "If this card is sent from the field to the Graveyard: you can return it to the hand.";
    private const string Farewell = "trap: Return 1 monster you control to the hand. Monsters your opponent controls cannot attack this turn.";
    private const string Ferry =
        "special 1400/0 link L2: 2 monsters\nOnce per turn: you can return to the hand 1 monster you control that this card points to; draw 1 card.";
    private const string Ferryman = "scale S1: Once per turn: you can send 1 card from your hand to the Graveyard; draw 1 card.";
    private const string Fetching = "When this card is Normal Summoned: you can add 1 monster from your Deck to your hand.";
    private const string Finger = "trap: Target 1 face-up monster your opponent controls; negate its effects until the end of this turn. If this card was Set, "
        + "also negate the effects of the other Spells and Traps in its column this turn. If you control no cards, you can activate this card from your hand.";
    private const string Fog = "trap: Your opponent cannot enter the Battle Phase until the end of the next turn.";
    private const string Fusion = "spell: Fusion Summon 1 Fusion Monster from your Extra Deck, using monsters from your hand or field as material.";
    private const string Goat = "effect 2000: During either player's Main Phase: you can target 1 Fiend monster or 1 Set card you control; destroy it, and "
        + "Special Summon this card from your hand. If this card is sent to the Graveyard: you can draw 1 card.";
    private const string Graves = "spell: Fusion Summon 1 Fusion Monster from your Extra Deck, banishing monsters from your field or Graveyard.";
    private const string Guest = "spell: Special Summon 1 monster from your hand. During the End Phase: return it to the hand.";
    private const string Guests = "spell: Special Summon 2 monsters from your Graveyard. Banish them during the End Phase.";
    private const string Gift = "spell: Target 1 face-up monster you control; give control of it to your opponent. Then you take control of another.";
    private const string Glare =
        "effect 3000: Once per turn: you can target 1 monster your opponent controls; destroy it, and this card cannot attack this turn.";
    private const string Growth = "spell: Target 1 face-up monster you control; it gains 1000 ATK until the end of this turn.";
    private const string Guard =
        "summon 2200/1200 L5: You can Normal Summon this card without Tributing. If it is Normal Summoned, its original ATK becomes 1200.";
    private const string Halving = "effect: Once per turn: you can target 1 face-up monster your opponent controls; halve its ATK until the end of this turn.";
    private const string Hatchet = "effect 300: You can Tribute 1 monster, then target 1 card on the field; destroy it. "
        + "If this card is in your Graveyard: you can Special Summon this card.";
    private const string Haunting = "summon 2500 L6 spirit: When this card is Normal Summoned: destroy 1 monster your opponent controls.";
    private const string Homeward = "spell returns: Target 1 face-up monster on the field; return it to the hand.";
    private const string Hush = "effect: You can pay 100 LP, then target 1 other face-up Effect Monster; negate its effects until the end of this turn.";
    private const string Hedge = "set 1200: When this card is Normal Summoned: you can Special Summon 1 \"Card Token\" (ATK 500/DEF 500).";
    private const string Hushed = "500 tuner L2: During your opponent's turn: you can send this card from your hand to the Graveyard; draw 1 card.";
    private const string Kin = "field: All monsters gain 200 ATK for each other monster of the same Type on the field.";
    private const string Lantern = ": When your monster battles an opponent's monster: you can send this card from your hand to the Graveyard.";
    private const string LastStrike = "If this card is destroyed: destroy 1 card your opponent controls.";
    private const string Late = "special 2200: Must be Special Summoned (from your hand) by Tributing 1 monster. "
        + "Cannot attack the turn it is Special Summoned.";
    private const string Lid = "equip: The equipped monster gains 500 ATK. It cannot be destroyed by card effects.";
    private const string Mark = "effect: You can place 1 Thorn Counter on 1 face-up monster on the field.";
    private const string Mirror = "Neither this card nor the monster it battles is destroyed by that battle.";
    private const string Mowing = "effect: During either player's Main Phase: you can destroy 1 other monster in your hand or on your field, and change all "
        + "face-up monsters your opponent controls to face-down. If this card attacks: you can send its target to the Graveyard.";
    private const string Negation = "effect: When a card or effect is activated: negate that effect.";
    private const string Night = "lasting: Activate this card by paying 2000 LP. When it has 8 Star Counters, you win the Duel.";
    private const string Offering = "spell: Tribute 1 monster, then target 1 card on the field; destroy it.";
    private const string Peace = "spell: Monsters your opponent controls cannot attack.";
    private const string PaidReturn =
        "effect: During your Main Phase: you can draw 1 card. If this card is banished: you can pay 100 LP; Special Summon it.";
    private const string PaidStaff = "equip: If this card is in your Graveyard: you can pay 1000 LP; equip this card to 1 monster you control.";
    private const string Pointed = "effect: You can destroy 1 monster this card points to.";
    private const string Proof =
        "trap: Monsters your opponent controls cannot attack this turn, then, if you control a \"Card 1\" monster, return 1 card to the hand.";
    private const string Roll = "spell: Target 1 face-up monster you control; it gains 100 x the result ATK until the end of this turn.";
    private const string Shield = "\"Card 15\" monsters you control cannot be destroyed by card effects.";
    private const string ShieldingScale = "scale S8: Pendulum Scale: 8\r\n[ Pendulum Effect ]\r\n" + Shield + "\r\n---\r\n[ Monster Effect ]\r\nCannot attack.";
    private const string Push = "effect: If it battles: you can pay 100 LP; it gains 500 ATK for that battle.";
    private const string PushOrReturn = "effect: When your monster battles: you can send this card from your hand to the Graveyard; "
        + "your monster gains 500 ATK for that battle. During your Main Phase: you can return this face-up card from the field to the hand.";
    private const string Recall =
        "set 1000: When this card is Normal Summoned: you can target 1 Level 4 or lower \"Card 15\" monster in your Graveyard; Special Summon it.";
    private const string RecallOfOther =
        "set 1000: When this card is Normal Summoned: you can target 1 Level 4 or lower non-Tuner \"Card 15\" monster in your Graveyard; Special Summon it.";
    private const string RecallOfThird = "set 1000: When this card is Normal Summoned: you can target 1 Level 3 Tuner in your Graveyard; Special Summon it.";
    private const string RecallOfTuner = "set 1000: If this card is Normal Summoned: you can target 1 WIND Tuner in your Graveyard; Special Summon it.";
    private const string Replacing = "spell: Tribute 1 monster; Special Summon 1 \"Card 15\" monster from your hand, Deck, or Graveyard.";
    private const string Revival = "spell: Target 1 \"Card 15\" monster in your Graveyard; Special Summon it.";
    private const string Pointer =
        "equip: It gains 400 ATK. If you control the equipped monster: you can send it and this card to the Graveyard; draw 2 cards.";
    private const string Return = "If this card is in your Graveyard: you can Special Summon this card.";
    private const string Ritual = "spell: This card is used to Ritual Summon any Ritual Monster. You must also Tribute monsters from your hand or field.";
    private const string Rocket = "trap: Target 1 face-up monster your opponent controls; destroy it, and both players take damage equal to its ATK.";
    private const string Road = "field: Once per turn: you can draw 1 card, then place 1 card from your hand on the bottom of the Deck.";
    private const string Second = "spell: You can Normal Summon 1 monster in addition to your Normal Summon.";
    private const string Sacrifice = "effect: You can destroy 1 other monster in your hand or on your field.";
    private const string Sand = "special 0/0 synchro: The original ATK of this card is 500 for each \"Card\" card in your Graveyard.";
    private const string SomeGuests = "spell: Special Summon up to 2 \"Card 15\" monsters from your Graveyard. Banish them during the End Phase.";
    private const string Silence = "effect: During either player's turn: you can discard 1 Spell; "
        + "negate the effects of all face-up monsters your opponent controls until the end of this turn.";
    private const string Spending =
        "effect: You can destroy 1 other \"Card\" card you control or in your hand, then add 1 \"Card\" Spell or Trap from your Deck to your hand.";
    private const string Squall = "spell: Destroy all Spells and Traps on the field.";
    private const string Sermon = "spell: Target 1 Spellcaster monster you control; destroy all face-up monsters your opponent controls.";
    private const string Spider =
        "special 1000/0 link L1 brings: 1 monster\nOnce per turn: you can Special Summon 1 Level 4 or lower monster from your hand.";
    private const string Split = "trap: When an opponent's monster declares an attack: negate the attack, and both players take damage equal to half the total "
        + "ATK of the Attack Position monsters your opponent controls.";
    private const string Stick = "equip: If the equipped monster battles: its ATK becomes that monster's ATK + 100. "
        + "If this card is in your Graveyard: you can equip this card to 1 monster you control.";
    private const string Storm = "trap: Destroy all Spells and Traps on the field.";
    private const string Sweep = "spell: Destroy all monsters on the field.";
    private const string TakesForToken = "Once per turn: you can Tribute 1 Token, then target 1 card your opponent controls; destroy it.";
    private const string Toll = "lasting: Once per turn: you can discard 1 card; send 1 Dragon monster from your Deck to the Graveyard.";
    private const string Trade = "trap: Target 1 card you control and 1 card your opponent controls; return them to the hand.";
    private const string Swap = "spell: Choose 1 monster you control, and your opponent chooses 1 monster they control, then switch control of both.";
    private const string Tide = "effect: Once per turn: you can return 1 other card you control to the hand.";
    private const string Thaw = "spell: Special Summon any number of monsters from your Graveyard, then pay the price: 1000 LP each. "
        + "You cannot enter the Battle Phase for the rest of this turn.";
    private const string Thorns = "trap: Negate the effects of face-up monsters your opponent controls that have a Thorn Counter.";
    private const string TradeIn = "effect: Once per turn: you can discard 1 \"Card\" card; draw 1 card.";
    private const string Tray = "spell: Draw 1 card. You cannot Special Summon monsters for the rest of this turn.";
    private const string Truce = "trap: Monsters your opponent controls cannot attack this turn.";
    private const string Turning = "effect: You can target 1 face-up monster on the field; change its battle position.";
    private const string Turns = "effect 1500: You can return 1 other monster you control to the hand; Special Summon this card from your hand.";
    private const string Twofold =
        "effect: If this card is Synchro Summoned: you can draw 1 card. You can target 1 card you control and 1 monster in your Graveyard; destroy the first.";
    private const string Upkeep = "During your Standby Phase: take 1000 damage.";
    private const string Visitor =
        "special 2900: If your opponent controls no \"Giant\" monster, you can Special Summon this card (from your hand) to their field.";
    private const string Usher = "You can Tribute this card, then target 1 face-up monster your opponent controls; destroy it.";
    private const string Verdict = "trap: When a monster would be Summoned, or a Spell or Trap is activated: pay 2000 LP; negate the Summon or activation.";
    private const string Weakest = "spell: Destroy the face-up monster your opponent controls with the lowest ATK (your choice, if tied).";
    private const string Watch =
        "effect: During either player's turn: you can discard this card; for the rest of this turn, each time your opponent Special Summons, draw 1 card.";

    [Theory]
    [InlineData("", "spell: draw 1 card.", "")]
    [InlineData("TooDear", "spell: pay 2000 LP; draw 1 card.", "lp 3999")]
    [InlineData("", "spell: pay 2000 LP; draw 1 card.", "lp 4000")]
    [InlineData("TooDear", "spell: pay 1000 LP; inflict 1000 damage to your opponent.", "lp 1100; their lp 1001")]
    [InlineData("", "spell: pay 1000 LP; inflict 1000 damage to your opponent.", "lp 1100; their lp 1000")]
    [InlineData("", "spell: pay 2000 LP; draw 1 card.", "lp 2100; theirs")]
    [InlineData("TooDear", Thaw, "lp 2999")]
    [InlineData("", Thaw, "lp 3000")]
    [InlineData("CostsBattle", Thaw, "my 1500; their 1400")]
    [InlineData("", Thaw, "my 1500; their 1600")]
    [InlineData("", Thaw, "my 1500; their 1400; main2")]
    [InlineData("CostsOwnAttack", Glare, "on field; their 2900")]
    [InlineData("", Glare, "on field; their 2900, 3000")]
    [InlineData("", Glare, "on field; their 2900; their cards 20s trap")]
    [InlineData("", Glare, "on field; their 2900; main2")]
    [InlineData("TooDear", "lasting: Once per turn: you can pay 500 LP; draw 1 card.", "on spells; lp 1000")]
    [InlineData("", "lasting: Once per turn: you can pay 500 LP; draw 1 card.", "lp 1000")]
    [InlineData("TooDear", PaidReturn, "lp 2099; effect 1")]
    [InlineData("", PaidReturn, "lp 2099; effect 0")]
    [InlineData("TooDear", Night, "their 2500; lp 4500")]
    [InlineData("", Night, "their 2500; lp 4501")]
    [InlineData("", Night, "my 1500; their 2500; lp 4500")]
    [InlineData("", "spell: pay 2000 LP; draw 1 card.", "their 2500; lp 4500")]
    [InlineData("TooDear", "spell: pay 2000 LP; draw 1 card.", "their 2500, 2600; lp 4500")]
    [InlineData("", "spell: pay 2000 LP; destroy all other cards on the field.", "their 2500, 2600; lp 4500")]
    [InlineData("", PaidStaff, "my 1500; their 1600; lp 1100")]
    [InlineData("TooDear", PaidStaff, "my 1500; their 1600; lp 1100; on grave")]
    [InlineData("EmptiesDeck", "spell: draw 2 cards.", "deck 2")]
    [InlineData("", "spell: draw 2 cards.", "deck 3")]
    [InlineData("EmptiesDeck", "spell: Add 1 monster from your Deck to your hand, then draw 1 card.", "deck 2")]
    [InlineData("", "spell: draw 2 cards.", "deck 2; my 1500; their lp 1500")]
    [InlineData("", "spell: draw 2 cards.", "deck 2; my 1900: This card can make a second attack during each Battle Phase.; their lp 3800")]
    [InlineData("EmptiesDeck", "spell: draw 2 cards.", "deck 2; my 1900: This card can make a second attack during each Battle Phase.; their lp 3801")]
    [InlineData("EmptiesDeck", "spell: draw 2 cards.", "deck 1; my 1500; their lp 1500")]
    [InlineData("", "spell: draw 2 cards.", "deck 2; their deck 0")]
    [InlineData("EmptiesDeck", "spell: Send the top 2 cards of your Deck to the Graveyard, then draw 1 card.", "deck 3")]
    [InlineData("", "field: Once per turn: you can draw 1 card.", "deck 1")]
    [InlineData("EmptiesDeck", "effect: You can draw 1 card.", "deck 1")]
    [InlineData("", "effect: You can draw 1 card. You can gain 500 LP. You can only use each effect of \"Card\" once per turn.", "deck 1")]
    [InlineData("", "effect: You can draw 1 card, then place 1 card from your hand on the bottom of the Deck.", "deck 1")]
    [InlineData("NeedlessSecondSummon", Second, "hand 1500; offered 1500")]
    [InlineData("NeedlessSecondSummon", Second, "hand 2500 L5")]
    [InlineData("", Second, "hand 1500")]
    [InlineData("MoreAfterSummon", Bread, "hand 1500; offered 1500")]
    [InlineData("MoreAfterSummon", Bread, "hand 1500")]
    [InlineData("MoreAfterSummon", Bread, "hand 1500; lp 2000")]
    [InlineData("", Bread, "hand 1500; lp 1999")]
    [InlineData("EndsSummons", Tray, "offered same; my 1500, 1400; their 1600; extra 2500 synchro; offered 2500")]
    [InlineData("EndsSummons", Tray, "offered same; grave 1500 brings: If this card is in your Graveyard: you can Special Summon this card.; offered 1500")]
    [InlineData("EndsSummons", Tray, "offered same; my 900 tuner L2, 2800, 800 L2; their 1500; extra 2400 synchro L6; offered 2400")] // better after the battle
    [InlineData("", Tray, "offered same; hand 1500; offered 1500")]
    [InlineData("EndsSummons", "spell: Draw 1 card. You cannot Normal or Special Summon for the rest of this turn.", "offered same; hand 1500; offered 1500")]
    [InlineData("NeedlessRevival", Revival, "grave 15: If this card is in your Graveyard: you can Special Summon this card.; offered 15")]
    [InlineData("", Revival, "grave 15: If this card is in your Graveyard: you can Special Summon this card.")]
    [InlineData("", Revival, "grave 15: If this card is in your Graveyard: you can Special Summon this card., 150; offered 15")]
    [InlineData("", Bread, "hand 1500; their 2000; lp 2000")]
    [InlineData("", Bread, "")]
    [InlineData("", "spell: Destroy 1 monster. If you control a \"Card\" monster, draw 1 card.", "hand 1500; their 2000")]
    [InlineData("", Bread, "hand 1500; offered 1500; my 1400")]
    [InlineData("", "spell: Gain 1000 LP. If you control a \"Frog\" monster, draw 1 card.", "hand 1500; offered 1500")]
    [InlineData("NothingToDeclare", "spell: Declare 1 Attribute; monsters with it cannot attack.", "their 1500d")]
    [InlineData("", "spell: Declare 1 Attribute; monsters with it cannot attack.", "their 1500, 1400d")]
    [InlineData("", "spell: Declare 1 Attribute; monsters with it cannot attack.", "their 1500")]
    [InlineData("NothingToDeclare", "spell: Declare 1 card name; your opponent reveals their hand.", "their 1500; their grave 1400")]
    [InlineData("", "spell: Declare 1 card name; your opponent reveals their hand.", "their hand 1500")]
    [InlineData("NothingToDeclare", "spell: Declare the name of a card in your Deck; banish it.", "their 1500")]
    [InlineData("", "spell: Declare the name of a card in your Deck; banish it.", "their 1500; link 1500")]
    [InlineData("RemadeMonster", Fusion, "hand 1500; my 2500 fusion; extra 2500 fusion")]
    [InlineData("RemadeMonster", Fusion, "my 1500, 2600; extra 2500 fusion")]
    [InlineData("", Fusion, "my 1500, 1400; extra 2500 fusion")]
    [InlineData("", "spell: Fusion Summon 1 Fusion Monster, using monsters from your hand, Deck or field.", "my 2500 fusion; extra 2500 fusion")]
    [InlineData("", Fusion, "hand 1500, 1400; extra 2500 fusion")]
    [InlineData("RemadeMonster", Fusion, "my 1500, 2500; extra 2500 fusion")]
    [InlineData("RemadeMonster", Fusion, "my 1500, 1400 fusion; extra 2500 fusion")]
    [InlineData("RemadeMonster", Graves, "hand 1500, 1400; extra 2500 fusion")]
    [InlineData("RemadeMonster", Graves, "my 1500; grave 1400; extra 2500 fusion: 2 Plant monsters\n")]
    [InlineData("", Graves, "grave 1500, 1400; extra 2500 fusion")]
    [InlineData("", Graves, "my 1500, 1400; extra 2500 fusion")]
    [InlineData("RemadeMonster", Ritual, "hand 1500")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500")]
    [InlineData("", Ritual, "hand 2600 ritual L8, 1500; my 1400")]
    [InlineData("", Ritual, "hand 2600 ritual L8, 2600 ritual L8")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500; my 2700")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500; my 1400, 2600 ritual L8")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500; my 1400: This card can make a second attack during each Battle Phase.")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L9, 1500; my 1400")]
    [InlineData("", Ritual, "hand 1900 ritual, 2600 L6")]
    [InlineData("RemadeMonster", Ritual, "hand 1900 ritual, 2600 L6; my 2000")]
    [InlineData("RemadeMonster", Ritual, "hand 1900 ritual, 2600 L6, 1000 L2; offered 1000")]
    [InlineData("LoneScale", "scale S1", "offered same; hand spell")]
    [InlineData("", "scale S1", "")]
    [InlineData("", "scale S1", "offered same; my 1500")]
    [InlineData("", "scale S1", "offered same; hand 1500")]
    [InlineData("", "scale S1", "offered same; cards scale S8")]
    [InlineData("NarrowScales", "scale S3", "cards scale S4")]
    [InlineData("NarrowScales", "scale S3", "cards scale S4, trap")]
    [InlineData("", "scale S3", "cards scale S5")]
    [InlineData("NarrowScales", "scale S4", "cards scale S3")]
    [InlineData("", "scale S1", "cards lasting")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400")]
    [InlineData("", Guests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L6")]
    [InlineData("", SomeGuests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", SomeGuests, "grave 1400; my 600 tuner L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; theirs; their 2000")]
    [InlineData("", Guests, "grave 1500, 1400; theirs; their 2000; fight 2000")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L6; main2")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L7")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 600 L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 600s tuner L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 2600 tuner L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L6; their 2600")]
    [InlineData("IdleGuests", Guests, "grave 1500; my 600 tuner L2; extra 2500 synchro L6: 2 \"Card 1\" monsters")]
    [InlineData("IdleGuests", Guests, "grave 1500; my 600 tuner L2; extra 2500 synchro L6: 2 \"Card 6\" monsters")]
    [InlineData("", Guests, "grave 1500; my 600 L4; extra 2500 xyz L4")]
    [InlineData("IdleGuests", Guests, "grave 1500; my 600 L3; extra 2500 xyz L4")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; theirs; their 2000; my 100; fight 2000 100")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1600")]
    [InlineData("IdleLoan", Guest, "grave 1500; hand 1400; their 1600")]
    [InlineData("", Guest, "grave 1500; their 1600")]
    [InlineData("", Guest, "hand 1500; their 1600; cards lasting: Level 4 or lower monsters gain 200 ATK.")]
    [InlineData("", Guest, "hand 1500; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 2500 L5; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1400; main2")]
    [InlineData("", Guest, "grave 1500; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 1500 ritual; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1500")]
    [InlineData("", Guest, "hand 1500; their 1600/1000d")]
    [InlineData("", Guest, "hand 1500; their 1600, 1400")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1000s")]
    [InlineData("", Guest, "hand 1900; their 1000s")]
    [InlineData("", Guest, "on spells; theirs; hand 1500; their 1600")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1400; offered 1500")]
    [InlineData("", Borrow, "their 1600")]
    [InlineData("IdleLoan", Borrow, "their 2100")]
    [InlineData("IdleLoan", Borrow, "their 1500, 1400/1600d")]
    [InlineData("", Borrow, "their 2000")]
    [InlineData("IdleLoan", Borrow, "their 0")]
    [InlineData("IdleLoan", BorrowTired, "their 1600")]
    [InlineData("", BorrowTired, "my 1500; their 1600")]
    [InlineData("IdleLoan", BorrowTired, "my 1500; their 1600; main2")]
    [InlineData("IdleLoan", BorrowTired, "my 1500; their 1600, 1700")]
    [InlineData("", BorrowTired, "my 1500 L4; their 1600 L4, 1700; extra 2500 xyz L4")]
    [InlineData("", Growth, "my 1500; their 1600")]
    [InlineData("IdleBoost", Growth, "my 1500; turn 1")]
    [InlineData("IdleBoost", Growth, "my 1500d")]
    [InlineData("IdleBoost", Growth, "my 1500; main2")]
    [InlineData("IdleBoost", Growth, "my 1500; their 2600")]
    [InlineData("", Growth, "my 1500; their 1500s")]
    [InlineData("", Roll, "my 1500; their 1600")]
    [InlineData("", Growth, "my 1500; their 1600; turn 2")]
    [InlineData("IdleBoost", Growth, "on spells; theirs; my 1500")]
    [InlineData("", Growth, "on spells; theirs; my 1500; aimed")]
    [InlineData("", Growth, "on spells; theirs; my 1500; their 1600; fight 1600 1500")]
    [InlineData("IdleBoost", Growth, "on spells; theirs; my 1500d; their 1600; fight 1600 1500")]
    [InlineData("IdleBoost", Back, "my 1500; turn 1")]
    [InlineData("", Back, "on grave; my 1500; turn 1")]
    [InlineData("IdleBoost", "set " + Growth, "")]
    [InlineData("", "set " + Growth, "my 1500d; main2")]
    [InlineData("CostsLastMonster", Toll, "hand 1500; offered 1500")]
    [InlineData("CostsPlayable", TradeIn, "on field; hand 1500 L5; cards scale S1, scale S8")]
    [InlineData("CostsPlayable", TradeIn, "on field; hand spell: Draw 1 card.; offered 10")]
    [InlineData("", TradeIn, "on field; hand spell: Draw 1 card.")]
    [InlineData("", TradeIn, "on field; hand 1500 L5, 1400 L8; cards scale S1, scale S8")]
    [InlineData("", TradeIn, "on field; hand 1500 L5; cards scale S8")]
    [InlineData("", "scale S2: Once per turn: you can discard 1 \"Card\" card; draw 1 card.", "hand spell: Draw 1 card.; offered 10; my 1500")]
    [InlineData("CostsPlayable", Ferryman, "on spells; hand 1500; offered 1500")]
    [InlineData("", Ferryman, "on spells; hand 1500, 1400; offered 1500")]
    [InlineData("IdleReturn", Tide, "on field; my 1500; cards trap")]
    [InlineData("IdleReturn", Tide, "on field; my 1500: " + Clapper + "; their 1600s")]
    [InlineData("", Tide, "on field; my 1500: " + Clapper + "; their 1600")]
    [InlineData("", Toll, "hand 1500")]
    [InlineData("", Toll, "hand 1500, 1400; offered 1500")]
    [InlineData("", Toll, "hand 1500; offered 1500; my 1400")]
    [InlineData("", "spell: Discard 1 card; add 1 Dragon monster from your Deck to your hand.", "hand 1500; offered 1500")]
    [InlineData("RisksWinningSet", Coin, "hand 7902349")]
    [InlineData("", Coin, "hand 7902349, 1500")]
    [InlineData("", Coin, "hand 7902349, 7902349")]
    [InlineData("", Coin, "")]
    [InlineData("CostsPlayable", Coin, "hand 7902349, 1500; offered 1500")]
    [InlineData("CostsPlayable", Coin, "hand 1500, spell: Draw 1 card.; offered 1500; offered 10")]
    [InlineData("", Coin, "hand 1500, spell: Draw 1 card.; offered 10")]
    [InlineData("RisksWinningSet", Road, "on field; hand 7902349")]
    [InlineData("", Road, "on field; hand 7902349, 1500")]
    [InlineData("", Road, "hand 7902349")]
    [InlineData("", Carry, "my 1500; grave 1500")]
    [InlineData("IdleBoost", Carry, "my 1500; their 1400")]
    [InlineData("", Carry, "my 1500; their 1600")]
    [InlineData("IdleBoost", Carry, "my 1500; their lp 2501")]
    [InlineData("", Carry, "my 1500; their lp 2500")]
    [InlineData("", Carry, "my 1500: This card can make a second attack during each Battle Phase.; their lp 5000")]
    [InlineData("SecondFieldSpell", "field: All monsters gain 100 ATK.", "place same")]
    [InlineData("", "field: All monsters gain 100 ATK.", "place field")]
    [InlineData("", "field: When this card is activated: add 1 card to your hand.", "place same")]
    [InlineData("UnusedFieldSpell", "field: When this card is activated: add 1 card to your hand.", "place same; offered same")]
    [InlineData("UnusedFieldSpell", "field A49568943: Once per turn: you can draw 1 card.", "place same; offered same")] // has a row in every action table
    [InlineData("FavorsRivals", Kin, "their 1500, 1600, 1700")]
    [InlineData("", Kin, "their 1500, 1600")]
    [InlineData("", Kin, "my 1400, 1300, 1200; their 1500, 1600, 1700")]
    [InlineData("", Kin, "their 1500, 1600, 1700; my cards " + Peace)]
    [InlineData("", Kin, "on field; their 1500, 1600, 1700")]
    [InlineData("FavorsRivals", "field: Warrior monsters gain 500 ATK.", "their 1500")]
    [InlineData("", "field: Warrior monsters you control gain 500 ATK.", "their 1500")]
    [InlineData("SecondFieldSpell", "spell: Add 1 Field Spell from your Deck to your hand.", "place field")]
    [InlineData("", "spell: Add 1 Field Spell from your Deck to your hand.", "")]
    [InlineData("SecondFieldSpell", "set field", "place field")]
    [InlineData("", "set field", "cards lasting")]
    [InlineData("SecondFieldSpell", "effect: You can discard this card; add 1 \"Card 10\" from your Deck to your hand.", "place field")]
    [InlineData("", "effect: You can discard this card; add 1 \"Card 11\" from your Deck to your hand.", "place field")]
    [InlineData("", "lasting: If this card leaves the field: destroy all monsters on the field.", "my 1500; their 1600")]
    [InlineData("", "lasting: You can draw 1 card. If this card leaves the field: destroy all monsters on the field.", "on spells; my 1500")]
    [InlineData("UselessRemoval", "lasting: You can destroy all monsters on the field.", "on spells; my 1500")]
    [InlineData("HitsOwnCards", "lasting: When this card is activated: destroy all monsters on the field.", "my 1500; their 1600")]
    [InlineData("", "scale S1: You can return 1 card your opponent controls to the hand.", "")]
    [InlineData("UselessRemoval", "scale S1: You can return 1 card your opponent controls to the hand.", "on field")]
    [InlineData("", "effect: You can add 1 card. If this card declares an attack: you can destroy 1 card your opponent controls.", "on field")]
    public void A_spell_or_a_scale(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("EquipWithoutMonster", Boots, "their 1500")]
    [InlineData("", "equip: If this card is sent to the Graveyard: you can return it to the hand.", "on grave; their 1500")]
    [InlineData("", Boots, "my 1500; their 1600")]
    [InlineData("UselessEquip", Boots, "my 1500; their 2100")]
    [InlineData("IdleEquip", Boots, "my 1500d; their 1600")]
    [InlineData("", Boots, "my 1500d; their 1600; turnable 1500")]
    [InlineData("UselessEquip", Boots, "my 1500d; their 1600, 2000; turnable 1500")]
    [InlineData("IdleEquip", Boots, "my 1500; their 1600; main2")]
    [InlineData("IdleEquip", Boots, "my 1900; turn 1")]
    [InlineData("EquipBeforeSummon", Boots, "my 1500, 1400; their 1600; extra 2500 synchro; offered 2500")]
    [InlineData("", Boots, "my 1500, 600; their 1600")]
    [InlineData("", Boots, "my 1500; their 1500")]
    [InlineData("UselessEquip", Boots, "my 1500; their 2000")]
    [InlineData("", Boots, "my 1000")]
    [InlineData("UselessEquip", Boots, "my 999")]
    [InlineData("", Boots, "my 3000, 3100; their 3200; extra 2500 synchro; offered 2500")]
    [InlineData("", Coat, "my 1900; turn 1")]
    [InlineData("", Coat, "my 1500d; their 1600")]
    [InlineData("", Boots, "my 1900")]
    [InlineData("UselessEquip", Boots, "my 1900 spirit")]
    [InlineData("", Boots, "my 1900 spirit; their 1900")]
    [InlineData("", Boots, "my 1900 spirit; their lp 2400")]
    [InlineData("UselessEquip", Boots, "their 1900; taken 1900")]
    [InlineData("", Boots, "their grave 1900; taken 1900")]
    [InlineData("UselessEquip", Coat, "my 1500d; their 1000")]
    [InlineData("", Coat, "my 1500; their 2300")]
    [InlineData("UselessEquip", Coat, "my 1500; their 2300; cards same; worn 1500")]
    [InlineData("UselessEquip", Coat, "my 1900; cards same; worn 1900")]
    [InlineData("", Coat, "my 1900, 1800; cards same; worn 1900")]
    [InlineData("", Coat, "my 1900: This card gains 300 ATK for each Equip Spell you control.; cards same; worn 1900")]
    [InlineData("", Boots, "my 1500; their 1600; cards same; worn 1500")]
    [InlineData("", "equip: The equipped monster gains 800 ATK.", "my 1500; their 2100")]
    [InlineData("", Stick, "my 1500; their 2600")]
    [InlineData("", Stick, "my 1500; their 2600; on grave")]
    [InlineData("", Stick, "my 1500d; their 2600; turnable 1500")]
    [InlineData("UselessEquip", Stick, "my 500d; their 2600; turnable 500")]
    [InlineData("UselessEquip", Stick, "my 1500d; their 2600")]
    [InlineData("UselessEquip", Stick, "my 1500; their 1000/2600d")]
    [InlineData("UselessEquip", Stick, "my 1500; their 1000/2600d; on grave")]
    [InlineData("UselessEquip", Stick, "my 2700; their 2600")]
    [InlineData("HitsOwnCards", Sweep, "my 1500, 1400; their 1600")]
    [InlineData("HitsOwnCards", Sweep, "my 1500; their 1600")]
    [InlineData("", Sweep, "my 1500; their 1600, 1700")]
    [InlineData("", "spell breaks: Destroy all monsters on the field.", "my 1500; their cards equip; their 1600, 1700; worn 1600")]
    [InlineData("HitsOwnCards", "spell breaks: Destroy all monsters on the field.", "my 1500; their cards " + Lid + "; their 1600, 1700; worn 1600")]
    [InlineData("", "effect: Once per turn: destroy all other cards on the field.", "on field; their 1600")]
    [InlineData("DeadlyMove", "summon 1500", "lp 300; their cards " + Coals)]
    [InlineData("", "summon 1500", "lp 301; their cards " + Coals)]
    [InlineData("", "set 1500", "lp 300; their cards " + Coals)]
    [InlineData("DeadlyMove", "spell brings: Special Summon 1 monster from your Graveyard.", "lp 300; their cards " + Coals)]
    [InlineData("", "spell brings: Special Summon 1 monster from your Graveyard.", "lp 301; their cards " + Coals)]
    [InlineData("", "lasting brings: Once per turn: Special Summon 1 monster from your Graveyard.", "lp 300; their cards " + Coals)]
    [InlineData("DeadlyMove", Rocket, "on spells; their 1500; lp 1500")]
    [InlineData("", Rocket, "on spells; their 1500; lp 1501")]
    [InlineData("DeadlyMove", Split, "on spells; theirs; their 1500, 1600, 1700d; fight 1500; lp 1550")]
    [InlineData("", Split, "on spells; theirs; their 1500, 1600, 1700d; fight 1500; lp 1551")]
    [InlineData("DeadlyMove", Clown, "on grave; lp 1000")]
    [InlineData("", Clown, "on grave; lp 1001")]
    [InlineData("DearArrival", "summon 700", "my 1500; their 600/2200d; their cards " + Coals)]
    [InlineData("", "summon 700", "my 1500; their 600/2200d")]
    [InlineData("", "summon 700", "my 1500; their 600/500d; their cards " + Coals)]
    [InlineData("", "summon 700", "their 600/2200d; their cards " + Coals)]
    [InlineData("", "summon 1100", "my 1500; their 600/2200d; their cards " + Coals)]
    [InlineData("", "summon 700: When this card is Normal Summoned: add 1 card from your Deck to your hand.", "my 1500; their 600/2200d; their cards " + Coals)]
    [InlineData("", "summon 700 tuner L2", "my 1500; their 600/2200d; their cards " + Coals + "; extra 2500 synchro L6")]
    [InlineData("SweptAway", "summon 1500", "hand " + Sweep + "; offered 10; their 2000")]
    [InlineData("SweptAway", "set 1500", "hand " + Sweep + "; offered 10; their 2000")]
    [InlineData("SweptAway", "set 1500", "my 1600 xyz: Once per turn: destroy all other cards on the field.; offered 1600; their 2000")]
    [InlineData("", "set 1500", "my 1600 xyz: Once per turn: destroy all other cards on the field.; offered 1600; my cards trap, trap; their 2000")]
    [InlineData("", "set 1500", "cards lasting: If this card leaves the field: destroy all monsters on the field.; offered 10; their 2000")]
    [InlineData("", "summon 1500", "hand " + Sweep + "; their 2000")]
    [InlineData("", "summon 2100", "hand " + Sweep + "; offered 10; their 2000")]
    [InlineData("SweptAway", Visitor, "hand " + Sweep + "; offered 10; their 2000")]
    [InlineData("", Visitor, "hand " + Sweep + "; their 2000")]
    [InlineData("", "summon 1500", "hand " + Sweep + "; offered 10; my 1400; their 2000")]
    [InlineData("SweptAway", "set trap", "hand " + Squall + "; offered 10; their cards trap")]
    [InlineData("", "set trap", "hand " + Squall + "; offered 10; my cards trap; their cards trap")]
    [InlineData("", "set trap", "hand " + Sweep + "; offered 10; their 2000; their cards trap")]
    [InlineData("UselessRemoval", Sweep, "my 1500")]
    [InlineData("UselessRemoval", "spell: Destroy 1 Spell or Trap your opponent controls.", "their 1500")]
    [InlineData("", "spell: Destroy 1 Spell or Trap your opponent controls.", "their cards trap")]
    [InlineData("UselessRemoval", Sermon, "my 2500; their 1500s; their cards trap")]
    [InlineData("", Sermon, "my 2500; their 1500")]
    [InlineData("HitsOnlyOwn!", "spell breaks: Your choice.", "my 1500")]
    [InlineData("", "spell breaks: Your choice.", "my 1500: If this card is destroyed: draw 1 card., 1400")]
    [InlineData("", "spell breaks: Your choice.", "my 1500; their 1600")]
    [InlineData("", "spell breaks: Your choice.", "my 1500: If this card is destroyed: draw 1 card.")]
    [InlineData("HitsOnlyOwn!", "spell breaks: Your choice.", "my 1500; their cards trap")]
    [InlineData("UselessDestruction!", "spell breaks: Your choice.", "their 7733560")]
    [InlineData("", "spell breaks: Your choice.", "their 7733560, 1500")]
    [InlineData("UselessDestruction!", "spell breaks: Your choice.", "their 1500; their cards lasting: " + Shield)]
    [InlineData("UselessDestruction!", "spell breaks: Your choice.", "their 1500; their 1501 link: 2 monsters\n" + Shield)]
    [InlineData("UselessDestruction!", "spell breaks: Your choice.", "their 1500; their cards " + ShieldingScale)]
    [InlineData("", "spell breaks: Your choice.", "their 1500; their 1501 " + ShieldingScale)]
    [InlineData("", "spell breaks: Your choice.", "their 1600; their cards lasting: " + Shield)]
    [InlineData("", "spell breaks: Your choice.", "their 1500; cards lasting: " + Shield)]
    [InlineData("SpendsStrong", Sacrifice, "on field; my 1500; their 1600")]
    [InlineData("", Sacrifice, "on field; my 1500, 1400; their 1600")]
    [InlineData("", Sacrifice, "on field; my 1500; hand 500; their 1600")]
    [InlineData("", Sacrifice, "on field; my 1500: If this card is destroyed: draw 1 card.; their 1")]
    [InlineData("", Sacrifice, "on field; my 1499; their 1600")]
    [InlineData("", Sacrifice, "on field; my 3000: " + Upkeep + "; their 1600")]
    [InlineData("", Sacrifice, "on field; their 1600")]
    [InlineData("SpendsStrong", Twofold, "on field; my 1500; their 1600; effect 1")]
    [InlineData("", Twofold, "on field; my 1500; their 1600; effect 0")]
    [InlineData("SpendsStrong", Banns, "on spells; my 1500; their 1600")]
    [InlineData("", Banns, "my 1500; their 1600")]
    [InlineData("SpendsStrong", Spending, "on field; my 1500; place field; their 1600")]
    [InlineData("", Spending, "on field; my 1500; cards trap; their 1600")]
    [InlineData("", Spending, "on field; my 1500; hand 2500; their 1600")]
    [InlineData("SpendsStrong", Bellows, "my 1000/2000")]
    [InlineData("", Bellows, "my 1000/2000, 1900")]
    [InlineData("SpendsStrong", Bellows, "on spells; my 2000, 1900; worn 2000")]
    [InlineData("", Bellows, "on spells; my 2000, 1900; worn 1900")]
    [InlineData("SpendsStrong", Replacing, "my 1800; their 1500")]
    [InlineData("", Replacing, "my 1800, 1700s; their 1500")]
    [InlineData("SpendsStrong", Almanac, "my 1800; their 2000")]
    [InlineData("", Almanac, "my 1800, 1700; their 2000")]
    [InlineData("SpendsStrong", Almanac, "my 1700; their 1600")]
    [InlineData("", Almanac, "my 1700; their 1600; main2")]
    [InlineData("SpendsStrong", Pointer, "on spells; my 1800, 1700; worn 1800; their 2000")]
    [InlineData("", Pointer, "on spells; my 1800, 1700; worn 1700; their 2000")]
    [InlineData("TurnsHarmless", Mowing, "on field; my 1400; theirs; their 1000")]
    [InlineData("", Mowing, "on field; my 1400; theirs; their 1100")]
    [InlineData("TurnsHarmless", "2800 " + Mowing, "on field; my 1400, 1900; theirs; their 1500")] // who would fall is the price
    [InlineData("", "2800 " + Mowing, "on field; my 1400, 1900; theirs; their 2000")]
    [InlineData("TurnsHarmless", Mowing, "on field; my 1400; theirs; their 2000d")]
    [InlineData("TurnsHarmless", Mowing, "on field; my 1400; their 1300")]
    [InlineData("", Mowing, "on field; my 1400; their 1300; effect 1")]
    [InlineData("", Mowing, "on field; my 1400; their 1400")]
    [InlineData("", Mowing, "their 1000")]
    [InlineData("PoorTrade", Trade, "on spells; my 2500; their 1500; their cards trap")]
    [InlineData("", Trade, "on spells; my 2500; their 2600")]
    [InlineData("", Trade, "on spells; my 2500; cards lasting; their 1500")]
    [InlineData("", Trade, "on spells; my 2500, 500s; their 1500")]
    [InlineData("PoorTrade", Break, "on spells; my 2500, 500s; their 1500")]
    [InlineData("PoorTrade", Break, "on spells; my 2900: " + LastStrike + "; their 1500")]
    [InlineData("", Break, "on spells; my 2900: " + LastStrike + "; their 1500; their cards trap")]
    [InlineData("PoorTrade", Break, "on spells; my place field; their 1400; their cards trap")]
    [InlineData("", Break, "on spells; my place field; their 1500")]
    [InlineData("PoorTrade", Break, "on spells; my 1500; their 2600; hand 2500 ritual L8, 1000, " + Ritual)]
    [InlineData("", Break, "on spells; my 1500; their 2600; hand 2500 ritual L8, 1000, 900, " + Ritual)]
    [InlineData("", Break, "on spells; my 1500; their 2600; hand 2500 ritual L8, 1000, " + Ritual + "; theirs")]
    [InlineData("PoorTrade", Offering, "my 1500; their 2000")]
    [InlineData("", Offering, "my 1500; their 2000; hand 1400; offered 1400")]
    [InlineData("TributesTooEarly", Offering, "my 1700, 1600; their 2000; grave 300: " + Return + "; offered 300")]
    [InlineData("", Offering, "my 1700, 1600; their 2000; grave 300: " + Return)]
    [InlineData("TributesTooEarly", "set " + Offering, "my 1700, 1600; their 2000; grave 300: " + Return + "; offered 300")]
    [InlineData("", Offering, "my 1700, 200; their 2000; grave 300: " + Return + "; offered 300")]
    [InlineData("TributesTooEarly", Hatchet, "my 1700, 1600; their 2000; grave same; offered same")]
    [InlineData("PoorTrade", Offering, "my 1500, 1600; their 1400; cards lasting")]
    [InlineData("", Offering, "my 1500, 500; their 1400")]
    [InlineData("PoorTrade", Offering, "my 1500, 1600; their 1400; their lp 1601")]
    [InlineData("", Offering, "my 1500, 1600; their 1400; their lp 1600")]
    [InlineData("PoorSwap", Swap, "my 1600; their 1500, 2500")]
    [InlineData("", Swap, "my 1400, 2500; their 1500")]
    [InlineData("PoorSwap", Gift, "my 1900")]
    [InlineData("", Gift, "my 1900; their 2500")]
    [InlineData("PoorSwap", Turns, "my 1500")]
    [InlineData("", Turns, "my 1499")]
    [InlineData("", Turns, "my 1500: If this card is returned from the field to the hand: draw 1 card.")]
    [InlineData("PoorSwap", Goat, "my 1001; cards 20s trap; effect 0")]
    [InlineData("", Goat, "my 1000; effect 0")]
    [InlineData("", Goat, "my 1001; their cards spell; link 10; theirs; effect 0")]
    [InlineData("", Goat, "my 1001; cards 20s trap: If this card is destroyed: draw 1 card.; effect 0")]
    [InlineData("", Goat, "on grave; my 1001; effect 1")]
    [InlineData("TouchesOnlyOwn", Turning, "on field; their 1500s")]
    [InlineData("", Turning, "on field; their 1500/900")]
    [InlineData("LeavesTooEarly", "effect 2300: Once per turn: you can change this card to face-down Defense Position.", "on field; their 1500")]
    [InlineData("", "effect 2300: Once per turn: you can change this card to face-down Defense Position.", "on field; their 2500")]
    [InlineData("LeavesTooEarly", "effect 500: Once per turn: you can return this face-up card to the hand; draw 1 card.", "on field")]
    [InlineData("", "effect 500: Once per turn: you can return this face-up card to the hand; draw 1 card.", "on field; their 1500")]
    [InlineData("LeavesTooEarly", "effect 1500: " + Usher, "on field; their 1400, 2500")]
    [InlineData("", "effect 1500: " + Usher, "on field; their 2500")]
    [InlineData("", "effect 1500: " + Usher, "on field; my 1500; their 1400, 2500")]
    [InlineData("IdleWatch", Watch, "")]
    [InlineData("", Watch, "theirs")]
    [InlineData("IdleWatch", Watch, "theirs; end")]
    [InlineData("", Silence, "my 1500; their 1600")]
    [InlineData("IdleWeakening", Halving, "on field; my 1700; their 2400d")]
    [InlineData("IdleWeakening", Halving, "on field; my 1700; their 2400; main2")]
    [InlineData("", Halving, "on field; my 1700; their 2400")]
    [InlineData("IdleDrain", Drain, "on spells; theirs; my 1400; their 1500")]
    [InlineData("", Drain, "on spells; theirs; my 1400; their 1500; fight 1500 1400")]
    [InlineData("IdleDrain", Drain, "on spells; my 1500; their 1600/1400d; fight 1500 1600")]
    [InlineData("IdleDrain", Drain, "on spells; theirs; my 500d; their 600; fight 600 500")]
    [InlineData("", Drain, "on spells; my 1500; their 1600")]
    [InlineData("IdleDrain", Drain, "on spells; my 1500; their 1400")]
    [InlineData("", "effect: Once per turn: you can target 1 face-up monster your opponent controls; its ATK becomes 0.", "on field; my 1500; their 1400")]
    [InlineData("IdleTurn", Turning, "on field; their 1500/900d")]
    [InlineData("", Turning, "on field; theirs; their 1500")]
    [InlineData("IdleTurn", Turning, "on field; main2; their 1500/900")]
    [InlineData("TouchesOnlyOwn", Mark, "on field; my 1500; their 1500s")]
    [InlineData("", Mark, "on field; their 1500")]
    [InlineData("TouchesOnlyOwn", Hush, "on field; my 1400 effect; their 1500; their 1600s effect")]
    [InlineData("", Hush, "on field; their 1500 effect")]
    [InlineData("NoCounters!", Thorns, "on spells; their 1500")]
    [InlineData("NoCounters!", Thorns, "on spells; their 1500, 1600 effect; counter 1500")]
    [InlineData("", Thorns, "on spells; their 1500 effect; counter 1500")]
    [InlineData("TakesItselfBack", "effect: You can return this face-up card from the field to the hand.", "on field")]
    [InlineData("", "effect: You can return this face-up card from the field to the hand.", "")]
    [InlineData("TakesItselfBack", "effect: During the End Phase: you can return this card to the hand.", "on field; end")]
    [InlineData("", "effect: During the End Phase: you can return this card to the hand.", "on field; end; my 1500")]
    [InlineData("", "equip: The equipped monster gains 500 ATK. If it is a Normal Monster, it gains 800 ATK instead.", "my 1500; their 1600")]
    [InlineData("", "spell: Draw 1 card.", "my 1500, 1400; extra 2500 synchro; offered 2500")]
    [InlineData("HitsOwnCards", Pointed, "on field; my 1000; their 1600")]
    [InlineData("", Pointed, "on field; my 999; their 1600")]
    [InlineData("HitsOwnCards", Storm, "cards trap; their cards trap")]
    [InlineData("", Storm, "on spells; their cards trap")]
    [InlineData("HitsOwnCards", Storm, "on spells; cards trap; their cards trap")]
    [InlineData("UselessRemoval", Storm, "on spells; their cards spell; link 10")]
    [InlineData("", Storm, "on spells; their cards lasting; link 10")]
    [InlineData("HitsOnlyOwn!", "spell clears: Your choice.", "my 1500; their 1500")]
    [InlineData("HitsOnlyOwn!", Homeward, "on spells; theirs; my 1500; their cards spell: Draw 1 card.; link 10")]
    [InlineData("UselessRemoval", Homeward, "on spells; theirs; my 1500; their cards spell breaks: Destroy 1 monster.; link 10")]
    [InlineData("", "spell clears: Your choice.", "my 1500; their cards trap")]
    [InlineData("", "spell breaks clears: Your choice.", "their 7733560; their cards trap")]
    [InlineData("UselessDestruction!", "spell clears: Your choice.", "their cards trap; link 10")]
    [InlineData("", "spell clears: Your choice.", "their cards trap, trap; link 10")]
    [InlineData("UselessDestruction!", "spell clears: Your choice.", "their cards equip: " + Faithful)]
    [InlineData("", "spell clears: Your choice.", "my 1500; their 1600; their cards equip: " + Faithful)]
    public void An_effect_on_the_field(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("NeedlessBoost!", Push, "my 2000; their 1000/1900d; fight 2000 1000")]
    [InlineData("", Push, "my 2000; their 1000/2000d; fight 2000 1000")]
    [InlineData("", Push, "my 2000; their 1000; fight 2000 1000")]
    [InlineData("", Push, "my 2000; their 1000/1900s; fight 2000 1000")]
    [InlineData("", Push, "theirs; my 2000; their 1000/1900d; fight 1000 2000")]
    [InlineData("NeedlessBoost!", Push, "theirs; my 2000/900d; their 1000; fight 1000 2000")]
    [InlineData("NeedlessBoost!", PushOrReturn, "theirs; my 2000/900d; their 1000; fight 1000 2000")]
    [InlineData("", "effect: If it battles: you can pay 100 LP; it gains 500 ATK and DEF for that battle.", "theirs; my 900d; their 1000; fight 1000 900")]
    [InlineData("", Answer, "on spells; their 1500; theirs; fight 1500")]
    [InlineData("ImmuneAttacker!", Answer, "on spells; their cards equip: It is unaffected by Trap effects.; their 1500; worn 1500; theirs; fight 1500")]
    [InlineData("UselessDestruction!", "trap breaks: Your choice.", "on spells; their cards equip: It is unaffected by Trap effects.; their 1500; worn 1500")]
    [InlineData("", "spell breaks: Your choice.", "their cards equip: It is unaffected by Trap effects.; their 1500; worn 1500")]
    [InlineData("UselessDestruction!", "spell breaks: Your choice.", "their cards " + Lid + "; their 1500; worn 1500")]
    [InlineData("", "spell breaks: Your choice.", "their cards " + Lid + "; their 1500, 1000s; worn 1500")]
    [InlineData("UselessDestruction!", "spell breaks: Destroy the face-up monster.", "their cards " + Lid + "; their 1500, 1000s; worn 1500")]
    [InlineData("DimsOnlyOwn", Dark, "on spells; my 1500 effect; their 1500")]
    [InlineData("", Dark, "on spells; my 1500 effect; their 1500 effect")]
    [InlineData("DimsOnlyOwn", Dark, "on spells; my 1500 effect; their 1500 effect: You can Special Summon this card from your hand.")]
    [InlineData("NothingToNegate!", Finger, "on spells; theirs; their 1500")]
    [InlineData("", Finger, "on spells; theirs; their 1500, 1600 effect")]
    [InlineData("NothingToNegate!", Finger, "on spells; theirs; their 1500 effect: " + Fetching)]
    [InlineData("", Finger, "on spells; theirs; their 1500 effect: " + Fetching + "; link 1500")]
    [InlineData("ComesTooLate!", Finger, "on spells; theirs; end; their 1500 effect")]
    [InlineData("", Finger, "on spells; theirs; end; their 1500 effect; link 1500")]
    [InlineData("NothingToNegate!", Finger, "on spells; theirs; their 1500; their cards trap")]
    [InlineData("", Finger, "on spells; theirs; their 1500; their cards trap, trap, trap, trap, trap")]
    [InlineData("NothingToNegate!", Finger, "theirs; their 1500; their cards trap")]
    [InlineData("SecondAnswer", Answer, "cards trap: When your opponent declares an attack: gain 500 LP.; their 1500; theirs; fight 1500; link 10")]
    [InlineData("", Answer, "cards trap: Gain 500 LP.; their 1500; theirs; fight 1500; link 10")]
    [InlineData("", Answer, "cards trap: When your opponent declares an attack: gain 500 LP.; their 1500; theirs; link 10")]
    [InlineData("NegatesOwn!", Negation, "on field; cards trap; link 10")]
    [InlineData("", Negation, "on field; their cards trap; link 10")]
    [InlineData("NegatesOwn!", "effect: When a card on the field activates its effect: destroy that card.", "on field; cards trap; link 10")]
    [InlineData("DearNegation", Verdict, "on spells; theirs; their cards spell gives; link 10")]
    [InlineData("", Verdict, "on spells; theirs; their cards spell clears; link 10")]
    [InlineData("", Verdict, "on spells; theirs; their cards spell gives lasting; link 10")]
    [InlineData("DearNegation", Verdict, "on spells; theirs; their cards spell hurts: Inflict 1000 damage to your opponent.; link 10")]
    [InlineData("", Verdict, "on spells; theirs; their cards spell hurts: Inflict 500 damage to your opponent for each card they control.; link 10")]
    [InlineData("", "trap: When a Spell or Trap is activated: negate the activation.", "on spells; theirs; their cards spell gives; link 10")]
    [InlineData("NegatesOwn!", Verdict, "on spells; my 2000; comes 2000")]
    [InlineData("NegatesOwn!", Verdict, "on spells; their 2000; comes 2000")]
    [InlineData("DearNegation", Verdict, "on spells; theirs; their 1900; comes 1900")]
    [InlineData("", Verdict, "on spells; theirs; their 2000; comes 2000")]
    [InlineData("", Verdict, "on spells; theirs; their 1900; comes 1900; lp 1900")]
    [InlineData("", Verdict, "on spells; theirs; their 1900 L5; comes 1900")]
    [InlineData("DearNegation", Verdict, "on spells; theirs; their 2000, 1500; comes 2000; lp 3500")]
    [InlineData("", Verdict, "on spells; theirs; their 2000, 1500; comes 2000; lp 3501")]
    [InlineData("", Verdict, "on spells; theirs; my 1000d; their 2000, 1500; comes 2000; lp 3500")]
    [InlineData("", Verdict, "on spells; theirs; their 1900: If this card is Normal Summoned: add 1 card from your Deck to your hand.; comes 1900")]
    [InlineData("AnswersItself", "trap: Draw 1 card.", "on spells; cards trap; link 10")]
    [InlineData("", "trap: Draw 1 card.", "on spells; their cards trap; link 10")]
    [InlineData("LeavesByItself", "trap: Draw 1 card.", "on spells; theirs; standby; their 7733560; link 7733560")]
    [InlineData("", "trap: Draw 1 card.", "on spells; theirs; their 7733560; link 7733560")]
    [InlineData("", "trap: Draw 1 card.", "on field; cards trap; link 10")]
    [InlineData("NegatedKind!", "trap: Draw 1 card.", "on spells; their cards 51452091 lasting")]
    [InlineData("TurnedTooEarly", Down, "on spells; theirs; standby; their 1500")]
    [InlineData("TurnedTooEarly", Down, "on spells; theirs; their 1500; comes 1500")]
    [InlineData("", Down, "on spells; theirs; their 1500; link 1500; aimed at")]
    [InlineData("", Down, "on spells; theirs; their 1500; fight 1500")]
    [InlineData("", Down, "on spells; their 1500")]
    [InlineData("IdleTruce", Truce, "on spells; theirs")]
    [InlineData("IdleTruce!", Truce, "on spells; theirs; main2; their 1500")]
    [InlineData("", Truce, "on spells; theirs; their 1500")]
    [InlineData("IdleTruce", Truce, "on spells; theirs; their 1500; my cards " + Peace)]
    [InlineData("IdleTruce!", Truce, "on spells; theirs; main2; my 1500; their 1500")]
    [InlineData("IdleTruce", Truce, "on spells; their 1500")]
    [InlineData("", Fog, "on spells; their 1500")]
    [InlineData("IdleTruce", Fog, "on spells")]
    [InlineData("IdleTruce", Fog, "on spells; my 1600; their 1500; main2")]
    [InlineData("", Fog, "on spells; theirs; their 1500")]
    [InlineData("ComesTooLate!", Fog, "on spells; theirs; my 1400; their 1500; fight 1500 1400")]
    [InlineData("IdleTruce", Peace, "their 1500; my cards " + Peace)]
    [InlineData("", Peace, "their 1500; their cards " + Peace)]
    [InlineData("", Farewell, "on spells; theirs; main2; my 1500; their 1500")]
    [InlineData("IdleTruce", Farewell, "on spells; theirs; main2; their 1500")]
    [InlineData("IdleTruce", Farewell, "on spells; theirs; my 1500")]
    [InlineData("IdleTruce", Proof, "on spells; my 9000; their 1500")]
    [InlineData("", Proof, "on spells; my 1500; their 1500")]
    [InlineData("NegatedKind!", "spell: Draw 1 card.", "their cards 61740673 lasting")]
    [InlineData("", "spell: Draw 1 card.", "their cards 51452091 lasting")]
    [InlineData("", "effect: You can draw 1 card.", "on field; their cards 51452091 lasting")]
    public void An_answer(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("", "summon 1500", "")]
    [InlineData("FlipMonster", "summon 1500 flip", "")]
    [InlineData("LeavesHand", "summon " + Hushed, "my 1400")]
    [InlineData("LeavesHand", "set " + Hushed, "hand 1400; offered 1400")]
    [InlineData("", "set " + Hushed, "hand 1400")]
    [InlineData("", "summon " + Hushed, "my 1400; extra 2500 synchro L6")]
    [InlineData("LeavesHand", "summon 1100" + Lantern, "my 1400")]
    [InlineData("", "summon 1400" + Lantern, "my 1400")]
    [InlineData("", "summon 1100" + Lantern + " " + Fetching, "my 1400")]
    [InlineData("NeededAsScale", "summon 1500 scale S8", "cards scale S1; hand 1400")]
    [InlineData("NeededAsScale", "set 1500 scale S8", "cards scale S1; hand 1400")]
    [InlineData("", "summon 1500 scale S8", "cards scale S1; hand 1400, 1600 scale S9")]
    [InlineData("", "summon 1500 scale S8", "cards scale S1; hand 2800 L8")]
    [InlineData("", "summon 1500 scale S8", "hand 1400")]
    [InlineData("EarlyPendulum", "special scale S1", "on cards; cards scale S8; hand 1500: " + Fetching + "; offered 1500")]
    [InlineData("", "special scale S1", "on cards; cards scale S8; hand 1500: " + Fetching)]
    [InlineData("", "special scale S1", "on cards; cards scale S8; hand 1500; offered 1500")]
    [InlineData("", "summon 1900 spirit", "")]
    [InlineData("", "summon 1900 spirit", "their 2000, 1800")]
    [InlineData("IdleSpirit", "summon 1900 spirit", "their 2000")]
    [InlineData("IdleSpirit", "summon 1900 spirit", "turn 1")]
    [InlineData("", "summon 1900 spirit: When this card is Normal Summoned: destroy 1 monster your opponent controls.", "their 2000")]
    [InlineData("IdleSpirit", "summon 1900 spirit: When this card is Normal Summoned: destroy 1 monster your opponent controls.", "turn 1")]
    [InlineData("IdleSpirit", Draught, "their 2000")]
    [InlineData("", Draught, "their 2000, 500s")]
    [InlineData("IdleSpirit", Haunting, "my 2200; their 2000")]
    [InlineData("", Haunting, "my 2200; their 2300")]
    [InlineData("", Haunting, "my 2200; their 2000; their lp 2500")]
    [InlineData("IdleSpirit", Haunting, "my 2200; their 2000, 1000; their lp 2500")]
    [InlineData("IdleSpirit", Haunting, "my 2200; their 2000s; their lp 2500")]
    [InlineData("IdleSpirit", Haunting, "my 2200; their 2000; their lp 2500; main2")]
    [InlineData("", Haunting, "my 1900, 1800; their 1500; their lp 4400")]
    [InlineData("ArrivesWeaker", Guard, "hand 1300, 1000; offered 1300; offered 1000")]
    [InlineData("", Guard, "hand 1200, 2000 L5; offered 1200; offered 2000")]
    [InlineData("", Guard, "my 1300")]
    [InlineData("", Guard, "cards lasting: Your monsters gain 200 ATK.; offered same")]
    [InlineData("CostsStronger", "summon 2000 L5", "my 2000")]
    [InlineData("", "summon 2000 L5", "my 1900")]
    [InlineData("", "summon 2000 L5", "my 1900, 2100")]
    [InlineData("", "summon 2000 L5", "my 1500, same")]
    [InlineData("NeedlessSummon", "summon 2000 L5", "my 1900; their lp 1900")]
    [InlineData("", "summon 2000 L5", "my 1900; their lp 1901")]
    [InlineData("NeedlessSummon", "summon 2000 L5", "my 1900: This card can make a second attack during each Battle Phase.; their lp 3800")]
    [InlineData("", "summon 2000 L5", "my 1900; their lp 1900; main2")]
    [InlineData("NeedlessSummon", "summon 2000 L5", "my 1900; their 1000/2000; their lp 900")]
    [InlineData("", "summon 2000 L5", "my 1900; their 1000/500; their lp 901")]
    [InlineData("", "summon 2000 L5", "my 1900; their 1000/500d; their lp 900")]
    [InlineData("", "summon 2000 L5", "my 1900d; their lp 1900")]
    [InlineData("CostsStronger", "summon 2000 L7", "my 1900, 2100")]
    [InlineData("", "summon 2000 L7", "my 1900, 2100; cards lasting: You can Normal Summon Level 7 monsters without Tributing.")]
    [InlineData("", "summon 2000 L4", "my 1500, same")]
    [InlineData("", "special 2000 synchro", "my 2400, 1000; main2")]
    [InlineData("CostsStronger", "special 2000 synchro", "my 2500, 1000")]
    [InlineData("CostsStronger", Sand, "my 1000, 2300; grave 1")]
    [InlineData("", Sand, "my 1000, 2300; grave 1, 2")]
    [InlineData("MadeOfItself", "special 2000 synchro", "my 1000, same")]
    [InlineData("MadeOfItself", "special 500 link L1", "my same")]
    [InlineData("MadeOfItself", "special 1500/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my same, 0/2400")]
    [InlineData("CostsStronger", "special 600/0 link L1", "my 900")]
    [InlineData("", "special 600/0 link L1 gives", "my 900")]
    [InlineData("CostsStronger", "special 800/0 link L1: 1 Level 4 or lower monster\n", "my 1800, 700 link L1")]
    [InlineData("", "special 800/0 link L1: 1 Level 4 or lower monster\n", "my 1800, 700 L3; main2")]
    [InlineData("CannotDefend", "special 800/0 link L1 brings", "my 1200; their 1100")]
    [InlineData("", "special 800/0 link L1 brings", "my 1200; their 1000")]
    [InlineData("CannotDefend", "special 800/0 link L1 brings", "my 1200; their 1000; lp 200")]
    [InlineData("", "special 800/0 link L1 brings", "my 1200, 2000; their 1900")]
    [InlineData("CannotDefend", "special 800/0 link L1 brings", "my 1200; comes 1200; their 2400")]
    [InlineData("", "special 800/0 link L1 brings", "my 1000; comes 1000; their 2400")]
    [InlineData("CannotDefend", "special 1400/0 link L2", "my 1200, 1300; their 1700")]
    [InlineData("", "special 1400/0 link L2", "my 1200, 1300; their 1600")]
    [InlineData("CannotDefend", "special 1400/0 link L2", "my 1200, 1300; their 1500, 1450")]
    [InlineData("", "special 1400/0 link L2 brings", "my 1200, 1300; their 1500, 1450")]
    [InlineData("", "special 1400/0 link L2", "my 1200, 1300; their 1500, 1350")]
    [InlineData("CannotDefend", Spider, "my 200/2000d; their 2500, 2700; hand 1500 L5")]
    [InlineData("", Spider, "my 200/2000d; their 2500, 2700; hand 1500")]
    [InlineData("PointsNowhere", Ferry, "my 1200, 1300; their 1200")]
    [InlineData("", Ferry, "my 1200, 1300; their 1300")]
    [InlineData("CostsHand", Egg, "extra 1000 synchro")]
    [InlineData("", Egg, "extra 1000 synchro, 1100 synchro")]
    [InlineData("NeedlessSummon", "special 2000 synchro", "my 900, 1000; their lp 1900")]
    [InlineData("", "special 2000 synchro", "my 900, 1000; their 1500; their lp 1900")]
    [InlineData("NeedlessSummon", "special 2000 synchro", "my 1000, 900: This card can attack directly.; their 1500; their lp 900")]
    [InlineData("", "special 2000 synchro", "my 1000, 900: This card can attack directly.; their 1500; their lp 1900")]
    [InlineData("CostsStronger", "special 2000 synchro", "my 3000")]
    [InlineData("", "special 2000 synchro", "my 1000, 1100, 2600")]
    [InlineData("", "special 2000 synchro", "my 1000, 1100, same")]
    [InlineData("AttacksLess", "special 1700 xyz L4", "my 1900, 1800; their 1500")]
    [InlineData("", "special 1700 xyz L4", "my 1900, 1800; their 1500, 1400")]
    [InlineData("", "special 1700 xyz L4", "my 1900, 1800d; their 1500")]
    [InlineData("", "special 1700 xyz L4", "my 1900, 1800; their 1900")]
    [InlineData("", "special 2000 xyz L4", "my 1900, 1800; their 1500")]
    [InlineData("", "special 1700 xyz L4", "my 1900, 1800; their 1500; main2")]
    [InlineData("AttacksLess", "special 1700 xyz L4", "my 900: This card can attack directly., 1200; their 1700, 1800")]
    [InlineData("", "special 1700 xyz L4", "my 900: This card can attack directly., 1200; their 1600, 1800")]
    [InlineData("AttacksLess", "special 2400 synchro L6", "my 900 tuner L2, 2800, 800 L2; their 1500")]
    [InlineData("", "special 2400 synchro L6", "my 900 tuner L2, 2800, 800; their 1500")]
    [InlineData("WeakerWall", "special 1500/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("CostsStronger", "special 1500/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 1600")]
    [InlineData("", "special 1500/1600: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1600, 800/900; their 1600")]
    [InlineData("", "special 1500/1600: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("WeakerWall", "special 1500/1100: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("", "special 1500/1100: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600, 1400")]
    [InlineData("", "special 1700/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("CostsAttack", Late, "my 1900; their 1500")]
    [InlineData("", Late, "my 1900; their 1500; main2")]
    [InlineData("", Late, "my 1900, 1200; their 1500")]
    [InlineData("TributeSet", "set 2000/1499 L5", "my 1000")]
    [InlineData("", "set 2000/1500 L5", "my 1000, 1600")]
    [InlineData("TributeSet", "set 2000/1500 L7", "my 1000, 1600")]
    [InlineData("TributeSet", "set 2000 L7", "my 1900, 2100; cards lasting: You can Normal Summon Level 7 monsters without Tributing.")]
    [InlineData("", "set 2000", "my 1000")]
    [InlineData("SilentSet", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "offered same")]
    [InlineData("", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "")]
    [InlineData("SilentSet", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "offered same; their 2000; lp 1001")]
    [InlineData("", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "offered same; their 2000; lp 1000")]
    [InlineData("SilentSet", "set 1000: When this card is Normal Summoned: you can Special Summon 1 monster from your hand or Deck.", "offered same")]
    [InlineData("SilentSet", "set 1000: " + Fetching, "offered same; their 2000; lp 1000; hand 2500 ritual")]
    [InlineData("SilentSet", "set 1000: " + Fetching, "offered same; their 2000, 1900; lp 1000")]
    [InlineData("", Hedge, "offered same; their 2000, 1900; lp 1000")]
    [InlineData("", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "offered same; their cards " + Dark)]
    [InlineData("SilentSet", "set 1700: " + TakesForToken, "offered same; my 500 token; their 2600")]
    [InlineData("", "set 1700: " + TakesForToken, "offered same; my 500; their 2600")]
    [InlineData("", "set 1700: " + TakesForToken, "offered same; my 500 token")]
    [InlineData("SilentSet", Hedge, "offered same; their 2200")]
    [InlineData("", Hedge, "offered same; their 2300")]
    [InlineData("SilentSet", Hedge, "offered same; their 2300, 1100")]
    [InlineData("SilentSet", Hedge, "offered same; their 2300; hand 1700: You can Tribute 1 Token.")]
    [InlineData("SilentSet", Call, "offered same; hand 1500")]
    [InlineData("", Call, "offered same; hand 1500 L5, 1600")]
    [InlineData("SilentSet", Recall, "offered same; grave 1500")]
    [InlineData("", Recall, "offered same; grave 1500 L5, 1600")]
    [InlineData("SilentSet", RecallOfTuner, "offered same; grave 500 tuner")]
    [InlineData("", RecallOfTuner, "offered same; grave 500")]
    [InlineData("SilentSet", RecallOfThird, "offered same; grave 500 tuner L3")]
    [InlineData("", RecallOfThird, "offered same; grave 500 L3, 600 tuner L2")]
    [InlineData("SilentSet", RecallOfOther, "offered same; grave 1500")]
    [InlineData("", RecallOfOther, "offered same; grave 1500 tuner")]
    [InlineData("", "special 0/0 synchro", "my 1500, 1400")]
    [InlineData("", "special 2000 xyz L4", "my 1000, 1100, 3000 L5")]
    [InlineData("CostsStronger", "special 2000 xyz L4", "my 1000, 3000")]
    [InlineData("CostsStronger", "special 2000 link L3", "my 1000, 1100, 3000")]
    [InlineData("", "special 2000 link L3", "my 1000, 1100, 3000: " + Upkeep + "; main2")]
    [InlineData("CostsStronger", "special 500 link L2", "my 2900, 3000: " + Upkeep + "; main2")]
    [InlineData("", "special 2000 link L2", "my 1000, 1100, 3000")]
    [InlineData("", "special 1600/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("", "special 1500/1000", "my 900/1000; their 1600")]
    public void A_summon(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("", "attack 1500", "")]
    [InlineData("", "attack 1500", "their 1400")]
    [InlineData("LosingAttack", "attack 1500", "their 1600")]
    [InlineData("LosingAttack", "attack 1500", "their 1000/1600d")]
    [InlineData("LosingAttack", "attack 1500: " + Mirror, "their 1400d")]
    [InlineData("", "attack 1500: " + Mirror, "their 1400")]
    [InlineData("LosingAttack", "attack 1500", "their 1500: " + Mirror)]
    [InlineData("", "attack 1500", "their 1600; my cards " + Stick + "; worn 9")]
    [InlineData("", "attack 1500", "their 1600/1600d; my cards " + Stick + "; worn 9")]
    [InlineData("LosingAttack", "attack 1500", "their 1000/1400d; my cards " + Stick + "; worn 9")]
    [InlineData("ForbiddenAttack", "attack 0", "")]
    [InlineData("", "attack 0: When the Battle Phase ends if this card battled: draw 1 card.", "")]
    [InlineData("ForbiddenAttack", "attack 1200", "their 1000s")]
    [InlineData("", "attack 1900", "their 1000s")]
    [InlineData("", "attack 1500", "their 1500")]
    [InlineData("NeedlessTrade", "attack 1500", "their 1500; my 1600")]
    [InlineData("", "attack 1500", "their 1500; my 1600d")]
    [InlineData("TradesMaterial", "attack 1500", "their 1500; my 1000 tuner L2; extra 2500 synchro L6; offered 2500")]
    [InlineData("", "attack 1500", "their 1400; my 1000 tuner L2; extra 2500 synchro L6; offered 2500")]
    [InlineData("", "attack 1500", "their 1500; my 1000 tuner L2, 1400; extra 2500 synchro L6; offered 2500")]
    [InlineData("", "attack 1500", "their 1500; my 1000 tuner L2; extra 2500 synchro L6")]
    [InlineData("TradesMaterial", "attack 1500", "their 1500; hand 2400 L5; offered 2400")]
    [InlineData("", "attack 1500", "their 1500; my 1000; hand 2400 L5; offered 2400")]
    [InlineData("SpendsFinisher", "attack 2500", "their 1400; my 1500; their lp 2500")]
    [InlineData("SpendsFinisher", "attack 2500", "their 1400s; my 1600; their lp 2500")]
    [InlineData("", "attack 2500", "their 1400; my 1500; their lp 2501")] // nothing wins
    [InlineData("", "attack 2500", "their 1400; my 1500; their lp 1500")] // either order wins
    [InlineData("", "attack 2500", "their 1400; my 1400; their lp 2500")]
    [InlineData("", "attack 1500", "their 1400; my 2500; their lp 2500")]
    public void An_attack(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    /// <summary>What a character's rules say of the moved card, 9, or of 1600, an opponent's monster.</summary>
    [Theory]
    [InlineData("ForbiddenCard", "draw", "never", "")]
    [InlineData("HelpsOpponent", "draw", "selfHarm", "")]
    [InlineData("UnwantedByCharacter", "draw", "refuses", "")]
    [InlineData("HopelessBody", "summon 500", "", "their 1600")]
    [InlineData("", "summon 601", "", "their 1600")]
    [InlineData("", "summon 500", "", "their 1600; lp 1600")]
    [InlineData("HopelessBody", "summon 600", "", "their 1600")]
    [InlineData("", "summon 0", "", "their 1600")]
    [InlineData("WaitsForTarget", "destroy", "", "their 100")]
    [InlineData("", "destroy", "", "their 2600")]
    [InlineData("", "destroy", "", "their 100; lp 100")]
    [InlineData("", "destroy", "", "my 1500; their 100; their lp 1500")]
    [InlineData("WaitsForTarget", "destroy", "", "my 1500; their 100; their lp 1501")]
    [InlineData("WaitsForTarget", "destroy", "", "my 1500; their 100; their lp 1500; main2")]
    [InlineData("WaitsForTarget", "destroy", "", "my 1500; their 100, 200; their lp 1500")]
    [InlineData("WaitsForTarget", "destroy", "", "my 1500d; their 100; their lp 1500")]
    [InlineData("WaitsForTarget", "destroy", "tributes", "my 1500; their 100; their lp 1500")]
    [InlineData("", "destroy", "tributes", "my 1500, 100d; their 100; their lp 1500")]
    [InlineData("NoSensibleTarget", "boost 500", "", "my 1500; their 2600")]
    [InlineData("", "boost 500", "", "my 1500; their 1600")]
    [InlineData("NoSensibleTarget", "boost 500", "", "my 1500d; their 1600")]
    public void A_modelled_effect(string objection, string kind, string note, string moment)
    {
        var words = kind.Split(' ');
        var model = new EffectModel { kind = words[0], amount = words.Length > 1 ? int.Parse(words[1]) : 0, selfHarm = note == "selfHarm" };
        if (note == "tributes") model.cost = new(0, 1, 0);
        if (words[0] is "boost" or "summon" or "draw") model.scope = "self";
        var rules = new BrainRules { effects = { [9] = model.Normalize() }, never = note == "never" ? [9] : [] };
        if (note == "refuses") rules.responses.chain[9] = "never";
        Assert.Equal(objection, Moment.Objection("spell", moment, rules));
    }

    [Theory]
    [InlineData(1600, "their 1500, 1600")]
    [InlineData(1500, "their 1500, 1600; theirs; lp 1500; fight 1500")] // that attack would win the duel
    public void The_target_of_a_removal(int target, string moment)
    {
        var rules = new BrainRules { effects = { [9] = new EffectModel { kind = "destroy" }.Normalize() } };
        Assert.Equal(target, Moment.Target("spell", moment, rules));
    }

    /// <summary>A character's rules of battle about 9, which attacks, and 1600.</summary>
    [Theory]
    [InlineData("UnwantedAttack", "not with 9", "attack 1900", "their 1600")]
    [InlineData("UnwantedAttack", "not 1600", "attack 1900", "their 1600")]
    [InlineData("", "not 1600", "attack 1900", "their 1600s")]
    [InlineData("UnwantedAttack", "not what is set", "attack 1900", "their 1600s")]
    [InlineData("", "not what is set", "attack 1900", "their 1600")]
    [InlineData("", "1600 always", "attack 1500", "their 1600")]
    [InlineData("LosingAttack", "1600 strikes back", "attack 1900", "their 1600")]
    [InlineData("LosingAttack", "", "attack 1600", "their 1000/1600d")]
    [InlineData("", "9 always", "attack 1600", "their 1000/1600d")]
    public void An_attack_by_the_rules(string objection, string rule, string move, string moment)
    {
        var rules = new BrainRules { battle = { attackFacedown = rule != "not what is set" } };
        if (rule == "not with 9") rules.battle.neverAttackWith.Add(9);
        if (rule == "9 always") rules.battle.alwaysAttackWith.Add(9);
        if (rule == "not 1600") rules.battle.avoidAttackInto.Add(1600);
        if (rule == "1600 always") rules.battle.attackInto.Add(1600);
        if (rule == "1600 strikes back") rules.effects[1600] = new EffectModel { onAttacked = true }.Normalize();
        Assert.Equal(objection, Moment.Objection(move, moment, rules));
    }

    /// <summary>One card in two moments, or two cards: 1 if the first is worth more, 0 if that makes no difference.</summary>
    [Theory]
    [InlineData(1, "summon 1500", "their 1400", "their 1400; my 1000")]
    [InlineData(1, "summon 1500", "their 1400", "")]
    [InlineData(1, "summon 2000 L5", "my 1000", "my 1800")]
    [InlineData(1, "summon 2000 L5", "my 3000: " + Upkeep, "my 500")]
    [InlineData(0, "special 2000 xyz", "my 1000, 900, 3000 L8: " + Upkeep, "my 1000, 900, 3000 L8")]
    [InlineData(1, "special 2000 synchro", "my 1000, 900", "my 1000, 900; cards equip; worn 1000")]
    [InlineData(0, "special 2000 synchro", "my 1000, 900, 800; cards lasting", "my 1000, 900, 800; cards equip; worn 1000")]
    [InlineData(1, "special 2500 xyz", "my 1500, 1400, 300 L2; cards lasting", "my 1500, 1400, 300 L2; cards equip; worn 1500")]
    [InlineData(1, "summon 2500 L5", "my 1500; cards lasting", "my 1500; cards equip; worn 1500")]
    [InlineData(1, "effect 1500", "", "on grave")]
    [InlineData(1, "effect 1500", "on field", "")]
    [InlineData(1, "summon 1700/800: " + TakesForToken, "my 500 token; their 2600", "my 500; their 2600")]
    [InlineData(1, "summon 500/2000", "", "", "summon 500/1500")]
    [InlineData(1, "special 2500 xyz", "my 4300, 1500, 600/2200d; their 1000s; their lp 2400", "my 4300, 1500, 600/2200d; their 1000s; their lp 2600")]
    [InlineData(0, "special 2500 xyz", "my 4300, 1500, 600/2200d; their 1000s; their lp 1500", "my 4300, 1500, 600/2200d; their 1000s; their lp 2600")]
    [InlineData(1, "summon 1500", "my 2500; their 1400; their lp 2600", "my 2500; their 1400; their lp 2601")]
    [InlineData(1, "summon 1500/500", "", "", "summon 1400/500")]
    public void What_a_card_is_worth(int sign, string move, string here, string there, string? other = null) =>
        Assert.Equal(sign, Math.Sign(Moment.Worth(move, here) - Moment.Worth(other ?? move, there)));
}
