using ArcanSharp.KelWrapper.Enums;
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
