using static Auton.Game.AI.Decks.FerroserpExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Ferroserp's order of summons.</summary>
public sealed class FerroserpTests
{
    [Theory]
    [InlineData(0, FerroserpWagonFirstClass)]
    [InlineData(1, MailCoachInAHurry)]
    public void The_coach_goes_first_against_a_monster(int enemies, int summoned) => Assert.EndsWith(
        $" {summoned}",
        Scene.For("Ferroserp").Hand(MailCoachInAHurry, FerroserpWagonFirstClass).EnemyMonsters([.. Enumerable.Range(1001, enemies)])
            .Idle(summon: FerroserpWagonFirstClass, special: MailCoachInAHurry));
}
