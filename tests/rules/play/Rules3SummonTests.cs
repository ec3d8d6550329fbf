/*
 * Checks how monsters reach the field and change position: normal, tribute, flip and special
 * summons, setting cards, negated summons, and cards that change their nature on the field. Most
 * tests prepare a Scene, call Begin, and give idle commands; Offers then tells whether a further
 * command is open to the player, and Heard holds the messages in order. Forget empties that
 * record, so it is called just before the step whose messages matter. Tests about negation set
 * Responds, so that the duel stops where a card may be chained.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 3 of the rules of play.</summary>
public class Rules3SummonTests
{
    /// <summary>
    /// Levels decide the tributes: Small and Other, at levels 4 and 3, need none, Middle at level 6
    /// needs one, and Large at level 7 needs two.
    /// </summary>
    private static readonly int Small = CardPool.Monster(4, 1000);
    private static readonly int Other = CardPool.Monster(3, 800);
    private static readonly int Middle = CardPool.Monster(6, 2300);
    private static readonly int Large = CardPool.Monster(7, 2600);

    [Fact]
    public void Rule_3_1_one_normal_summon_or_set()
    {
        using var scene = new Scene().Hand(0, Small, Other).Begin().Forget();
        scene.Do(IdleCommand.Summon, Small);
        Assert.Equal([GameMessage.Hint, GameMessage.SelectPlace, GameMessage.Move, GameMessage.Summoning, GameMessage.Summoned, GameMessage.SelectIdleCmd],
            scene.Heard);
        // Summoning and setting draw on the same allowance, so one summon closes both ways for the
        // other monster.
        Assert.False(scene.Offers(IdleCommand.Summon, Other) || scene.Offers(IdleCommand.SetMonster, Other));
    }

    [Fact]
    public void Rule_3_1_a_set_monster_is_hidden_and_turned()
    {
        using var scene = new Scene().Hand(0, Small).Begin().Forget();
        scene.Do(IdleCommand.SetMonster, Small);
        // A set monster is announced with Set alone; no Summoning or Summoned is sent, so nothing
        // can answer it as a summon.
        Assert.Equal([GameMessage.Hint, GameMessage.SelectPlace, GameMessage.Move, GameMessage.Set, GameMessage.SelectIdleCmd], scene.Heard);
        Assert.Equal(CardPosition.FaceDownDefence, scene.Table[0].Monsters[0]!.Position);
    }

    [Fact]
    public void Rule_3_2_tributes()
    {
        // The five monsters fill the main zones, so Large has room only because its tributes leave
        // first.
        using var scene = new Scene().Hand(0, Middle, Large).Field(0, Small, Other, Other, Other, Other).Begin();
        scene.Do(IdleCommand.Summon, Large).Choose(Small);
        Assert.True(scene.IsRefused);
        scene.Forget().Choose(Small, Other);
        // Both tributes move to the graveyard before a place is asked for, which lets their zones
        // be chosen. Five monsters less two tributes plus Large leave four.
        Assert.Equal(
            [GameMessage.Move, GameMessage.Move, GameMessage.Hint, GameMessage.SelectPlace, GameMessage.Move,
             GameMessage.Summoning, GameMessage.Summoned, GameMessage.SelectIdleCmd], scene.Heard);
        Assert.All(scene.Table[0].Grave, card => Assert.Equal(MoveReason.Release | MoveReason.Material | MoveReason.Summon, card.Reason));
        Assert.Equal(4, scene.Table[0].Monsters.Count(card => card is not null));
    }

    [Fact]
    public void Rule_3_2_a_tribute_summon_can_be_taken_back()
    {
        using var scene = new Scene().Hand(0, Middle).Field(0, Small).Begin();
        // An empty choice calls the summon off before anything is paid, and the turn's normal
        // summon remains unused.
        scene.Do(IdleCommand.Summon, Middle).Choose();
        Assert.True(scene.Offers(IdleCommand.Summon, Middle));
    }

    /// <summary>
    /// A monster marked SpSummon or Ritual can be neither summoned nor set in the normal way; the
    /// plain effect monster of the same level shows that the type alone makes the difference.
    /// </summary>
    [Theory]
    [InlineData(CardType.Monster | CardType.Effect | CardType.SpSummon, false)]
    [InlineData(CardType.Monster | CardType.Ritual, false)]
    [InlineData(CardType.Monster | CardType.Effect, true)]
    public void Rule_3_3_special_monsters(CardType type, bool isNormal)
    {
        using var scene = new Scene();
        var card = scene.Card(new CardData { Type = type, Level = 4 });
        scene.Hand(0, card).Begin();
        Assert.Equal((isNormal, isNormal), (scene.Offers(IdleCommand.Summon, card), scene.Offers(IdleCommand.SetMonster, card)));
    }

    [Fact]
    public void Rule_3_4_turning_monsters()
    {
        // Other and Middle are on the field before the duel begins, so they count as having been
        // there already; only Small arrives this turn.
        using var scene = new Scene().Hand(0, Small).FaceDown(0, Other).Field(0, Middle).Begin();
        scene.Do(IdleCommand.Summon, Small);
        Assert.False(scene.Offers(IdleCommand.ChangePosition, Small));
        scene.Forget().Do(IdleCommand.ChangePosition, Other);
        // Turning a face-down monster up by command is a flip summon with its own pair of
        // messages, while a face-up monster merely gives PosChange.
        Assert.Equal([GameMessage.FlipSummoning, GameMessage.FlipSummoned, GameMessage.SelectIdleCmd], scene.Heard);
        scene.Forget().Do(IdleCommand.ChangePosition, Middle);
        Assert.Equal([GameMessage.PosChange, GameMessage.SelectIdleCmd], scene.Heard);
        Assert.False(scene.Offers(IdleCommand.ChangePosition, Other) || scene.Offers(IdleCommand.ChangePosition, Middle));
        // Two turn ends lead back to player 0, where the limits of the earlier turn have lapsed.
        scene.EndTurn().EndTurn();
        Assert.True(scene.Offers(IdleCommand.ChangePosition, Small) && scene.Offers(IdleCommand.ChangePosition, Middle));
    }

    /// <summary>
    /// Taking control is not a summon, so the ban on turning a monster in the turn it was summoned
    /// does not follow from its arrival on this side.
    /// </summary>
    [Fact]
    public void Rule_3_4_a_borrowed_monster_can_be_turned()
    {
        using var scene = new Scene();
        var charm = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Operation = async use => await use.Duel.Do.TakeControl(use.Duel.Table[1].Monsters[0]!, 0, use.Cause),
        });
        scene.Hand(0, charm).Field(1, Small).Begin().Do(IdleCommand.Activate, charm);
        Assert.True(scene.Offers(IdleCommand.ChangePosition, Small));
    }

    [Fact]
    public void Rule_3_4_not_after_an_attack()
    {
        using var scene = new Scene().Field(0, Small).Begin();
        // The other field is empty, so this is a direct attack that Small survives; its position
        // is locked by the attack itself.
        scene.Attack(Small).Do(BattleCommand.EnterMainPhase2);
        Assert.False(scene.Offers(IdleCommand.ChangePosition, Small));
    }

    [Fact]
    public void Rule_3_5_setting_spells()
    {
        using var scene = new Scene();
        int trap = scene.Card(Spells.Trap), field = scene.Card(Spells.Field), newField = scene.Card(Spells.Field);
        scene.Hand(0, trap, trap, trap, trap, trap, trap, field, newField).Begin();
        // Five traps fill the spell zones, so the sixth is no longer offered although it is still
        // in hand.
        for (var i = 0; i < 5; i++) scene.Do(IdleCommand.SetSpell, trap);
        Assert.False(scene.Offers(IdleCommand.SetSpell, trap));
        // Field spells have a zone of their own and can be set with the other five full. A new one
        // sends the old one to the graveyard instead of being refused.
        scene.Do(IdleCommand.SetSpell, field).Do(IdleCommand.SetSpell, newField);
        Assert.Equal((newField, field), (scene.Table[0].Spells[Side.FieldZone]!.Code, scene.Table[0].Grave[0].Code));
    }

    [Fact]
    public void Rule_3_6_special_summons()
    {
        using var scene = new Scene();
        // Possible is asked before the card is offered, Operation when it resolves. Both look at
        // the first card in hand, so Large has to be listed first.
        var call = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Possible = use => use.Duel.Summons.HasRoomFor(use.Duel.Table[0].Hand[0], 0),
            Operation = async use => await use.Duel.Summons.Special(use.Duel.Table[0].Hand[0], 0, CardPosition.FaceUp, use.Cause),
        });
        scene.Hand(0, Large, call, call).Field(0, Small, Small, Small, Small).Begin().Forget();
        scene.Do(IdleCommand.Activate, call);
        // FaceUp covers attack and defence, so the player has to be asked which of the two is
        // meant.
        Assert.Equal(GameMessage.SelectPosition, scene.Prompt);
        scene.Answer((int)CardPosition.FaceUpDefence);
        Assert.Equal(CardPosition.FaceUpDefence, scene.Table[0].Monsters[4]!.Position);
        Assert.Contains(GameMessage.SpSummoned, scene.Heard);
        // Large took zone 4, the last one free, so the second copy fails its Possible check.
        Assert.False(scene.Offers(IdleCommand.Activate, call));
    }

    [Theory]
    [InlineData(CardType.Synchro, 0x7F)]
    [InlineData(CardType.Link, 0x64)]
    public void Rule_3_7_zones_for_the_extra_deck(CardType kind, int zones)
    {
        using var scene = new Scene();
        var arrow = scene.Card(new CardData { Type = CardType.Monster | CardType.Link, Level = 1, LinkMarker = CardLinkMarker.Right });
        var card = scene.Card(new CardData { Type = CardType.Monster | kind, Level = 2 });
        scene.Extra(0, card).Begin();
        scene.Duel.AddCard(arrow, 0, 0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack);
        // Bit 1 is masked out because the arrow itself stands there. A synchro monster gets 0x7D,
        // any other zone; a link monster gets 0x64, the two extra zones and zone 2, at which the
        // arrow points.
        Assert.Equal(zones & ~0x2, scene.Duel.Summons.ZonesForSpecial(scene.Table[0].Extra[0], 0));
    }

    [Fact]
    public void Rule_3_8_a_summon_is_negated()
    {
        using var scene = new Scene();
        // The trap answers the Summoning event and negates the cards that event carries. The
        // monster then goes to the graveyard, and Summoned is never sent.
        var order = scene.Card(Spells.CounterTrap, _ => Spells.Activate(
            use => use.Duel.Summons.Negate(use.Event!.Cards, use.Cause), speed: 3, inAnswerTo: DuelEvent.Summoning));
        scene.Hand(0, Small).Backrow(1, order).Begin();
        scene.Responds = true;
        scene.Forget().Do(IdleCommand.Summon, Small).Chain(order);
        Assert.Equal(Small, scene.Table[0].Grave[0].Code);
        Assert.DoesNotContain(GameMessage.Summoned, scene.Heard);
    }

    /// <summary>The monster forbids the other player to use anything, once it is summoned.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rule_3_8_a_monster_that_is_only_declared_forbids_nothing(bool isFlipped)
    {
        using var scene = new Scene();
        // The target range {0, 1} leaves its own player free and binds the other one. Were it in
        // force from the declaration, player 1 could not chain the veto and the summon would
        // stand.
        var bully = scene.Scripted(
            new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 },
            "c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}})");
        var veto = scene.Scripted(
            Spells.CounterTrap, "c:RegisterEffect(Effect.Activation{event = EVENT_SUMMONING, operation = function() Duel.NegateSummon() end})");
        (isFlipped ? scene.FaceDown(0, bully) : scene.Hand(0, bully)).Backrow(1, veto).Begin().Responds = true;
        // Both ways onto the field are tried, since a flipped monster already lies in its zone
        // while one from the hand does not.
        scene.Do(isFlipped ? IdleCommand.ChangePosition : IdleCommand.Summon, bully).Chain(veto);
        Assert.Equal(bully, scene.Table[0].Grave[0].Code);
    }

    [Fact]
    public void Rule_3_8_nothing_reaches_a_monster_that_is_only_declared()
    {
        using var scene = new Scene();
        // Speed 2 in place of a counter trap's usual 3 is needed here, because otherwise the
        // quick-play spell could not be chained to it.
        var veto = scene.Scripted(
            Spells.CounterTrap, "c:RegisterEffect(Effect.Activation{event = EVENT_SUMMONING, speed = 2, operation = function() Duel.NegateSummon() end})");
        var rescue = scene.Scripted(
            Spells.QuickPlay, "c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, LOCATION_MZONE, 0)) end})");
        scene.Field(0, Other).Hand(0, Small, rescue).Backrow(1, veto).Begin().Responds = true;
        // The chain resolves backwards: the rescue goes first and returns whatever stands in the
        // monster zones. Small is only declared then, so Other alone comes back, and the veto
        // afterwards sends Small to the graveyard.
        scene.Do(IdleCommand.Summon, Small).Chain(veto).Chain(rescue);
        Assert.Equal([Other], scene.Table[0].Hand.Select(card => card.Code));
        Assert.Contains(scene.Table[0].Grave, card => card.Code == Small);
    }

    [Fact]
    public void Rule_3_9_a_gemini_monster_is_summoned_twice()
    {
        using var scene = new Scene();
        // The card prints no attack, so its value is 0 without its own effect and 500 with it,
        // which shows whether the effects are live.
        var gemini = scene.Card(
            new CardData { Type = CardType.Monster | CardType.Effect | CardType.Dual, Level = 4 },
            _ => new Effect { Kind = EffectKind.Continuous, Changes = Change.AddAttack, Value = _ => 500 },
            _ => new Effect { Kind = EffectKind.Ignition, Operation = use => Spells.Run(_ => { }, use) });
        scene.Hand(0, gemini, Small).Begin().Do(IdleCommand.Summon, gemini);
        var card = scene.Table[0].Monsters[0]!;
        Assert.False(scene.Offers(IdleCommand.Summon, gemini) || scene.Offers(IdleCommand.Activate, gemini));
        // After the first summon it counts as a normal monster: Normal replaces Effect in its
        // type, and neither the bonus nor the ignition effect is there.
        Assert.Equal((CardType.Monster | CardType.Normal | CardType.Dual, 0), (scene.Duel.Values.Type(card), scene.Duel.Values.Attack(card)));

        // The second summon needs a fresh allowance, hence the wait until turn 3. It sends no
        // Move, as the card is already in its zone, and it uses up the turn's normal summon, so
        // Small is no longer offered.
        scene.EndTurn().EndTurn().Forget().Do(IdleCommand.Summon, gemini);
        Assert.Equal([GameMessage.Summoning, GameMessage.Summoned, GameMessage.SelectIdleCmd], scene.Heard);
        Assert.False(scene.Offers(IdleCommand.Summon, Small));
        Assert.True(scene.Offers(IdleCommand.Activate, gemini));
        Assert.Equal((card.Printed.Type, 500), (scene.Duel.Values.Type(card), scene.Duel.Values.Attack(card)));

        // Turning the card face-down makes it forget the second summon; face-up again, it is back
        // at 0 attack. The duel is called directly, since no command would allow both turns at
        // once.
        scene.Duel.Do.ChangePosition(card, CardPosition.FaceDownDefence, Cause.Rule(0));
        scene.Duel.Do.ChangePosition(card, CardPosition.FaceUpAttack, Cause.Rule(0));
        Assert.Equal(0, scene.Duel.Values.Attack(card));
    }

    [Fact]
    public void Rule_3_10_a_trap_becomes_a_monster()
    {
        using var scene = new Scene();
        // CardStays keeps the trap from going to the graveyard after it resolves, which it must
        // not do once it has become a monster.
        var trap = scene.Card(new CardData { Type = CardType.Trap | CardType.Continuous | CardType.TrapMonster }, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Speed = 2,
            CardStays = true,
            Possible = use => use.Duel.Summons.CanSpecialSummon(use.Card, use.Player),
            Operation = async use => await use.Duel.Summons.Special(use.Card, use.Player, CardPosition.FaceUpAttack, use.Cause),
        });
        scene.Backrow(0, trap).Begin().EndTurn().EndTurn();
        var card = scene.Table[0].Spells[0]!;
        Assert.False(card.IsMonster);
        scene.Do(IdleCommand.Activate, trap);
        // The very same card object moves from the spell zone to the monster zone, and Monster and
        // Effect are added to its printed type.
        Assert.Equal((card, null), (scene.Table[0].Monsters[0], scene.Table[0].Spells[0]));
        Assert.Equal(card.Printed.Type | CardType.Monster | CardType.Effect, scene.Duel.Values.Type(card));

        // A trap monster cannot be turned face-down; the call passes without changing anything.
        scene.Duel.Do.ChangePosition(card, CardPosition.FaceDownDefence, Cause.Rule(0));
        Assert.True(card.IsFaceUp);
        scene.Duel.Do.SendToGrave(card, Cause.Rule(0));
        // The added types last only while it is on the field. In the graveyard it is a plain trap
        // again and cannot be special summoned.
        Assert.Equal(card.Printed.Type, scene.Duel.Values.Type(card));
        Assert.False(scene.Duel.Summons.CanSpecialSummon(card, 0));
    }
}
