using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI.Decks;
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

    /// <summary>
    /// If the enemy's monster cannot be targeted or has no effects, the Magistrate in the graveyard could only negate the AI's own cards.
    /// </summary>
    [Theory]
    [InlineData(Lookout, CardType.Effect, true)]
    [InlineData(Lookout, CardType.Fusion | CardType.Effect, true)]
    [InlineData(Lookout, CardType.Fusion, false)]
    [InlineData(PallidrakeApexExecutor.CardId.PallidrakeApex, CardType.Effect, false)]
    public void The_magistrate_negates_only_enemies(int enemy, CardType kind, bool activates) => Assert.Equal(
        activates ? $"Activate {MagistrateOfSmallHours}" : "Pass",
        Scene.For("Embercrest").Turn(2, 1).Card(enemy, CardType.Monster | kind).Monsters(GreatBeacon).Grave(MagistrateOfSmallHours).EnemyMonsters(enemy)
            .Chain(MagistrateOfSmallHours));
}
