using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Bogleap = Auton.Game.AI.Decks.BogleapExecutor.CardId;
using Galewisp = Auton.Game.AI.Decks.GalewispExecutor.CardId;
using Japeling = Auton.Game.AI.Decks.JapelingExecutor.CardId;
using Kernforge = Auton.Game.AI.Decks.KernforgeExecutor.CardId;
using Level8 = Auton.Game.AI.Decks.Level8Executor.CardId;
using Mirrorite = Auton.Game.AI.Decks.MirroriteExecutor.CardId;
using Murkmaw = Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;
using OldSchool = Auton.Game.AI.Decks.OldSchoolExecutor.CardId;
using Pikewing = Auton.Game.AI.Decks.PikewingExecutor.CardId;
using Rank5 = Auton.Game.AI.Decks.Rank5Executor.CardId;
using Tessel = Auton.Game.AI.Decks.TesselExecutor.CardId;
using Thornvow = Auton.Game.AI.Decks.ThornvowExecutor.CardId;
using Valorn = Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>The thresholds of the executors that have only a few.</summary>
public class SmallDeckTests
{
    [Theory]
    [InlineData(1500, "Summon")]
    [InlineData(1501, "SetMonster")]
    public void A_frog_hides_from_a_stronger_monster(int enemyAttack, string expected) =>
        Assert.Equal($"{expected} {Bogleap.BogleapAlderman}", Scene.For("Bogleap").Hand(Bogleap.BogleapAlderman).Card(1, attack: enemyAttack).EnemyMonsters(1)
            .Idle(summon: Bogleap.BogleapAlderman, setMonster: Bogleap.BogleapAlderman));

    [Theory]
    [InlineData(799, "ChangePosition 1")]
    [InlineData(800, "EndTurn")]
    public void A_small_frog_defends_even_alone(int attack, string expected) =>
        Assert.Equal(expected, Scene.For("Bogleap").Card(1, attack: attack).Monsters(1).Idle(turn: 1, battle: false));

    [Theory]
    [InlineData(0, "Pass")]
    [InlineData(1, "Activate 23434538")]
    public void The_moth_watches_the_opponents_turn(int player, string expected) =>
        Assert.Equal(expected, Scene.For("Mirrorite").Turn(4, player, DuelPhase.Draw).Hand(Mirrorite.MothAtTheWindow).Chain(Mirrorite.MothAtTheWindow));

    [Theory]
    [InlineData(5, "Activate 43422537")]
    [InlineData(6, "EndTurn")]
    public void OldSchool_buys_a_second_summon_for_level_5_only(int level, string expected) =>
        Assert.Equal(expected, Scene.For("OldSchool").Card(OldSchool.TwoAtATimeThroughTheGate, CardType.Spell).Card(2, level: level)
            .Hand(OldSchool.TwoAtATimeThroughTheGate, 1, 2).Idle(summon: 1, activate: OldSchool.TwoAtATimeThroughTheGate, battle: false));

    [Theory]
    [InlineData(Rank5.FiveOClockGuardWithABlunderbuss, "Activate 1845204")]
    [InlineData(Rank5.FiveOClockLuggageHumming, "EndTurn")] // it has nothing to discard
    public void Rank5_starts_only_with_a_partner_in_sight(int other, string expected) =>
        Assert.Equal(expected, Scene.For("Rank V").Card(Rank5.JumpOnWhileItMoves, CardType.Spell).Card(other, level: 5)
            .Hand(Rank5.JumpOnWhileItMoves, other).Idle(activate: Rank5.JumpOnWhileItMoves, battle: false));

    [Theory]
    [InlineData(new int[0], "EndTurn")]
    [InlineData(new[] { 2 }, "Activate 37520316")]
    public void Tessel_borrows_only_company_for_a_monster(int[] field, string expected) =>
        Assert.Equal(expected, Scene.For("Tessel").Card(Tessel.BorrowedWithoutAsking, CardType.Spell).Hand(Tessel.BorrowedWithoutAsking).Monsters(field)
            .EnemyMonsters(1).Idle(activate: Tessel.BorrowedWithoutAsking, battle: false));

    /// <summary>The spell would have to hit one of the bot's own cards.</summary>
    [Theory]
    [InlineData(1, "Activate 27980138")]
    [InlineData(Galewisp.PallidrakeApex, "EndTurn")]
    public void No_slates_fall_for_a_monster_that_cannot_be_targeted(int rival, string expected) =>
        Assert.Equal(expected, Scene.For("Galewisp").Card(Galewisp.SlatesOffTheRoof, CardType.Spell).Hand(Galewisp.SlatesOffTheRoof)
            .Card(2, attribute: CardAttribute.Wind).Grave(2, 2).Card(rival, attack: 3000).EnemyMonsters(rival)
            .Idle(activate: Galewisp.SlatesOffTheRoof, battle: false));

    /// <summary>A link monster of theirs needs a tuner: if no small one is there, the dragon would have to go.</summary>
    [Theory]
    [InlineData("Level VIII", Level8.EarlyRiserOfTheWatch, Level8.KiteFlyersSpool, true)]
    [InlineData("Level VIII", Level8.EarlyRiserOfTheWatch, Level8.Wallflower, false)]
    [InlineData("Valorn", Valorn.HareInTheHearth, Valorn.KiteFlyersSpool, true)]
    [InlineData("Valorn", Valorn.HareInTheHearth, Valorn.MothAtTheWindow, false)]
    public void No_dragon_is_given_for_the_van(string deck, int partner, int other, bool comes)
    {
        const CardType tuner = CardType.Monster | CardType.Tuner;
        Assert.Equal(comes, "EndTurn" != Scene.For(deck).Card(Level8.KiteFlyersSpool, tuner).Card(Level8.WeirDragon, tuner | CardType.Synchro, attack: 2500)
            .Monsters(partner, other, Level8.WeirDragon).Extra(Level8.PianoTunersVan).Idle(special: Level8.PianoTunersVan, battle: false));
    }

