using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Whole actions of the library, joined as makers of cards join them.</summary>
public sealed class SharedActionTests : ScriptTest
{
    [Theory]
    [InlineData("aux.Draws(1)")]
    [InlineData("aux.Excavates(2)")]
    [InlineData("aux.BanishesOwn(Card.IsMonster, LOCATION_GRAVE)")]
    [InlineData("aux.SummonsFromDecks()")]
    [InlineData("aux.SearchesOrSummons()")]
    [InlineData("aux.DestroysAll(nil, 0, LOCATION_MZONE)")]
    [InlineData("aux.NegatesTheirMonsters()")]
    [InlineData("aux.Strengthens(nil, 500)")]
    [InlineData("aux.TakesAttack()")]
    [InlineData("aux.Attaches(aux.IsFaceupXyz, Card.IsMonster, LOCATION_GRAVE)")]
    [InlineData("aux.Then(aux.Draws(1), aux.Draws(1))")]
    public void What_follows_an_action_happens(string action)
    {
        var spell = With(Spells.Normal, $"Activation({{}}, aux.Then({action}, {{operation = function(_, p) Duel.Damage(1 - p, 7) end}}))");
        var xyz = scene.Card(new CardData { Type = CardType.Monster | CardType.Xyz, Level = 4 });
        scene.Hand(0, spell).Grave(0, Plain).Field(0, xyz).Field(1, With(Monster, "Ignition({}, aux.Draws(1))")).Begin();
        scene.Do(IdleCommand.Activate, spell).AnswerAtRandom(1);
        Assert.Equal(7993, scene.Table[1].LifePoints);
    }

    [Theory]
    [InlineData("aux.Draws(1), aux.Destroys(nil, 0, LOCATION_MZONE)")]
    [InlineData("aux.Destroys(nil, 0, LOCATION_MZONE), aux.Draws(1)")]
    [InlineData("aux.Draws(1), aux.Draws(1)", 1)]
    [InlineData("aux.Mills(2), aux.Draws(1)", 2)]
    public void Nobody_loses_by_drawing_from_an_empty_deck(string halves, int left = 0)
    {
        var spell = With(Spells.Normal, $"Activation({{}}, aux.Then({halves}))");
        scene.Hand(0, spell).Field(1, Plain).Begin(fillers: left);
        Assert.False(scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void What_is_drawn_can_be_discarded()
    {
        var spell = With(Spells.Normal, "Activation({}, aux.Then(aux.Draws(1), aux.SendsFromDeck(nil, LOCATION_HAND)))");
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell).AnswerAtRandom(1);
        Assert.Equal((0, 2), (scene.Table[0].Hand.Count, scene.Table[0].Grave.Count));
    }

    /// <summary>Or whoever may use the spell would know the card on top.</summary>
    [Fact]
    public void What_may_be_drawn_is_any_card_of_the_deck()
    {
        var strong = $"function(c) return c:IsCode({Strong}) end";
        var spell = With(Spells.Normal, $"Activation({{}}, aux.Then(aux.Draws(1), aux.SendsFromDeck({strong}, LOCATION_HAND)))");
        scene.Hand(0, spell).Deck(0, Strong, Plain, Plain).Begin(fillers: 0);
        Assert.True(scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void A_summon_with_material_is_followed_by_a_draw()
    {
        var fusion = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Fusion, Level = 8 }, "aux.AddFusionProcFunRep(c, nil, 2)");
        var spell = scene.Scripted(Spells.Normal, """
            local fuse = aux.MaterialSummon{kind = REASON_FUSION}
            local action = {category = fuse.category, possible = fuse.can, operation = fuse.act}
            c:RegisterEffect(Effect.Activation({}, aux.Then(action, aux.Draws(1))))
            """);
        scene.Hand(0, spell).Field(0, Plain, Strong).Extra(0, fusion).Begin().Do(IdleCommand.Activate, spell).AnswerAtRandom(1);
        Assert.Equal((fusion, 1), (Codes(0, CardLocation.MonsterZone).Single(), scene.Table[0].Hand.Count));
    }

    [Fact]
    public void A_counter_that_draws_waits_for_something_to_counter()
    {
        var trap = With(Spells.CounterTrap, "Activation({condition = aux.AnswersOpponent()}, aux.Then(aux.Counters(), aux.Draws(1)))");
        var spell = Spell("Duel.Damage(1 - p, 500)");
        scene.Responds = true;
        scene.Hand(0, spell).Backrow(1, trap).Begin();
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        scene.Do(IdleCommand.Activate, spell).Chain(trap).AnswerAtRandom(1);
        Assert.Equal((8000, 1), (scene.Table[1].LifePoints, scene.Table[1].Hand.Count));
    }

    [Theory]
    [InlineData("aux.Strengthens(nil, 500)")]
    [InlineData("aux.Attaches(nil, Card.IsMonster, LOCATION_GRAVE)")]
    [InlineData("aux.BanishesOwn(nil, LOCATION_GRAVE)")]
    public void Without_a_filter_an_action_takes_only_what_it_can_do_something_to(string action)
    {
        var ban = With(Monster, "Continuous{code = EFFECT_CANNOT_BANISH, targetRange = {0, 1}}");
        var spell = With(Spells.Normal, $"Activation({{}}, {action})");
        scene.Hand(0, spell).FaceDown(0, Plain).Grave(0, Plain).Field(1, ban).Begin();
        Assert.False(scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void The_second_action_may_be_the_one_with_the_target()
    {
        var spell = With(Spells.Normal, "Activation({}, aux.Then(aux.Draws(1), aux.Destroys(nil, 0, LOCATION_MZONE)))");
        scene.Hand(0, spell).Field(1, Plain).Begin().Do(IdleCommand.Activate, spell).AnswerAtRandom(1);
        Assert.Empty(Codes(1, CardLocation.MonsterZone));
    }

    [Fact]
    public void A_card_is_not_the_other_one_that_comes_with_it()
    {
        var card = With(Monster, "Ignition({range = LOCATION_HAND}, aux.SummonsItselfWith(nil, LOCATION_HAND))");
        Assert.False(scene.Hand(0, card).Begin().Offers(IdleCommand.Activate, card));
    }
}
