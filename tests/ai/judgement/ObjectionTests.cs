using Kestrel.Bot;

namespace Corvane3.Tests.Ai;

/// <summary>One row a moment: what speaks against a move, or nothing. <see cref="Moment"/> tells how they are written.</summary>
public sealed class ObjectionTests
{
    private const string Answer = "trap: When an opponent's monster declares an attack: negate the attack.";
    private const string Boots = "equip: The equipped monster gains 500 ATK.";
    private const string Borrow = "spell: Target 1 face-up monster your opponent controls with 2000 or less ATK; take control of it until the End Phase.";
    private const string Coin = "spell: Toss a coin. If you call it wrong, discard 1 card.";
    private const string Fusion = "spell: Fusion Summon 1 Fusion Monster from your Extra Deck, using monsters from your hand or field as material.";
    private const string Graves = "spell: Fusion Summon 1 Fusion Monster from your Extra Deck, banishing monsters from your field or Graveyard.";
    private const string Guest = "spell: Special Summon 1 monster from your hand. During the End Phase: return it to the hand.";
    private const string Guests = "spell: Special Summon 2 monsters from your Graveyard. Banish them during the End Phase.";
    private const string Growth = "spell: Target 1 face-up monster you control; it gains 1000 ATK until the end of this turn.";
    private const string Negation = "effect: When a card or effect is activated: negate that effect.";
    private const string Peace = "spell: Monsters your opponent controls cannot attack.";
    private const string Ritual = "spell: This card is used to Ritual Summon any Ritual Monster. You must also Tribute monsters from your hand or field.";
    private const string Second = "spell: You can Normal Summon 1 monster in addition to your Normal Summon.";
    private const string Sacrifice = "effect: You can destroy 1 other monster in your hand or on your field.";
    private const string Sweep = "spell: Destroy all monsters on the field.";
    private const string Trade = "trap: Target 1 card you control and 1 card your opponent controls; return them to the hand.";
    private const string Truce = "trap: Monsters your opponent controls cannot attack this turn.";

