using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

/// <summary>Stock battles. A card's code is its attack, but for the last digit.</summary>
public class BattleTests
{
    [Theory]
    [InlineData(new[] { 2000, 1500 }, new int[0], true, "Attack with 1500")]                    // the weakest goes straight on
    [InlineData(new[] { 2000, 1500 }, new[] { 1800, 1400 }, true, "Attack with 2000 at 1800")]
    [InlineData(new[] { 1500 }, new[] { 1600 }, true, "EnterMainPhase2")]
    [InlineData(new[] { 1500, 1400 }, new[] { 1900, 1800 }, false, "Attack with 1500 at 1900")] // no way out
    [InlineData(new[] { 1500, 1000 }, new[] { 1501 }, true, "EnterMainPhase2")]                  // a draw is for the last one
    [InlineData(new[] { 1500 }, new[] { 1501 }, true, "Attack with 1500 at 1501")]
    [InlineData(new int[0], new[] { 1500 }, false, "EndTurn")]
    public void Attacks(int[] own, int[] enemy, bool main2, string expected)
    {
        var scene = Scene.For("Test").Monsters(own).EnemyMonsters(enemy);
        foreach (var code in own.Concat(enemy)) scene.Card(code, attack: code / 10 * 10);
        Assert.Equal(expected, scene.Battle(attack: own, main2: main2));
    }

    [Fact]
    public void A_draw_with_a_defender_gains_nothing() =>
        Assert.Equal("EnterMainPhase2", Scene.For("Test").Card(2, defense: 1500).Monsters(1).EnemyDefenders(2).Battle(attack: 1));

    [Theory]
    [InlineData(31764700)]  // no battle destroys it
    [InlineData(10000080)]  // cannot be attacked
    public void Some_monsters_are_left_alone(int code) =>
        Assert.Equal("EnterMainPhase2", Scene.For("Test").Card(1, attack: 3000).Card(code, attack: 0, defense: 0)
            .Monsters(1).EnemyDefenders(code).Battle(attack: 1));
}
