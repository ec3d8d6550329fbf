using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

public class BurnTests
{
    private const int Colossus = 102380, Doorstop = 31305911, Patient = 23205979, Herald = 2851070, Floor = 44789585;
    private const int Ring = 72302403, Scales = 98380593, Crowded = 20264508, Everyone = 36468556;

    [Theory]
    [InlineData(8000, "EndTurn")]
    [InlineData(7999, "Activate 98380593")]
    public void Scales_are_evened_only_from_below(int lifePoints, string expected) =>
        Assert.Equal(expected, Spell(Scales).Lp(lifePoints, 8000).Idle(activate: Scales, battle: false));

    [Theory]
    [InlineData(2000, "EndTurn")]
    [InlineData(2001, "SpecialSummon 102380")]
    public void The_cage_is_for_monsters_above_2000(int attack, string expected) =>
        Assert.Equal(expected, Scene.For("Burn").Hand(Colossus).Card(1, attack: attack).EnemyMonsters(1).Idle(special: Colossus, battle: false));

    [Theory]
    [InlineData(Crowded, 2, 2, "EndTurn")] // the bot's own monsters do not count
    [InlineData(Crowded, 0, 3, "Activate 20264508")]
    [InlineData(Everyone, 1, 1, "EndTurn")]
    [InlineData(Everyone, 2, 1, "Activate 36468556")]
    public void Crowds_are_waited_for(int spell, int own, int enemy, string expected) =>
        Assert.Equal(expected, Spell(spell).Monsters([.. Enumerable.Repeat(Herald, own)]).EnemyMonsters([.. Enumerable.Range(1, enemy)])
            .Idle(activate: spell, battle: false));

    [Fact]
    public void One_ring_is_enough() =>
        Assert.Equal("EndTurn", Spell(Ring).Spells(Ring).Idle(activate: Ring, battle: false));

    [Theory]
    [InlineData(Floor, "SetMonster 31305911")]
    [InlineData(Patient, "EndTurn")]
    public void One_wall_is_enough(int onField, string expected) =>
        Assert.Equal(expected, Scene.For("Burn").Monsters(onField).Hand(Doorstop).Idle(setMonster: Doorstop, battle: false));

    [Theory]
    [InlineData(Herald, "EndTurn")]
    [InlineData(Floor, "ChangePosition 44789585")]
    public void Everybody_but_the_herald_hides(int standing, string expected) =>
        Assert.Equal(expected, Scene.For("Burn").Monsters(standing).Idle(turn: standing, battle: false));

    private static Scene Spell(int code) => Scene.For("Burn").Card(code, CardType.Spell).Hand(code);
}
