using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ChainBurnExecutor.CardId;

namespace Corvane3.Tests.Ai;

public class ChainBurnTests
{
    private const int EnemySpell = 99;

    [Theory]
    [InlineData(TooManyAtTheTable, 1, 2, 8000, false)]
    [InlineData(TooManyAtTheTable, 1, 3, 8000, true)]
    [InlineData(TooManyAtTheTable, 2, 2, 2000, true)] // both copies together are lethal
    [InlineData(TooManyAtTheTable, 2, 2, 2001, false)]
    [InlineData(StorageFee, 1, 3, 8000, false)] // the activated spell is the fourth card
    [InlineData(StorageFee, 1, 4, 8000, true)]
    [InlineData(PassItDownTheLine, 1, 0, 800, true)]
    [InlineData(PassItDownTheLine, 1, 0, 801, false)]
    public void Damage_waits_for_its_count_or_for_the_end(int trap, int copies, int enemyMonsters, int enemyLife, bool fires) =>
        Assert.Equal(fires, Fires(trap, InEnemyTurn(enemyMonsters, [.. Enumerable.Repeat(trap, copies)]).Lp(8000, enemyLife)));

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Smoke_makes_the_count_once_there_is_a_monster(int enemyMonsters, bool fires) =>
        Assert.Equal(fires, Fires(TooManyAtTheTable, InEnemyTurn(enemyMonsters, TooManyAtTheTable, SmokeChildren)));

    [Fact]
    public void Damage_is_kept_in_the_own_turn() =>
        Assert.False(Fires(TooManyAtTheTable, InEnemyTurn(3, TooManyAtTheTable).Turn(3).Lp(8000, 100)));

    [Theory]
    [InlineData(5000, 2500, 8000, false)] // it could not pay its half
    [InlineData(4999, 2500, 3000, true)]
    [InlineData(2998, 2500, 3000, false)]
    [InlineData(2000, 2500, 1000, true)]
    public void The_bill_is_split_when_it_is_large_or_lethal(int attack, int ownLife, int enemyLife, bool fires) =>
        Assert.Equal(fires, Fires(SplitTheBill, InEnemyTurn(1, SplitTheBill).Card(1, attack: attack).Lp(ownLife, enemyLife)));

    private static Scene InEnemyTurn(int enemyMonsters, params int[] traps)
    {
        var scene = Scene.For("ChainBurn").Turn(2, player: 1).Spells(traps).EnemyMonsters([.. Enumerable.Range(1, enemyMonsters)]);
        foreach (var trap in traps) scene.Card(trap, CardType.Trap);
        return scene.Card(EnemySpell, CardType.Spell).EnemySpells(EnemySpell).EnemyActivates(EnemySpell);
    }

    private static bool Fires(int trap, Scene scene) => scene.Chain(activate: trap) != "Pass";
}
