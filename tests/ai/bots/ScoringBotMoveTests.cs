using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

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

    private const int Spell = 9;
    private const string SecondSummon = "You can Normal Summon or Set 1 monster in addition to your Normal Summon or Set.";
    private const string Guest = "Special Summon 1 monster from your hand. During the End Phase: return it to the hand.";
    private const string Loan = "Target 1 face-up monster your opponent controls; take control of it until the End Phase.";

    [Theory]
    [InlineData(SecondSummon, new[] { 1500 }, new int[0], true)]
    [InlineData(SecondSummon, new int[0], new int[0], false)]      // nobody is left to summon
    [InlineData(Guest, new[] { 1500 }, new[] { 1400 }, true)]
    [InlineData(Guest, new[] { 1500 }, new[] { 1600 }, false)]     // the guest could only watch
    [InlineData(Loan, new int[0], new[] { 1600 }, true)]
    [InlineData(Loan, new int[0], new[] { 1600, 1600 }, false)]
    public void A_spell_waits_until_it_comes_to_something(string text, int[] hand, int[] enemies, bool isUsed)
    {
        var scene = Scene.For("Smart").Card(Spell, CardType.Spell, text: text).Hand([Spell, .. hand]).EnemyMonsters(enemies);
        foreach (var code in (int[])[.. hand, .. enemies]) scene.Card(code, attack: code);
        Assert.Equal(isUsed ? $"Activate {Spell}" : "EndTurn", scene.Idle(activate: Spell));
    }

    [Fact]
    public void Materials_are_no_targets()
    {
        const string Text = "1 Tuner + 1 or more non-Tuner monsters\nYou can target 1 Spell or Trap on the field; destroy it.";
        var scene = Scene.For("Smart").Monsters(2100).Spells(8).EnemyMonsters(3000)
            .Card(8, CardType.Trap).Card(2100, CardType.Monster | CardType.Effect | CardType.Synchro, text: Text);
        Assert.Equal("EnterBattlePhase", scene.Idle(activate: 2100));
    }

    [Fact]
    public void Parts_of_a_set_that_wins_the_duel_are_given_up_last()
    {
        const int Part = 7902349;
        Assert.Equal([1500], Scene.For("Smart").Card(Part, attack: 200).Hand(Part, 1500).Choose(from: new[] { Part, 1500 }, hint: HintMsg.ToDeck));
    }

    [Theory]
    [InlineData(8000, "EnterBattlePhase")]
    [InlineData(600, "ChangePosition 600")]
    public void A_wall_comes_out_only_to_win(int enemyLifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(8000, enemyLifePoints).Card(600, attack: 600, defense: 2200).Defenders(600).Monsters(500)
            .Card(500, attack: 1).Idle(turn: 600));

    [Theory]
    [InlineData(8000, "Activate 9")]
    [InlineData(2500, "EndTurn")]
    public void Life_points_that_are_needed_buy_nothing(int lifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(lifePoints, 8000).Hand(Spell)
            .Card(Spell, CardType.Spell, text: "You can pay 800 LP; add 1 monster from your Deck to your hand.").Idle(activate: Spell));

    [Fact]
    public void Effects_hit_the_opponent_in_the_battle_phase_too() =>
        Assert.Equal([2], Scene.For("Smart").Turn(3, phase: DuelPhase.BattleStart).Monsters(1).EnemyMonsters(2)
            .Choose(from: new[] { 1, 2 }, hint: HintMsg.Destroy));

    [Fact]
    public void A_search_brings_what_the_hand_lacks() =>
        Assert.Equal([1400], Scene.For("Smart").Card(2500, attack: 2500).Card(1400, attack: 1400).Deck(2500, 1400).Hand(2500)
            .Choose(from: new[] { 2500, 1400 }, hint: HintMsg.AddToHand));
}
