using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of Edgeaura that duels seldom reach.</summary>
public sealed class EdgeauraTests
{
    [Theory]
    [InlineData(1501, true)]
    [InlineData(1500, false)]
    public void The_debtor_never_pays_his_last_life_points(int life, bool activates) => Assert.Equal(activates,
        Scene.For("Edgeaura").Lp(life, 8000).Card(1001, attack: 1000).Monsters(DebtorWhoKeepsCount, 1001).EnemyMonsters(1002)
            .Idle(activate: DebtorWhoKeepsCount).StartsWith("Activate"));

    [Fact]
    public void The_trap_is_declined_without_a_wyrm() => Assert.DoesNotContain("Activate",
        Scene.For("Edgeaura").Turn(2, 1, DuelPhase.End).Card(EdgeauraSnapped, CardType.Trap).Spells(EdgeauraSnapped).EnemyMonsters(1001, 1002)
            .Chain(EdgeauraSnapped));

    [Fact]
    public void The_cutler_wakes_the_reeve_with_a_monster_of_the_opponent() => Assert.Equal(1001,
        Scene.For("Edgeaura").Card(EdgeauraGrinder, sets: 363).Grave(EdgeauraGrinder).Monsters(EdgeauraReeve, EdgeauraMasterCutler, 1002)
            .Card(1001, attack: 3500).EnemyMonsters(1001).EnemyGrave(1003).Effect(1)
            .Aim(EdgeauraMasterCutler, [EdgeauraReeve, 1002, 1001], EdgeauraGrinder));
}