    [Theory]
    [InlineData("", "spell: draw 1 card.", "")]
    [InlineData("TooDear", "spell: pay 2000 LP; draw 1 card.", "lp 3999")]
    [InlineData("", "spell: pay 2000 LP; draw 1 card.", "lp 4000")]
    [InlineData("", "spell: pay 2000 LP; draw 1 card.", "lp 2100; theirs")]
    [InlineData("NeedlessSecondSummon", Second, "hand 1500; offered 1500")]
    [InlineData("NeedlessSecondSummon", Second, "hand 2500 L6")]
    [InlineData("", Second, "hand 1500")]
    [InlineData("NothingToDeclare", "spell: Declare 1 Attribute; monsters with it cannot attack.", "their 1500d")]
    [InlineData("", "spell: Declare 1 Attribute; monsters with it cannot attack.", "their 1500")]
    [InlineData("NothingToDeclare", "spell: Declare 1 card name; your opponent reveals their hand.", "their 1500s")]
    [InlineData("", "spell: Declare 1 card name; your opponent reveals their hand.", "their grave 1500")]
    [InlineData("RemadeMonster", Fusion, "hand 1500; my 2500 fusion; extra 2500 fusion")]
    [InlineData("RemadeMonster", Fusion, "my 1500, 2600; extra 2500 fusion")]
    [InlineData("", Fusion, "my 1500, 1400; extra 2500 fusion")]
    [InlineData("", Fusion, "hand 1500, 1400; extra 2500 fusion")]
    [InlineData("RemadeMonster", Graves, "hand 1500, 1400; extra 2500 fusion")]
    [InlineData("", Graves, "grave 1500, 1400; extra 2500 fusion")]
    [InlineData("RemadeMonster", Ritual, "hand 1500")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500")]
    [InlineData("", Ritual, "hand 2600 ritual L8, 1500; my 1400")]
    [InlineData("", Ritual, "hand 2600 ritual L8, 2600 ritual L8")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500; my 2700")]
    [InlineData("RemadeMonster", Ritual, "hand 2600 ritual L8, 1500; my 1400, 2600 ritual L8")]
    [InlineData("NarrowScales", "scale S3", "cards scale S4")]
    [InlineData("", "scale S3", "cards scale S5")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400")]
    [InlineData("", Guests, "grave 1500, 1400; my 600 tuner L2; extra 2500 synchro L6")]
    [InlineData("IdleGuests", Guests, "grave 1500, 1400; theirs; their 2000")]
    [InlineData("", Guests, "grave 1500, 1400; theirs; their 2000; fight 2000")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1600")]
    [InlineData("", Guest, "hand 1500; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 2500 L6; their 1400")]
    [InlineData("IdleLoan", Guest, "hand 1500; their 1400; main2")]
    [InlineData("", Borrow, "their 1600")]
    [InlineData("IdleLoan", Borrow, "their 2100")]
    [InlineData("IdleLoan", Borrow, "their 1500, 1400/1600d")]
    [InlineData("", Growth, "my 1500; their 1600")]
    [InlineData("IdleBoost", Growth, "my 1500; turn 1")]
    [InlineData("IdleBoost", Growth, "my 1500d")]
    [InlineData("IdleBoost", Growth, "my 1500; main2")]
    [InlineData("GamblesTreasure", Coin, "hand 7902349")]
    [InlineData("", Coin, "hand 7902349, 1500")]
    [InlineData("", Coin, "")]
    public void A_spell_or_a_scale(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("EquipWithoutMonster", Boots, "their 1500")]
    [InlineData("", Boots, "my 1500; their 1600")]
    [InlineData("UselessEquip", Boots, "my 1500; their 2100")]
    [InlineData("IdleEquip", Boots, "my 1500d; their 1600")]
    [InlineData("IdleEquip", Boots, "my 1500; their 1600; main2")]
    [InlineData("IdleEquip", Boots, "my 1900; turn 1")]
    [InlineData("", "equip: The equipped monster cannot be destroyed by battle.", "my 1900; turn 1")]
    [InlineData("", "equip: The equipped monster gains 800 ATK.", "my 1500; their 2100")]
    [InlineData("EquipBeforeSummon", Boots, "my 1500, 1400; their 1600; extra 2500 synchro; offered 2500")]
    [InlineData("HitsOwnCards", Sweep, "my 1500, 1400; their 1600")]
    [InlineData("HitsOwnCards", Sweep, "my 1500; their 1600")]
    [InlineData("", Sweep, "my 1500; their 1600, 1700")]
    [InlineData("UselessRemoval", Sweep, "my 1500")]
    [InlineData("UselessRemoval", "spell: Destroy 1 Spell or Trap your opponent controls.", "their 1500")]
    [InlineData("", "spell: Destroy 1 Spell or Trap your opponent controls.", "their cards trap")]
    [InlineData("HitsOnlyOwn", "spell breaks: Your choice.", "my 1500")]
    [InlineData("", "spell breaks: Your choice.", "my 1500; their 1600")]
    [InlineData("", "spell breaks: Your choice.", "my 1500: If this card is destroyed: draw 1 card.")]
    [InlineData("SpendsStrong", Sacrifice, "on field; my 1500; their 1600")]
    [InlineData("", Sacrifice, "on field; my 1500, 1400; their 1600")]
    [InlineData("", Sacrifice, "on field; my 1500: If this card is destroyed: draw 1 card.; their 1")]
    [InlineData("PoorTrade", Trade, "on spells; my 2500; their 1500; their cards trap")]
    [InlineData("", Trade, "on spells; my 2500; their 2600")]
    [InlineData("", Trade, "on spells; my 2500; cards lasting; their 1500")]
    [InlineData("TakesItselfBack", "effect: You can return this face-up card from the field to the hand.", "on field")]
    public void An_effect_on_the_field(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("NeedlessBoost", "effect: If it battles: you can pay 100 LP; it gains 500 ATK for that battle.", "my 2000; their 1000/1900d; fight 2000 1000")]
    [InlineData("", "effect: If it battles: you can pay 100 LP; it gains 500 ATK for that battle.", "my 2000; their 1000/2000d; fight 2000 1000")]
    [InlineData("", "effect: If it battles: you can pay 100 LP; it gains 500 ATK for that battle.", "my 2000; their 1000; fight 2000 1000")]
    [InlineData("", Answer, "on spells; their 1500; theirs; fight 1500")]
    [InlineData("ShruggedOff", Answer, "on spells; their cards equip: It is unaffected by Trap effects.; their 1500; worn 1500; theirs; fight 1500")]
    [InlineData("NegatesOwn", Negation, "on field; cards trap; link 10")]
    [InlineData("", Negation, "on field; their cards trap; link 10")]
    [InlineData("AnswersItself", "trap: Draw 1 card.", "on spells; cards trap; link 10")]
    [InlineData("", "trap: Draw 1 card.", "on spells; their cards trap; link 10")]
    [InlineData("SecondAnswer", Answer, "cards trap: When your opponent declares an attack: gain 500 LP.; their 1500; theirs; fight 1500; link 10")]
    [InlineData("", Answer, "cards trap: Gain 500 LP.; their 1500; theirs; fight 1500; link 10")]
    [InlineData("IdleTruce", Truce, "on spells; theirs")]
    [InlineData("IdleTruce", Truce, "on spells; theirs; main2; their 1500")]
    [InlineData("", Truce, "on spells; theirs; their 1500")]
    [InlineData("IdleTruce", Truce, "on spells; theirs; their 1500; my cards " + Peace)]
    [InlineData("IdleTruce", Peace, "their 1500; my cards " + Peace)]
    [InlineData("", Peace, "their 1500; their cards " + Peace)]
    [InlineData("LeavesByItself", "trap: Draw 1 card.", "on spells; theirs; standby; their 7733560; link 7733560")]
    [InlineData("", "trap: Draw 1 card.", "on spells; theirs; their 7733560; link 7733560")]
    public void An_answer(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("", "summon 1500", "")]
    [InlineData("FlipMonster", "summon 1500 flip", "")]
    [InlineData("CostsStronger", "summon 2000 L5", "my 2000")]
    [InlineData("", "summon 2000 L5", "my 1900")]
    [InlineData("", "summon 2000 L5", "my 1900, 2100")]
    [InlineData("CostsStronger", "summon 2000 L7", "my 1900, 2100")]
    [InlineData("SecondCopy", "summon 2000 L5", "my 1500, same")]
    [InlineData("", "summon 2000 L4", "my 1500, same")]
    [InlineData("NeedlessSummon", "summon 2000 L5", "my 1900; their lp 1900")]
    [InlineData("", "summon 2000 L5", "my 1900; their lp 1901")]
    [InlineData("", "summon 2000 L5", "my 1900; their lp 1900; main2")]
    [InlineData("", "special 2000 synchro", "my 2400, 1000")]
    [InlineData("CostsStronger", "special 2000 synchro", "my 2500, 1000")]
    [InlineData("MadeOfItself", "special 2000 synchro", "my 1000, same")]
    [InlineData("NeedlessSummon", "special 2000 synchro", "my 900, 1000; their lp 1900")]
    [InlineData("", "special 2000 synchro", "my 900, 1000; their 1500; their lp 1900")]
    [InlineData("WeakerWall", "special 1500/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("", "special 1500/1100: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("", "special 1700/1000: You can Special Summon this card (from your hand) by tributing 1 monster.", "my 900/1000; their 1600")]
    [InlineData("TributeSet", "set 2000 L5", "my 1000")]
    [InlineData("", "set 2000", "my 1000")]
    [InlineData("SilentSet", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "offered same")]
    [InlineData("", "set 1000: If this card is Normal Summoned: add 1 card from your Deck to your hand.", "")]
    public void A_summon(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    [Theory]
    [InlineData("", "attack 1500", "")]
    [InlineData("ForbiddenAttack", "attack 0", "")]
    [InlineData("", "attack 1500", "their 1400")]
    [InlineData("LosingAttack", "attack 1500", "their 1600")]
    [InlineData("LosingAttack", "attack 1500", "their 1000/1600d")]
    [InlineData("ForbiddenAttack", "attack 1200", "their 1000s")]
    [InlineData("", "attack 1900", "their 1000s")]
    public void An_attack(string objection, string move, string moment) => Assert.Equal(objection, Moment.Objection(move, moment));

    /// <summary>What a character's rules say of the moved card, 9, or of 1600, an opponent's monster.</summary>
    [Theory]
    [InlineData("ForbiddenCard", "draw", "never", "")]
    [InlineData("HelpsOpponent", "draw", "selfHarm", "")]
    [InlineData("HopelessBody", "summon 500", "", "their 1600")]
    [InlineData("", "summon 601", "", "their 1600")]
    [InlineData("", "summon 500", "", "their 1600; lp 1600")]
    [InlineData("WaitsForTarget", "destroy", "", "their 100")]
    [InlineData("", "destroy", "", "their 2600")]
    [InlineData("", "destroy", "", "their 100; lp 100")]
    [InlineData("", "destroy", "", "my 1500; their 100; their lp 1500")]
    [InlineData("NoSensibleTarget", "boost 500", "", "my 1500; their 2600")]
    [InlineData("", "boost 500", "", "my 1500; their 1600")]
    public void A_modelled_effect(string objection, string kind, string note, string moment)
    {
        var words = kind.Split(' ');
        var model = new EffectModel { kind = words[0], amount = words.Length > 1 ? int.Parse(words[1]) : 0, selfHarm = note == "selfHarm" };
        if (words[0] is "boost" or "summon" or "draw") model.scope = "self";
        var rules = new BrainRules { effects = { [9] = model.Normalize() }, never = note == "never" ? [9] : [] };
        Assert.Equal(objection, Moment.Objection("spell", moment, rules));
    }
}
