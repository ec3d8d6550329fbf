using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

/// <summary>Stock battles. A card's code is its attack, but for the last digit.</summary>
public class BattleTests
{
    private const int BorrowedCoat = 215100;

    [Theory]
    [InlineData(new[] { 2000, 1500 }, new int[0], true, "Attack with 1500")]                    // the weakest goes straight on
    [InlineData(new[] { 2000, 1500 }, new[] { 1800, 1400 }, true, "Attack with 2000 at 1800")]
    [InlineData(new[] { 1500 }, new[] { 1600 }, true, "EnterMainPhase2")]
    [InlineData(new[] { 1500, 1400 }, new[] { 1900, 1800 }, false, "Attack with 1500 at 1900")] // no way out
    [InlineData(new[] { 1500, 1000 }, new[] { 1501 }, true, "EnterMainPhase2")]                  // a draw is for the last one
    [InlineData(new[] { 1500 }, new[] { 1501 }, true, "Attack with 1500 at 1501")]
    [InlineData(new[] { 1500 }, new[] { 1501, 1400 }, true, "Attack with 1500 at 1400")]         // which costs it nothing
    [InlineData(new int[0], new[] { 1500 }, false, "EndTurn")]
    public void Attacks(int[] own, int[] enemy, bool main2, string expected)
    {
        var scene = Scene.For("Test").Monsters(own).EnemyMonsters(enemy);
        foreach (var code in own.Concat(enemy)) scene.Card(code, attack: code / 10 * 10);
        Assert.Equal(expected, scene.Battle(attack: own, main2: main2));
    }

    [Theory]
    [InlineData(2000, "Attack with 3000 at 2500")]
    [InlineData(1600, "Attack with 3000 at 1400")] // that much would get through to the player
    public void The_blow_that_ends_the_duel_comes_first(int enemyLife, string expected) =>
        Assert.Equal(expected, Scene.For("Test").Lp(8000, enemyLife).Card(3000, attack: 3000).Card(2500, attack: 2500).Card(1400, attack: 1400)
            .Monsters(3000).EnemyMonsters(2500, 1400).Battle(attack: 3000));

    [Theory]
    [InlineData(new int[0], 1850, false)]       // it could attack directly only because nobody stood there
    [InlineData(new int[0], 1000, true)]
    [InlineData(new[] { 1900 }, 1850, true)]    // it can attack past others
    public void A_new_blocker_is_judged_like_any_other(int[] before, int blocker, bool again) =>
        Assert.Equal(again, Scene.For("Test").Card(1500, attack: 1500).Card(1850, attack: 1850).Card(1900, attack: 1900).Card(1000, attack: 1000)
            .Monsters(1500).EnemyMonsters(before).AttacksAgain(1500, blocker));

    [Fact]
    public void An_attack_goes_on_at_the_player_when_its_target_is_gone() =>
        Assert.True(Scene.For("Test").Monsters(1).EnemyMonsters(2).AttacksOpenField(1, 2));

    [Theory]
    [InlineData("Test", 0, false)]
    [InlineData("Test", 500, true)]
    [InlineData("Smart", 0, false)]
    public void A_wall_that_has_stood_is_attacked_again_only_if_that_hurts(string deck, int pierced, bool again) =>
        Assert.Equal(again, Scene.For(deck).Card(1500, attack: 1500).Card(1000, attack: 900, defense: 1000).Monsters(1500).EnemyDefenders(1000)
            .AttacksWallAgain(1500, 1000, pierced));

    [Theory]
    [InlineData(1500, 0, false)]    // neither falls
    [InlineData(1400, 0, false)]    // something protects it and its player this turn
    [InlineData(1400, 100, true)]
    public void A_monster_that_has_stood_upright_is_attacked_again_only_if_that_hurts(int attack, int damage, bool again) =>
        Assert.Equal(again, Scene.For("Smart").Card(1500, attack: 1500).Card(1000, attack: attack).Monsters(1500).EnemyMonsters(1000)
            .AttacksWallAgain(1500, 1000, damage));

