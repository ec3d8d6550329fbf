using static Auton.Game.AI.Decks.FerroserpExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Ferroserp's order of summons and its count of material.</summary>
public sealed class FerroserpTests
{
    [Theory]
    [InlineData(0, FerroserpWagonFirstClass)]
    [InlineData(1, MailCoachInAHurry)]
    public void The_coach_goes_first_against_a_monster(int enemies, int summoned) => Assert.EndsWith(
        $" {summoned}",
        Scene.For("Ferroserp").Hand(MailCoachInAHurry, FerroserpWagonFirstClass).EnemyMonsters([.. Enumerable.Range(1001, enemies)])
            .Idle(summon: FerroserpWagonFirstClass, special: MailCoachInAHurry));

    [Theory]
    [InlineData(CartersHandshake, FerroserpExpress)]
    [InlineData(WeldedOvernight, FerroserpDoubleHeader)]
    public void Only_the_handshake_counts_the_first_class_wagon_twice(int spell, int fusion)
    {
        var scene = Scene.For("Ferroserp").Hand(spell, MailCoachInAHurry).Monsters(FerroserpWagonFirstClass)
            .Extra(FerroserpDoubleHeader, FerroserpExpress);
        Assert.Equal($"Activate {spell}", scene.Idle(activate: spell));
        Assert.Equal([fusion], scene.Choose(new[] { FerroserpDoubleHeader, FerroserpExpress }));
    }
}
