/*
 * Plays a fixed deck order for each of five executors and compares the bot's board with the
 * planned one. The aliases keep the executors' classes of card codes apart, as several are used
 * side by side. Play runs an opening with default settings, and AssertMonsters compares the field
 * without regard to zones.
 */
using Auton.Game;
using Auton.Game.AI.Decks;
using Arms = Auton.Game.AI.Decks.ArmsheartExecutor.CardId;
using Clock = Auton.Game.AI.Decks.BeastclockExecutor.CardId;
using Frogs = Auton.Game.AI.Decks.CroakmireExecutor.CardId;
using Monks = Auton.Game.AI.Decks.GustmonkExecutor.CardId;
using Thieves = Auton.Game.AI.Decks.ChronofilchExecutor.Monsters;

namespace Corvane3.Tests.Tools;

/// <summary>The small xyz decks reach their planned boards from a good hand.</summary>
public sealed class XyzDeckOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A card that none of these executors has a row for.</summary>
    private const int Blank = 33396948;

    [Fact]
    public void Chronofilch_makes_its_xyz_monster_of_the_ringleader_alone()
    {
        // This executor keeps its codes in Monsters, Traps and XYZs, so the alias covers only the
        // first.
        var bot = Play("Chronofilch", Thieves.ChronofilchRingleader, Blank, Blank, Blank, Blank, Thieves.ChronofilchFence, Thieves.ChronofilchLookout,
            ChronofilchExecutor.Traps.WhereDidTheAfternoonGo, ChronofilchExecutor.XYZs.ChronofilchWhoStoleTuesday);
        AssertMonsters(bot, ChronofilchExecutor.XYZs.ChronofilchWhoStoleTuesday);
        Assert.True(bot.HasInSpellZone(ChronofilchExecutor.Traps.WhereDidTheAfternoonGo));
    }

    /// <summary>
    /// Builds its Opening directly, because Play leaves EnemyTurns at its default and this board
    /// needs an enemy turn.
    /// </summary>
    [Fact]
    public void Croakmire_elects_the_mayor_who_calls_the_mother_on_the_enemy_turn() => AssertMonsters(
        new Opening(content, "Croakmire") { EnemyTurns = 1 }.Play(
            Frogs.BogleapAlderman, Frogs.QuorumOfTheDitch, Blank, Blank, Blank, Blank, Frogs.BogleapPlusOne, Frogs.BogleapMotherOfForty, Blank,
            Frogs.CroakmireLordMayor).Fields[0],
        Frogs.CroakmireLordMayor, Frogs.BogleapMotherOfForty);

    [Fact]
    public void Gustmonk_summons_a_pair_and_sets_what_it_draws()
    {
        var bot = Play("Gustmonk", Monks.GustmonkAlmoner, Monks.GustmonkDoorkeeper, Monks.EverythingOutOfTheLarder, Monks.FordInSpate, Monks.FordInSpate,
            Monks.SleetInTheirFaces, Monks.SleetInTheirFaces, Blank);
        AssertMonsters(bot, Monks.GustmonkAlmoner, Monks.GustmonkDoorkeeper);
        // Four equals the two FordInSpate and two SleetInTheirFaces in the deck, but only the
        // number is checked, not which cards they are.
        Assert.Equal(4, bot.GetSpellCountWithoutField());
    }

    [Fact]
    public void Armsheart_arms_the_keeper_of_the_wider_bridge()
    {
        var bot = Play("Armsheart", Arms.ArmsheartDrummer, Arms.ArmsheartGrindstoneBoy, Arms.ArmsheartPitchfork, Blank, Blank, Blank,
            Arms.MoorwatchKeeperOfTheNarrowBridge, Arms.MoorwatchKeeperOfTheWiderBridge);
        AssertMonsters(bot, Arms.MoorwatchKeeperOfTheWiderBridge);
        // AssertMonsters has shown that exactly one monster is there, so index 0 exists. The
        // attack tells an armed monster from a bare one.
        Assert.Equal(3400, bot.GetMonsters()[0].Attack);
    }

    [Fact]
    public void Beastclock_climbs_from_one_stoat_to_the_wolf_and_the_lamplighter() => AssertMonsters(
        Play("Beastclock", Clock.BeastclockStoat, Blank, Blank, Blank, Blank, Clock.BeastclockStoat, Clock.BeastclockStoat, Clock.OneMoreTurnOfTheKey,
            Clock.BeastclockCockerelOfDawn, Clock.BeastclockOxOfNoon, Clock.BeastclockStagOfDusk, Clock.BeastclockWolfOfMidnight,
            Clock.HollowVigilLamplighter),
        Clock.BeastclockWolfOfMidnight, Clock.HollowVigilLamplighter);

    private ClientField Play(string executor, params int[] deck) => new Opening(content, executor).Play(deck).Fields[0];

    /// <summary>
    /// Sorts both sides, so expected codes may be given in any order, but each copy counts.
    /// </summary>
    private static void AssertMonsters(ClientField field, params int[] codes) =>
        Assert.Equal(codes.Order(), field.GetMonsters().Select(card => card.Id).Order());
}