    [Theory]
    [InlineData("", false)]
    [InlineData("Neither this card nor the monster it battles is destroyed by that battle.", true)]
    public void What_destroys_nobody_proves_no_wall(string text, bool again) =>
        Assert.Equal(again, Scene.For("Smart").Card(1500, attack: 1500, text: text).Card(1600, attack: 1600).Card(1000, attack: 900, defense: 1000)
            .Monsters(1500, 1600).EnemyDefenders(1000).AttacksWallAgain(1500, 1000, next: 1600));

    [Theory]
    [InlineData("Smart", 1, 1, "EnterMainPhase2")]
    [InlineData("Smart", 1, 2, "Attack with 1 at 2")]
    [InlineData("Test", 1, 2, "Attack with 1 at 2")]
    [InlineData("Test", 2, 1, "Attack with 2 at 1")]
    [InlineData("Test", 2, 2, "EnterMainPhase2")]
    public void Materials_buy_attack(string deck, int attacker, int materials, string expected)
    {
        var scene = Scene.For(deck).Card(2, attack: 2700).Materials(1, materials).Card(1, CardType.Monster | CardType.Xyz, attack: 2500,
            text: "When this card battles: you can detach 2 materials from this card; it gains 2500 ATK for that battle only.");
        Assert.Equal(expected, scene.Monsters(attacker).EnemyMonsters(3 - attacker).Battle(attack: attacker));
    }

    [Theory]
    [InlineData(1200, "EnterMainPhase2")]
    [InlineData(1300, "Attack with 1 at 2")]
    public void The_weak_leave_set_monsters_alone(int attack, string expected) =>
        Assert.Equal(expected, Scene.For("Test").Card(1, attack: attack).Monsters(1).EnemySetMonsters(2).Battle(attack: 1));

    [Theory]
    [InlineData(0, "EnterMainPhase2")] // neither falls
    [InlineData(1000, "Attack with 1 at 2")]
    public void Equal_monsters_fall_only_by_an_attack(int attack, string expected) => Assert.Equal(expected,
        Scene.For("Smart").Card(1, attack: attack).Card(2, attack: attack).Monsters(1).EnemyMonsters(2).Battle(attack: 1));

    [Theory]
    [InlineData(900, "Attack with 1 at 2")]
    [InlineData(1600, "EnterMainPhase2")]
    public void A_monster_that_was_turned_face_down_is_still_known(int defense, string expected) => Assert.Equal(expected,
        Scene.For("Smart").Card(1, attack: 1500).Card(2, attack: 1900, defense: defense).Monsters(1).EnemyMonsters(2).TurnedDown(2).Battle(attack: 1));

    [Fact]
    public void A_draw_with_a_defender_gains_nothing() =>
        Assert.Equal("EnterMainPhase2", Scene.For("Test").Card(2, defense: 1500).Monsters(1).EnemyDefenders(2).Battle(attack: 1));

    [Theory]
    [InlineData(31764700)]  // no battle destroys it
    [InlineData(10000080)]  // cannot be attacked
    public void Some_monsters_are_left_alone(int code) =>
        Assert.Equal("EnterMainPhase2", Scene.For("Test").Card(1, attack: 3000).Card(code, attack: 0, defense: 0)
            .Monsters(1).EnemyDefenders(code).Battle(attack: 1));

    /// <summary>The first monster keeps attackers off the second, which has less defense.</summary>
    [Theory]
    [InlineData(46239604, 0, false, "EnterMainPhase2")] // any other one
    [InlineData(46239604, 0, true, "Attack with 1 at 2")]
    [InlineData(211280, 468, false, "EnterMainPhase2")] // others of its set
    [InlineData(211280, 0, false, "Attack with 1 at 2")]
    public void A_guard_keeps_attackers_off_while_it_is_open(int guard, int set, bool isTurnedDown, string expected)
    {
        var scene = Scene.For("Gold").Card(1, attack: 1900).Card(guard, attack: 2400, defense: 2000).Card(2, attack: 1400, sets: set)
            .Monsters(1).EnemyMonsters(guard, 2);
        if (isTurnedDown) scene.TurnedDown(guard);
        Assert.Equal(expected, scene.Battle(attack: 1));
    }

