using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

/// <summary>The ready conditions for common cards, through "Lucky", which binds them all.</summary>
public class StockConditionTests
{
    private const int Own = 1, Strong = 2, Weak = 3, Spell = 4, Giant = 5;

    [Theory]
    [InlineData(8000, true, "Activate 5318639")]
    [InlineData(8000, false, "EndTurn")] // only cards that lie open and do nothing more
    public void Removal_wants_a_set_card_in_the_own_turn(int lifePoints, bool isSet, string expected)
    {
        var scene = Moment().Lp(lifePoints, 8000).Card(5318639, CardType.Spell | CardType.QuickPlay).Hand(5318639);
        Assert.Equal(expected, (isSet ? scene.EnemySetSpells(Spell) : scene.EnemySpells(Spell)).Idle(activate: 5318639, battle: false));
    }

    [Theory]
    [InlineData(1001, "Activate 8267140")]
    [InlineData(1000, "EndTurn")]
    public void A_price_in_life_points_must_be_affordable(int lifePoints, string expected) =>
        Assert.Equal(expected, Moment().Lp(lifePoints, 8000).Card(8267140, CardType.Spell).Hand(8267140).EnemySetSpells(Spell)
            .Idle(activate: 8267140, battle: false));

    [Theory]
    [InlineData(Strong, "Activate 53129443")]
    [InlineData(Weak, "EndTurn")]
    public void The_board_is_cleared_only_when_it_is_lost(int enemy, string expected) =>
        Assert.Equal(expected,
            Moment().Card(53129443, CardType.Spell).Hand(53129443).Monsters(Own).EnemyMonsters(enemy).Idle(activate: 53129443, battle: false));

    [Fact]
    public void The_strongest_is_in_trouble_at_the_ford() =>
        Assert.Equal(Giant, Scene.For("OldSchool").Card(Giant, attack: 2600).Card(Weak, attack: 1000).Card(26412047, CardType.Spell).Hand(26412047)
            .EnemyMonsters(Weak, Giant).Aim(26412047, [Weak, Giant]));

    [Fact]
    public void The_strongest_is_removed_first() => Assert.Equal(Giant, Scene.For("Rank V").Card(Giant, attack: 2600).Monsters(31386180)
        .EnemyMonsters(Strong, Giant).Aim(31386180, [Strong, Giant]));

    [Theory]
    [InlineData(new[] { Weak }, new int[0], "Activate 53582587")]
    [InlineData(new[] { Weak, Own }, new int[0], "Pass")] // two for one
    [InlineData(new int[0], new[] { Weak }, "Activate 53582587")]
    [InlineData(new int[0], new[] { Giant }, "Pass")]
    public void A_flood_takes_no_more_from_the_own_side(int[] own, int[] defenders, string expected) =>
        Assert.Equal(expected, Flood().Turn(2, player: 1).Monsters(own).Defenders(defenders).Chain(activate: 53582587));

    [Fact]
    public void A_flood_does_not_answer_the_own_summon() => Assert.Equal("Pass", Flood().Monsters(Weak).Summons(Weak).Chain(activate: 53582587));

    [Theory]
    [InlineData(Spell, "Activate 53129443")]
    [InlineData(61740673, "EndTurn")] // negates all spells
    public void No_spell_is_wasted_on_an_enemy_who_negates_it(int enemy, string expected) =>
        Assert.Equal(expected, Moment().Card(53129443, CardType.Spell).Hand(53129443).Monsters(Own).EnemyMonsters(Strong)
            .Card(61740673, CardType.Trap | CardType.Continuous).EnemySpells(enemy).Idle(activate: 53129443, battle: false));

    [Theory]
    [InlineData(8, "Activate 83326048")]
    [InlineData(1, "Pass")] // nothing fits between them
    public void A_door_closes_before_a_pendulum_summon(int scale, string expected) =>
        Assert.Equal(expected, Moment().Turn(2, player: 1).Card(83326048, CardType.Trap).Spells(83326048)
            .Card(11, CardType.Spell | CardType.Pendulum, scale: 1).Card(12, CardType.Spell | CardType.Pendulum, scale: scale)
            .EnemySpells(11, 13, 14, 15, 12).Chain(activate: 83326048));

    [Theory]
    [InlineData(Strong, "Activate 14558127")]
    [InlineData(30241314, "Pass")] // not worth it
    public void Hand_traps_answer_the_opponent(int activated, string expected) =>
        Assert.Equal(expected, Moment().Turn(2, player: 1).Hand(14558127).EnemyMonsters(activated).EnemyActivates(activated).Chain(14558127));

    [Theory]
    [InlineData(3, "SetSpell 10")]
    [InlineData(4, "EndTurn")]
    public void One_zone_stays_free_of_traps(int occupied, string expected) =>
        Assert.Equal(expected, Moment().Card(10, CardType.Trap).Hand(10).Spells([.. Enumerable.Range(20, occupied)]).Idle(setSpell: 10, battle: false));

    [Theory]
    [InlineData(new[] { Weak, Weak }, "Summon 11")]
    [InlineData(new[] { Weak, Strong }, "EndTurn")] // one of them is worth more than the summon
    public void Tributes_must_be_weaker_than_what_they_bring(int[] own, string expected) =>
        Assert.Equal(expected, Moment().Card(11, level: 7, attack: 2000).Hand(11).Monsters(own).Idle(summon: 11, battle: false));

    [Theory]
    [InlineData(2400, "Activate 73915051")]
    [InlineData(2401, "Pass")]
    public void Help_comes_before_a_deadly_attack(int lifePoints, string expected) =>
        Assert.Equal(expected, Moment().Turn(2, player: 1, DuelPhase.BattleStart).Lp(lifePoints, 8000).Card(73915051, CardType.Spell | CardType.QuickPlay)
            .Spells(73915051).EnemyMonsters(Strong).Chain(73915051));

    private static Scene Flood() =>
        Moment().Card(Giant, attack: 2600).Card(53582587, CardType.Trap).Spells(53582587).EnemyMonsters(Strong);

    private static Scene Moment() => Scene.For("Lucky").Card(Own, attack: 1500).Card(Strong, attack: 2400).Card(Weak, attack: 1000).Card(Spell, CardType.Spell);
}