    [Theory]
    [InlineData(true, Valorn.ValornWayfarerToken, Valorn.MothAtTheWindow)]
    [InlineData(false, Valorn.ValornWayfarerToken)]
    public void The_spider_does_not_take_the_place_of_a_token_that_is_alone(bool comes, params int[] monsters) =>
        Assert.Equal(comes, "EndTurn" != Scene.For("Valorn").Monsters(monsters)
            .Extra(Valorn.SpiderInTheLedger, Valorn.BindweedGoBetween, Valorn.StrawManBackNextYear).Idle(special: Valorn.SpiderInTheLedger, battle: false));

    [Theory]
    [InlineData(Valorn.ValornWayfarerToken, "Activate 38745520")]
    [InlineData(Valorn.WeirDragon, "EndTurn")]
    public void A_pony_that_was_set_waits_for_its_rider(int rider, string expected) =>
        Assert.Equal(expected, Scene.For("Valorn").Card(Valorn.ValornPony, CardType.Spell | CardType.Equip).Spells(Valorn.ValornPony).Monsters(rider)
            .Idle(activate: Valorn.ValornPony, battle: false));

    [Fact]
    public void Thornvows_hound_brings_back_the_betrothed()
    {
        int[] fallen = [1, Thornvow.ThornvowBetrothed];
        Assert.Equal([Thornvow.ThornvowBetrothed], Scene.For("Thornvow").Grave([Thornvow.FetterlessHound, .. fallen])
            .Revive(Thornvow.FetterlessHound, fallen));
    }

    /// <summary>If the AI's monster lies face-down, only the enemy's could be equipped.</summary>
    [Fact]
    public void Tessel_does_not_arm_the_enemy() =>
        Assert.Equal("EndTurn", Scene.For("Tessel").Card(Tessel.ALongerStick, CardType.Spell | CardType.Equip).Hand(Tessel.ALongerStick).SetMonsters(1)
            .EnemyMonsters(2).Idle(activate: Tessel.ALongerStick, battle: false));

    [Theory]
    [InlineData(1501, "Activate 83555666")]
    [InlineData(1500, "Pass")]
    public void Japeling_outlives_its_own_fireworks(int lifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Japeling").Lp(lifePoints, 8000).Turn(2, player: 1).Card(Japeling.BringYourOwnFireworks, CardType.Trap)
            .Spells(Japeling.BringYourOwnFireworks).Card(1, attack: 1500).EnemyMonsters(1).Chain(Japeling.BringYourOwnFireworks));

    [Fact]
    public void The_dragon_of_Pikewing_destroys_a_trap_of_its_own_rather_than_itself()
    {
        const int dragon = Pikewing.DragonOfOldPloughshares, trap = Pikewing.TheDogsKnewFirst;
        Assert.Equal(trap, Scene.For("Pikewing").Card(dragon, level: 8, attack: 2800).Monsters(dragon).Card(trap, CardType.Trap).Spells(trap)
            .Card(1, attack: 3000).EnemyMonsters(1).Aim(dragon, [dragon, trap]));
    }

    [Theory]
    [InlineData(999, "Pass")]
    [InlineData(2000, "Activate 98169343")]
    [InlineData(2001, "Pass")]
    public void Japeling_helps_a_monster_that_is_attacked(int attack, string expected) =>
        Assert.Equal(expected, Scene.For("Japeling").Turn(2, player: 1, phase: DuelPhase.DamageCal).Card(Japeling.JapelingBarker, attack: 1000, sets: 0x8D)
            .Monsters(Japeling.JapelingBarker).Hand(Japeling.JapelingUnderstudy).Card(1, attack: attack).EnemyMonsters(1)
            .Attack(1, Japeling.JapelingBarker).Chain(Japeling.JapelingUnderstudy));

    [Theory]
    [InlineData(new[] { 1, 2, Kernforge.StarwrightMasterJoiner }, 2)]
    [InlineData(new[] { Kernforge.StarwrightMasterJoiner }, Kernforge.StarwrightMasterJoiner)]
    public void Kernforge_summons_the_joiner_only_when_there_is_nobody_else(int[] hand, int expected) =>
        Assert.Equal([expected], Scene.For("Kernforge").Hand(hand).Choose(hand, max: 2, hint: HintMsg.SpSummon));

    [Theory]
    [InlineData(false, "SpecialSummon 50588353")]
    [InlineData(true, "EndTurn")] // others would go in its place
    public void The_van_waits_until_the_onion_is_turned_up(bool isSet, string expected)
    {
        var scene = Scene.For("RadiantorMurkmaw").Monsters(Murkmaw.RadiantorTrailblazer, Murkmaw.HayKnifeWidow).Extra(Murkmaw.PianoTunersVan);
        _ = isSet ? scene.SetMonsters(Murkmaw.OnionThatCameUpAgain) : scene.Defenders(Murkmaw.OnionThatCameUpAgain);
        Assert.Equal(expected, scene.Idle(special: Murkmaw.PianoTunersVan, battle: false));
    }
}