    [Theory]
    [InlineData("If this card attacks, inflict piercing battle damage.", "", "Attack with 1 at 2")]
    [InlineData("", "The equipped monster inflicts piercing battle damage.", "Attack with 1 at 2")]
    [InlineData("", "If this card attacks, inflict piercing battle damage.", "EnterMainPhase2")]
    public void What_pierces_goes_through_a_monster_that_stands(string text, string worn, string expected) =>
        Assert.Equal(expected, Scene.For("Test").Card(1, attack: 3000, text: text).Card(3, CardType.Spell | CardType.Equip, text: worn)
            .Monsters(1).OpenSpells(3).Equip(3, 1).EnemyDefenders(2).EnemySpells(BorrowedCoat).Equip(BorrowedCoat, 2).Battle(attack: 1));

    /// <summary>Borrowed Coat keeps its bearer from being destroyed, but not its owner from damage.</summary>
    [Theory]
    [InlineData("Test", 3000, false, "Attack with 3000 at 1400")]
    [InlineData("Test", 3000, true, "Attack with 3000 at 1500")]
    [InlineData("Smart", 1600, true, "Attack with 3000 at 1400")] // 100 life points are not worth a monster
    public void A_coat_saves_a_defender(string deck, int attack, bool isInAttack, string expected)
    {
        var scene = Scene.For(deck).Card(3000, attack: attack).Card(1500, attack: 1500, defense: 1500).Card(1400, attack: 1400, defense: 1400)
            .Monsters(3000).EnemySpells(BorrowedCoat).Equip(BorrowedCoat, 1500);
        if (isInAttack) scene.EnemyMonsters(1500);
        else scene.EnemyDefenders(1500);
        Assert.Equal(expected, scene.EnemyDefenders(1400).Battle(attack: 3000));
    }

    /// <summary>Trap 3 and field 4 guard a monster that has little attack.</summary>
    [Theory]
    [InlineData(5, 4, "EnterMainPhase2")]
    [InlineData(4, 4, "Attack with 1 at 2")]
    [InlineData(5, 5, "Attack with 1 at 2")] // another field
    [InlineData(5, 4, "Attack with 1 at 2", 0, 3)]
    [InlineData(5, 4, "Attack with 1 at 2", 0, 4)]
    [InlineData(5, 4, "Attack with 1 at 2", 3)]
    [InlineData(5, 4, "Attack with 1 at 2", 2)]
    [InlineData(5, 4, "Attack with 1 at 2", 4)]
    public void Nobody_attacks_a_monster_beside_which_attackers_are_destroyed(int level, int beside, string expected, int turnedDown = 0, int negated = 0)
    {
        var scene = Scene.For("Gold").Card(1, attack: 1900).Card(2, level: level, attack: 1400).Card(4, CardType.Spell | CardType.Field)
            .Card(3, CardType.Trap | CardType.Continuous, text: $"While you control \"Card {beside}\", each time a Level 5 or higher monster you control "
                + "battles a monster: destroy that opponent's monster at the start of the Damage Step.")
            .Monsters(1).EnemyMonsters(2).EnemySpells(3, 4);
        if (turnedDown > 0) scene.TurnedDown(turnedDown);
        if (negated > 0) scene.Negated(negated);
        Assert.Equal(expected, scene.Battle(attack: 1));
    }

    [Theory]
    [InlineData(false, "Attack with 1500 at 1501")]
    [InlineData(true, "EnterMainPhase2")] // the attacker alone would fall
    public void The_last_attacker_risks_a_draw_with_a_monster_that_falls_too(bool hasCoat, string expected)
    {
        var scene = Scene.For("Test").Card(1500, attack: 1500).Card(1501, attack: 1500).Monsters(1500).EnemyMonsters(1501);
        if (hasCoat) scene.EnemySpells(BorrowedCoat).Equip(BorrowedCoat, 1501);
        Assert.Equal(expected, scene.Battle(attack: 1500));
    }
}
