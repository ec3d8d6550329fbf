using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

public class CalcurionTests
{
    private const int Abacus = 53577438, Napier = 27182739, Cipher = 52354896, Clerk = 8567955, Token = 93104633;
    private const int GrandTotal = 85692042, Sky = 12580477, Toll = 8267140, Solve = 57160136, Factor = 80965043, Carry = 14025912;

    [Theory]
    [InlineData(Sky, 3, 0, "EndTurn")]
    [InlineData(Sky, 4, 0, "Activate 12580477")]
    [InlineData(Toll, 0, 1, "EndTurn")]
    [InlineData(Toll, 0, 2, "Activate 8267140")]
    public void Removal_waits_until_it_is_worth_it(int spell, int monsters, int spells, string expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Card(spell, CardType.Spell).Hand(spell).EnemyMonsters([.. Enumerable.Range(1, monsters)])
            .EnemySetSpells([.. Enumerable.Range(20, spells)]).Idle(activate: spell, battle: false));

    [Theory]
    [InlineData(new[] { Clerk, Clerk }, "SpecialSummon 85692042")]
    [InlineData(new[] { Clerk, Abacus }, "EndTurn")] // the abacus does more on the field
    [InlineData(new[] { Napier, Cipher }, "EndTurn")]
    [InlineData(new[] { Napier, Clerk }, "SpecialSummon 85692042")]
    [InlineData(new[] { Clerk, GrandTotal }, "EndTurn")]
    public void The_total_is_made_of_those_who_are_done(int[] field, string expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Monsters(field).Extra(GrandTotal).Idle(special: GrandTotal, battle: false));

    [Theory]
    [InlineData(new[] { Abacus, Clerk }, "EndTurn")]
    [InlineData(new[] { Abacus, Token }, "Activate 53577438")]
    public void The_abacus_trades_only_what_is_worth_little(int[] field, string expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Monsters(field).Idle(activate: Abacus, battle: false));

    [Theory]
    [InlineData(new[] { Clerk }, Napier)]
    [InlineData(new[] { Clerk, Napier }, Abacus)]
    [InlineData(new[] { Clerk, Napier, Abacus }, Cipher)]
    public void Nobody_is_solved_for_his_like(int[] field, int expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Card(Solve, CardType.Spell).Hand(Solve).Monsters(field).Deck(Clerk, Napier, Abacus, Cipher)
            .Aim(Solve, [Clerk, Napier, Abacus, Cipher], payers: field));

    [Theory]
    [InlineData(Factor, 1, 1000, "EndTurn")]
    [InlineData(Factor, 3, 2499, "Activate 80965043")]
    [InlineData(Factor, 3, 2500, "EndTurn")]
    [InlineData(Carry, 3, 2499, "Activate 14025912")]
    [InlineData(Carry, 3, 2500, "EndTurn")]
    public void Nobody_is_strengthened_for_a_turn_without_an_attack(int helper, int turn, int enemyAttack, string expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Turn(turn).Card(Carry, CardType.Spell).Hand(Carry).Monsters(Factor).Card(1, attack: enemyAttack)
            .EnemyMonsters(1).Idle(activate: helper, battle: false));

    [Theory]
    [InlineData(1, "Activate 80965043")]
    [InlineData(7733560, "EndTurn")] // no battle destroys it
    public void Nobody_is_strengthened_against_a_wall(int defender, string expected) =>
        Assert.Equal(expected, Scene.For("Calcurion").Turn(3).Monsters(Factor).Card(defender, defense: 2000).EnemyDefenders(defender)
            .Idle(activate: Factor, battle: false));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_counterproof_at_a_time(bool isChained)
    {
        const int proof = Auton.Game.AI.Decks.CalcurionExecutor.CardId.CalcurionCounterproof;
        var scene = Scene.For("Calcurion").Turn(2, player: 1).Card(proof, CardType.Trap).Spells(proof, proof).EnemyMonsters(1);
        Assert.Equal(isChained ? "Pass" : $"Activate {proof}", (isChained ? scene.Activates(proof) : scene).Chain(proof));
    }

    [Fact]
    public void The_abacus_always_comes_back_from_the_graveyard() =>
        Assert.Equal("Activate 53577438", Scene.For("Calcurion").Grave(Abacus).Idle(activate: Abacus, battle: false));
}
