using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Auton.Game.AI.Decks;
using Arms = Auton.Game.AI.Decks.ArmsheartExecutor.CardId;
using Clock = Auton.Game.AI.Decks.BeastclockExecutor.CardId;
using Drakes = Auton.Game.AI.Decks.PallidrakeExecutor.CardId;
using Frogs = Auton.Game.AI.Decks.CroakmireExecutor.CardId;
using Monks = Auton.Game.AI.Decks.GustmonkExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>The thresholds of the small xyz decks.</summary>
public class XyzDeckTests
{
    [Theory]
    [InlineData(800, 2, true)]
    [InlineData(801, 3, false)]
    [InlineData(1600, 4, true)]
    [InlineData(1601, 4, false)]
    public void The_poacher_comes_only_to_finish(int enemyLife, int monsters, bool comes) =>
        Assert.Equal(comes, "EndTurn" != Scene.For("Gustmonk").Lp(8000, enemyLife).Card(1).Monsters([.. Enumerable.Repeat(1, monsters)])
            .Extra(Monks.PoacherBehindTheWall).Idle(special: Monks.PoacherBehindTheWall, battle: false));

    [Theory]
    [InlineData(2399, false)]
    [InlineData(2400, true)]
    [InlineData(9501, false)]
    public void Chronofilch_robs_a_strong_attacker_unless_the_board_is_hopeless(int attack, bool robs)
    {
        const int thief = ChronofilchExecutor.XYZs.ChronofilchWhoStoleTuesday;
        Assert.Equal(robs, "EndTurn" != Scene.For("Chronofilch").Card(thief, attack: 1500).Monsters(thief).Card(1, attack: attack).EnemyMonsters(1)
            .Idle(activate: thief, battle: false));
    }

    [Theory]
    [InlineData(false, "Activate 55285840")]
    [InlineData(true, "Pass")]
    public void Chronofilch_does_not_rob_an_attacker_that_a_trap_sends_home(bool isAnswered, string expected)
    {
        const int thief = ChronofilchExecutor.XYZs.ChronofilchWhoStoleTuesday, trap = ChronofilchExecutor.Traps.WhereDidTheAfternoonGo;
        var scene = Scene.For("Chronofilch").Turn(2, player: 1, DuelPhase.BattleStart).Card(trap, CardType.Trap).Spells(trap).Monsters(thief)
            .EnemyMonsters(1).Attack(1, thief);
        Assert.Equal(expected, (isAnswered ? scene.Activates(trap) : scene).Chain(thief));
    }

    [Fact]
    public void Pallidrake_lays_the_avalanche_on_the_hailstorm_and_keeps_the_glare()
    {
        int[] field = [Drakes.PallidrakeGlareOffTheSnow, Drakes.PallidrakeHailstorm];
        Assert.Equal([Drakes.PallidrakeHailstorm], Scene.For("Pallidrake").Monsters(field).Extra(Drakes.PallidrakeAvalanche)
            .Material(Drakes.PallidrakeAvalanche, field, HintMsg.XyzMaterial));
    }

    [Fact]
    public void Rank5_lays_Struck_Six_on_a_monster_that_has_no_material_left()
    {
        const CardType xyz = CardType.Monster | CardType.Xyz;
        const int six = Rank5Executor.CardId.FiveOClockStruckSix, fresh = 8, spent = 9;
        Assert.Equal([spent], Scene.For("Rank V").Card(fresh, xyz).Card(spent, xyz).Monsters(fresh, spent).Materials(fresh, 2).Extra(six)
            .Material(six, [fresh, spent], HintMsg.XyzMaterial));
    }

    [Theory]
    [InlineData(2200, 2, false)]
    [InlineData(2201, 3, true)]
    [InlineData(2201, 4, false)]
    public void The_beadle_comes_when_mayors_would_not_do(int attack, int frogs, bool comes) =>
        Assert.Equal(comes, "EndTurn" != Scene.For("Croakmire").Card(1, level: 2).Monsters([.. Enumerable.Repeat(1, frogs)])
            .Card(2, attack: attack).EnemyMonsters(2).Extra(Frogs.CroakmireBeadlePuffedUp).Idle(special: Frogs.CroakmireBeadlePuffedUp, battle: false));

    [Theory]
    [InlineData(1, "Activate 1")]
    [InlineData(Frogs.NightWithoutStars, "EndTurn")]
    public void Croakmire_plays_an_unknown_spell_but_not_one_that_its_row_refused(int spell, string expected) =>
        Assert.Equal(expected, Scene.For("Croakmire").Card(spell, CardType.Spell).Hand(spell).Idle(activate: spell, battle: false));

    [Fact]
    public void Gustmonk_summons_the_monk_it_has_twice() =>
        Assert.Equal($"Summon {Monks.GustmonkAlmoner}", Scene.For("Gustmonk").Hand(Monks.GustmonkDoorkeeper, Monks.GustmonkAlmoner, Monks.GustmonkAlmoner)
            .Idle(summon: new[] { Monks.GustmonkDoorkeeper, Monks.GustmonkAlmoner }));

    [Theory]
    [InlineData(1001, new[] { 4, 5 }, true)]
    [InlineData(1000, new[] { 4, 5 }, false)]
    [InlineData(8000, new[] { 4, 5, 5 }, true)]
    [InlineData(8000, new[] { 4, 4, 5, 5 }, false)]
    public void Armsheart_jumps_on_for_half_a_pair(int life, int[] levels, bool jumps) =>
        Assert.Equal(jumps, "EndTurn" != Scene.For("Armsheart").Lp(life, 8000).Card(4, level: 4).Card(5, level: 5).Monsters(levels)
            .Hand(Arms.JumpOnWhileItMoves).Idle(activate: Arms.JumpOnWhileItMoves, battle: false));

    [Theory]
    [InlineData(Clock.BeastclockPony, Clock.BeastclockHare, true)]
    [InlineData(Clock.BeastclockPony, Clock.BeastclockPony, false)]
    [InlineData(Clock.BeastclockHare, Clock.BeastclockStoat, true)]
    [InlineData(Clock.BeastclockHare, Clock.BeastclockHare, false)]
    public void The_ox_goes_on_a_lesser_beast_only_for_a_better_one_in_the_graveyard(int beast, int buried, bool comes) =>
        Assert.Equal(comes, "EndTurn" != Scene.For("Beastclock").Monsters(beast).Grave(buried).Extra(Clock.BeastclockOxOfNoon)
            .Idle(special: Clock.BeastclockOxOfNoon, battle: false));
}
