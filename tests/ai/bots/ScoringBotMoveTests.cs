using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

/// <summary>Single moves of the scoring bot. A monster's code is its attack.</summary>
public sealed class ScoringBotMoveTests
{
    [Theory]
    [InlineData(DuelPhase.Main1, new int[0], new int[0], "ChangePosition 1500")] // the way is free
    [InlineData(DuelPhase.Main2, new int[0], new int[0], "EndTurn")]             // too late to attack
    [InlineData(DuelPhase.Main1, new int[0], new[] { 1400 }, "ChangePosition 1500")]
    [InlineData(DuelPhase.Main1, new[] { 1900 }, new[] { 1400 }, "ChangePosition 1500")] // the other one clears the way
    [InlineData(DuelPhase.Main1, new int[0], new[] { 1400, 2500 }, "ChangePosition 1500")]
    [InlineData(DuelPhase.Main1, new[] { 1900 }, new[] { 1400, 2500 }, "EnterBattlePhase")] // the other one takes the only prey
    public void A_defender_is_turned_only_to_attack(DuelPhase phase, int[] attackers, int[] enemies, string expected)
    {
        var scene = Scene.For("Smart").Turn(3, phase: phase).Defenders(1500).Monsters(attackers).EnemyDefenders(enemies);
        foreach (var code in (int[])[1500, .. attackers, .. enemies]) scene.Card(code, attack: code, defense: code);
        Assert.Equal(expected, scene.Idle(turn: 1500, battle: phase == DuelPhase.Main1));
    }
}
