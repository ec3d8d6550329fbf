using Auton.Game;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;
using Aerolance = Auton.Game.AI.Decks.AerolanceExecutor.CardId;
using Japeling = Auton.Game.AI.Decks.JapelingExecutor.CardId;
using Tessel = Auton.Game.AI.Decks.TesselExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>The first turns of the decks that build on small links.</summary>
public sealed class SmallLinkDeckOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A card that none of these executors has a row for.</summary>
    private const int Blank = 33396948;

    [Fact]
    public void Cinderkin_relinks_the_Hearthdog_and_sets_the_trap_it_buried()
    {
        var bot = Play("Cinderkin", LadybirdWhoseHouseIsOnFire, CinderkinHedgehog, CinderkinHen, Blank, Blank,
            CinderkinDoe, CinderkinHiss, CinderkinInglenook, Blank, Blank, CinderkinKitten, CinderkinHearthdog, CinderkinHearthdog);
        Assert.True(bot.HasInMonstersZone(CinderkinHearthdog) && bot.HasInGraveyard(CinderkinHearthdog));
        Assert.True(bot.HasInSpellZone(CinderkinHiss));
    }

    [Fact]
    public void Aerolance_turns_one_Scramble_into_Drizzle_and_more_spells()
    {
        var bot = Play("Aerolance", Aerolance.AerolanceScramble, Blank, Blank, Blank, Blank,
            Aerolance.AerolanceDecoy, Aerolance.AerolancePilot, Aerolance.AerolanceGrapnel, Aerolance.AerolanceKindling, Aerolance.AerolanceDrizzle);
        Assert.Equal([Aerolance.AerolanceDrizzle], bot.GetMonsters().Select(card => card.Id));
        Assert.True(bot.HasInHandOrInSpellZone(Aerolance.AerolanceDecoy) || bot.HasInHandOrInSpellZone(Aerolance.AerolanceGrapnel));
    }

    [Fact]
    public void Japeling_empties_the_enemy_hand_with_the_trap_and_the_Wasp()
    {
        var duel = new Opening(content, "Japeling") { EnemyTurns = 1 }.Play(
            Japeling.JapelingChangeOfProgramme, Japeling.WaspInTheJam, Japeling.JapelingHeckler, Blank, Blank, Blank, Blank);
        Assert.Empty(duel.Fields[1].Hand);
        Assert.True(duel.Fields[1].LifePoints < 8000);
    }

    [Fact]
    public void Tessel_lays_three_pieces_into_the_Bull() => Assert.True(
        Play("Tessel", Tessel.TesselApprentice, Tessel.TesselOffcut, Blank, Blank, Blank, Tessel.TesselGrout, Tessel.TesselBull)
            .HasInMonstersZone(Tessel.TesselBull));

    private ClientField Play(string executor, params int[] deck) => new Opening(content, executor).Play(deck).Fields[0];
}
