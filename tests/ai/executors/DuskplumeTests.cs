using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DuskplumeExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>A decision of Duskplume that duels do not show.</summary>
public sealed class DuskplumeTests
{
    [Theory]
    [InlineData(false, "Activate 85215458")]
    [InlineData(true, "Pass")]
    public void No_second_opinion_on_an_attack_that_a_trap_answers(bool isAnswered, string expected)
    {
        var scene = Scene.For("Duskplume").Turn(2, player: 1, DuelPhase.BattleStart).Card(TheDogsKnewFirst, CardType.Trap).Spells(TheDogsKnewFirst)
            .Hand(DuskplumeSecondOpinion).Monsters(DuskplumeHeckler).Card(1, attack: 2000).EnemyMonsters(1).Attack(1, DuskplumeHeckler);
        Assert.Equal(expected, (isAnswered ? scene.Activates(TheDogsKnewFirst) : scene).Chain(DuskplumeSecondOpinion));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void The_funeral_takes_exactly_three_rooks(int rooks, bool activates) => Assert.Equal(
        activates ? $"Activate {ThreeForAFuneral}" : "Pass",
        Scene.For("Duskplume").Card(ThreeForAFuneral, CardType.Trap).Spells(ThreeForAFuneral)
            .Monsters([.. Enumerable.Repeat(DuskplumeLatecomer, rooks)]).Chain(ThreeForAFuneral));
}
