/*
 * Checks what a card carries and where it ends up: computed attack and level, counters, equipment,
 * material, the pile it goes to, and an effect that steps in for a destruction. Some tests act on
 * the duel directly and read the state right after; others play a spell, so that the action runs
 * inside a chain and can put questions to the player.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 6 of the rules of play.</summary>
public class Rules6CardTests
{
    private static readonly int Plain = CardPool.Monster(4, 1000, 500);

    [Fact]
    public void Rule_6_1_values()
    {
        using var scene = new Scene().Field(0, Plain).Begin();
        var card = scene.Table[0].Monsters[0]!;
        // The full name is needed because the local function Change hides the enum in expressions.
        Change(Corvane3.Rules.Change.AddAttack, 300);
        Assert.Equal(1300, scene.Duel.Values.Attack(card));
        // SetAttack replaces the 1000 but keeps the earlier bonus: 200 + 300 = 500. The base value
        // is untouched.
        Change(Corvane3.Rules.Change.SetAttack, 200);
        Assert.Equal((500, 1000), (scene.Duel.Values.Attack(card), scene.Duel.Values.BaseAttack(card)));
        // The sums would be 200 + 300 - 900 = -400 and 4 - 9 = -5; they stop at attack 0 and level
        // 1.
        Change(Corvane3.Rules.Change.AddAttack, -900);
        Change(Corvane3.Rules.Change.AddLevel, -9);
        Assert.Equal((0, 1), (scene.Duel.Values.Attack(card), scene.Duel.Values.Level(card)));
        scene.EndTurn();
        Assert.Equal(1000, scene.Duel.Values.Attack(card));

        void Change(Change what, int value) => scene.Duel.Effects.Add(new Effect
        {
            Kind = EffectKind.Continuous,
            Changes = what,
            AppliesTo = other => other == card,
            Value = _ => value,
            LastTurn = 1,
        });
    }

    /// <summary>
    /// A card in the grave takes no counters, and turning a monster face down removes those it had.
    /// </summary>
    [Theory]
    [InlineData("m:AddCounter(1, 2)", 2)]
    [InlineData("Duel.SendToGrave(m) m:AddCounter(1, 2)", 0)]
    [InlineData("m:AddCounter(1, 2) Duel.ChangePosition(m, POS_FACEDOWN_DEFENSE)", 0)]
    public void Rule_6_2_counters(string operation, int counters)
    {
        using var scene = new Scene();
        var spell = scene.Scripted(Spells.Normal, $$"""
            c:RegisterEffect(Effect.Activation{operation = function(e, p) local m = Duel.GetCards(p, LOCATION_MZONE)[1] {{operation}} end})
            """);
        var monster = scene.Hand(0, spell).Field(0, Plain).Begin().Table[0].Monsters[0]!;
        scene.Do(IdleCommand.Activate, spell);
        // A script that broke off early would also leave 0 counters, so failure is ruled out
        // first.
        Assert.Empty(scene.Problems);
        Assert.Equal(counters, monster.CountersOf(1));
    }

    [Fact]
    public void Rule_6_2_leaving_the_field()
    {
        using var scene = new Scene();
        var blade = scene.Card(new CardData { Type = CardType.Spell | CardType.Equip });
        scene.Field(0, Plain).Field(1, CardPool.Monster(4, 2000)).Backrow(0, blade).Begin();
        var (bearer, equipment) = (scene.Table[0].Monsters[0]!, scene.Table[0].Spells[0]!);
        scene.Duel.Do.Turn(equipment, CardPosition.FaceUpAttack);
        scene.Duel.Do.Equip(equipment, bearer);
        var material = scene.Table[0].Deck[^1];
        scene.Duel.Do.MoveUnder(material, bearer, Cause.Rule(0));
        scene.Attack(Plain, CardPool.Monster(4, 2000));
        // The material goes first, then the monster beaten by 2000 against 1000, then the
        // equipment. LostTarget records that the equipment fell for want of a bearer, not in the
        // battle.
        Assert.Equal([material, bearer, equipment], scene.Table[0].Grave);
        Assert.Equal(MoveReason.Destroy | MoveReason.Rule | MoveReason.LostTarget, equipment.Reason);
    }

    [Fact]
    public void Rule_6_2_changes_do_not_come_back()
    {
        using var scene = new Scene().Field(0, Plain).Begin();
        var card = scene.Table[0].Monsters[0]!;
        scene.Duel.Effects.Add(
            new Effect { Kind = EffectKind.Continuous, Changes = Change.AddAttack, AppliesTo = other => other == card, Value = _ => 500, WhileOnField = card });
        Assert.Equal(1500, scene.Duel.Values.Attack(card));
        scene.Duel.Do.SendToGrave(card, Cause.Rule(0));
        // AppliesTo would still match the card in the grave; it is WhileOnField that ends the
        // change.
        Assert.Equal(1000, scene.Duel.Values.Attack(card));
    }

    [Fact]
    public void A_monster_that_changes_sides_takes_its_material_with_it()
    {
        using var scene = new Scene();
        var charm = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Operation = async use => await use.Duel.Do.TakeControl(use.Duel.Table[1].Monsters[0]!, 0, use.Cause),
        });
        scene.Hand(0, charm).Field(1, Plain).Begin();
        var card = scene.Table[1].Monsters[0]!;
        scene.Duel.Do.MoveUnder(scene.Table[1].Deck[^1], card, Cause.Rule(1));
        scene.Do(IdleCommand.Activate, charm);
        Assert.Equal((card, 0, 0), (scene.Table[0].Monsters[0], card.Controller, card.Materials[0].Controller));
        scene.Duel.Do.SendToGrave(card, Cause.Rule(0));
        // Control had passed to player 0, but the monster and its material go to the grave of
        // player 1, whose cards they are.
        Assert.Equal(2, scene.Table[1].Grave.Count);
    }

    /// <summary>
    /// A synchro monster bound for the hand returns to the extra deck, while the grave does take
    /// it. A pendulum monster goes from the field to the extra deck instead of the grave, and a
    /// token ends with location 0, in no pile.
    /// </summary>
    [Theory]
    [InlineData(CardType.Monster | CardType.Synchro, CardLocation.Hand, CardLocation.Extra)]
    [InlineData(CardType.Monster | CardType.Synchro, CardLocation.Grave, CardLocation.Grave)]
    [InlineData(CardType.Monster | CardType.Pendulum, CardLocation.Grave, CardLocation.Extra)]
    [InlineData(CardType.Monster | CardType.Token, CardLocation.Grave, (CardLocation)0)]
    [InlineData(CardType.Monster | CardType.Effect, CardLocation.Hand, CardLocation.Hand)]
    public void Rule_6_3_where_cards_go(CardType type, CardLocation sent, CardLocation arrives)
    {
        using var scene = new Scene();
        scene.Field(0, scene.Card(new CardData { Type = type, Level = 4 })).Begin();
        var card = scene.Table[0].Monsters[0]!;
        using var one = scene.Duel.Groups.Rent(card);
        if (sent == CardLocation.Hand) scene.Duel.Do.SendToHand(one, Cause.Rule(0));
        else scene.Duel.Do.SendToGrave(one, Cause.Rule(0));
        Assert.Equal(arrives, card.Location);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rule_6_4_instead_of_a_destruction(bool saves)
    {
        using var scene = new Scene();
        // Covers Plain but not itself, and applies while its player has a card to discard.
        var guard = scene.Card(new CardData { Type = CardType.Monster | CardType.Effect, Level = 1 }, _ => new Effect
        {
            Kind = EffectKind.Continuous,
            Changes = Change.ReplacesDestruction,
            AppliesTo = card => card.Code == Plain,
            Possible = use => use.Duel.Table[use.Player].Hand.Count > 0,
            Operation = async use =>
            {
                using var offered = use.Duel.Groups.Rent();
                using var chosen = use.Duel.Groups.Rent();
                foreach (var card in use.Duel.Table[use.Player].Hand) offered.Add(card);
                await use.Duel.Ask.Cards(use.Player, offered, 1, 1, SelectFor.Discard, chosen);
                use.Duel.Do.Discard(chosen, use.Cause);
            },
        });
        var blast = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Operation = async use =>
            {
                using var all = use.Duel.Groups.Rent();
                foreach (var card in use.Duel.Table[1].Monsters)
                    if (card is not null) all.Add(card);
                // Has to be awaited, since the player is asked about the replacement in the middle
                // of it. The count leaves out a card that was saved.
                done = await use.Duel.Do.Destroy(all, use.Cause);
            },
        });
        scene.Hand(0, blast).Hand(1, Scene.Filler, Scene.Filler).Field(1, Plain, guard).Begin().Do(IdleCommand.Activate, blast);
        // The last Select hint names the card in danger, not guard, which offers the way out.
        Assert.Equal((GameMessage.SelectEffectYn, Plain), (scene.Prompt, scene.Hints(HintKind.Select)[^1]));
        if (saves) scene.Yes().Choose(Scene.Filler);
        else scene.No();
        // With Yes, Plain stays and guard alone falls, which counts 1; with No both fall, which
        // counts 2.
        Assert.Equal((saves ? 1 : 2, saves), (done, scene.Table[1].Monsters[0] is not null));
    }

    private int done;
}
