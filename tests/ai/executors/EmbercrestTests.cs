using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of the Embercrest executor that a first turn does not show.</summary>
public sealed class EmbercrestTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_Cricket_waits_for_the_opponents_turn(int player, bool activates) => Assert.Equal(
        activates ? $"Activate {CricketCountingCallers}" : "Pass",
        Scene.For("Embercrest").Turn(2, player).Hand(CricketCountingCallers).Chain(CricketCountingCallers));

    [Theory]
    [InlineData(WrenBehindTheChimney, true)]
    [InlineData(SextonOnStrike, false)]
    public void Only_a_card_that_the_deck_holds_is_declared(int enemy, bool activates) => Assert.Equal(
        activates ? $"Activate {WeHaveOneOfThoseAtHome}" : "Pass",
        Scene.For("Embercrest").Hand(WeHaveOneOfThoseAtHome).EnemyMonsters(enemy).EnemyActivates(enemy).Chain(WeHaveOneOfThoseAtHome));
}
