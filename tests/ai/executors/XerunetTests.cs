using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;
using static Auton.Game.AI.Decks.XerunetExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class XerunetTests
{
    [Theory]
    [InlineData(23434538, false)] // draws for summons; not worth a card
    [InlineData(58699500, false)]
    [InlineData(12580477, true)]
    public void A_negation_is_kept_from_some_cards(int enemyCard, bool negates)
    {
        var answer = Scene.For("Xerunet").Card(XerunetStare, CardType.Trap | CardType.Counter).Card(enemyCard, CardType.Spell)
            .Turn(2, player: 1).Spells(XerunetStare).EnemySpells(enemyCard).EnemyActivates(enemyCard).Chain(XerunetStare);
        Assert.Equal(negates, answer == $"Activate {XerunetStare}");
    }

    [Fact]
    public void The_cave_in_hits_the_spell_that_would_clear_the_field_rather_than_a_monster()
    {
        const int spell = 12580477, monster = 65367484;
        var (own, theirs, other) = (Spell(DeepseamCaveIn, 0), Spell(spell, 1), new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack));
        var table = new SeatTable("Xerunet", [
            SceneCards.Make(DeepseamCaveIn, CardType.Spell | CardType.QuickPlay, text: "Target 1 card; negate what it has activated, and banish it."),
            SceneCards.Make(spell, CardType.Spell), SceneCards.Make(monster),
        ]);
        table.Start();
        table.Tell(new NewTurn(1));
        table.Put(own);
        table.Put(theirs);
        table.Put(new SceneCard(monster, 1, other.Location, other.Sequence, other.Position));
        table.Tell(new Chaining(spell, theirs.Place, theirs.Place, AIUtil.GetStringId(spell, 0), 1));
        table.Tell(new Chaining(DeepseamCaveIn, own.Place, own.Place, AIUtil.GetStringId(DeepseamCaveIn, 2), 2));
        table.Tell(new Hint(HintKind.Select, 0, HintMsg.Remove));
        CardsAnswer.TryRead(table.Ask(new SelectCard(0, false, 1, 1, [new(monster, other), new(spell, theirs.Place)])), out var chosen);
        Assert.Equal(1, chosen.Indexes[0]);

        static SceneCard Spell(int code, int player) => new(code, player, CardLocation.SpellZone, 0, CardPosition.FaceUpAttack);
    }

    [Theory]
    [InlineData(1500, false)]
    [InlineData(1501, true)]
    public void The_gavel_is_set_only_while_it_can_be_paid_for(int lifePoints, bool sets)
    {
        var answer = Scene.For("Xerunet").Card(GavelBeforeBreakfast, CardType.Trap | CardType.Counter)
            .Lp(lifePoints, 8000).Hand(GavelBeforeBreakfast).Idle(setSpell: GavelBeforeBreakfast);
        Assert.Equal(sets, answer.Contains($"{GavelBeforeBreakfast}"));
    }
}
