using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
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

    /// <summary>While the trap works there are no attacks, and one defense a turn is enough.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_negated_defense_is_followed_by_another(bool isNegated)
    {
        SceneCard trap = new(CalcurionCounterproof, 0, CardLocation.SpellZone, 0, CardPosition.FaceDownAttack);
        SceneCard helper = new(CinderlingAwakeAfterAll, 0, CardLocation.Hand, 0, CardPosition.FaceDownDefence);
        SceneCard attacker = new(1, 1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        var table = new SeatTable("ChainBurn", [SceneCards.Make(trap.Code, CardType.Trap), SceneCards.Make(helper.Code), SceneCards.Make(attacker.Code)]);
        table.Start();
        table.Tell(new NewTurn(1));
        table.Tell(new NewPhase(DuelPhase.BattleStart));
        foreach (var card in (SceneCard[])[trap, helper, attacker]) table.Put(card);
        table.Refresh();
        Assert.True(Chains(trap));
        table.Tell(new Chaining(trap.Code, trap.Place, trap.Place, 0, 1));
        table.Tell(new ChainSolving(1));
        if (isNegated) table.Tell(new ChainDisabled(1));
        table.Tell(new ChainSolved(1));
        table.Tell(GameMessage.ChainEnd);
        table.Tell(new Attack(attacker.Place, default));
        Assert.Equal(isNegated, Chains(helper));

        bool Chains(SceneCard card) => BitConverter.ToInt32(table.Ask(new SelectChain(0, 0, 0, 0, [new(false, card.Code, card.Place, 0)]))) == 0;
    }

    private static Scene InEnemyTurn(int enemyMonsters, params int[] traps)
    {
        var scene = Scene.For("ChainBurn").Turn(2, player: 1).Spells(traps).EnemyMonsters([.. Enumerable.Range(1, enemyMonsters)]);
        foreach (var trap in traps) scene.Card(trap, CardType.Trap);
        return scene.Card(EnemySpell, CardType.Spell).EnemySpells(EnemySpell).EnemyActivates(EnemySpell);
    }

    private static bool Fires(int trap, Scene scene) => scene.Chain(activate: trap) != "Pass";
}
