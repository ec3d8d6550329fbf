/*
 * Gives several executors a stacked deck and compares the board at the end of the duel with the
 * one expected. The first five codes of each list are the opening hand, and what follows lies
 * below it or in the extra deck. Play returns the executor's own side and AssertMonsters compares
 * its monsters by id; tests that need a turn of the opponent or other life points build the
 * Opening themselves.
 */
using Auton.Game;
using static Auton.Game.AI.Decks.BogleapExecutor.CardId;
using Burn = Auton.Game.AI.Decks.ChainBurnExecutor.CardId;
using Calcurion = Auton.Game.AI.Decks.CalcurionExecutor.CardId;
using Falcryne = Auton.Game.AI.Decks.FalcryneExecutor.CardId;
using Kernforge = Auton.Game.AI.Decks.KernforgeExecutor.CardId;
using Rank5 = Auton.Game.AI.Decks.Rank5Executor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>With a good hand, each executor reaches the board that its deck is built for.</summary>
public sealed class OpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A card that none of these executors has a row for.</summary>
    private const int Blank = 33396948;

    [Fact]
    public void ChainBurn_ends_the_duel_with_one_chain()
    {
        // One monster and five cards in the hand: 500 + 300 + 1200, and 1600 from the fourth link.
        var duel = new Opening(content, "ChainBurn") { EnemyTurns = 1, LifePoints = 3600 }.Play(
            Burn.TooManyAtTheTable, Burn.StorageFee, Burn.EverythingYouOwnIsWarm, Burn.PassItDownTheLine, Blank, Blank);
        // The starting life equals the damage of the whole chain, so one missing link would leave
        // some over. Turn 2 is the opponent's first turn, and Max accepts damage that goes beyond
        // zero.
        Assert.Equal((2, 0), (duel.Turn, Math.Max(0, duel.Fields[1].LifePoints)));
    }

    [Fact]
    public void ChainBurn_links_the_coal_carrier_for_a_trap()
    {
        var bot = Play("ChainBurn", Burn.CinderlingCoalCarrier, Blank, Blank, Blank, Blank, Burn.StorageFee, Burn.SplitTheBill, Burn.CinderlingOnTheCandleEnd);
        AssertMonsters(bot, Burn.CinderlingOnTheCandleEnd);
        // Split the Bill lay below the hand, so its place in the spell zone shows that it was
        // fetched.
        Assert.True(bot.HasInSpellZone(Burn.SplitTheBill));
    }

    [Fact]
    public void Rank5_makes_the_late_coach_of_the_child_and_a_fusion() => AssertMonsters(
        Play("Rank V", Rank5.FiveOClockChildHalfFare, Rank5.JumpOnWhileItMoves, Blank, Blank, Blank, Blank,
            Rank5.FiveOClockCollision, Rank5.FiveOClockCoach, Rank5.FiveOClockCoachRunningLate),
        Rank5.FiveOClockCoachRunningLate);

    [Fact]
    public void Kernforge_fetches_the_low_scale_and_summons_the_rest()
    {
        var bot = Play("Kernforge", Kernforge.StarwrightMasterJoiner, Kernforge.StarwrightRivetCutter, Kernforge.StarwrightRivetCutter,
            Kernforge.TheDogsKnewFirst, Kernforge.TheDogsKnewFirst, Kernforge.StarwrightLensPolisher, Kernforge.StarwrightCraneDriver);
        // The Crane Driver lay below the hand, so finding it here shows the fetch.
        Assert.True(bot.HasInSpellZone(Kernforge.StarwrightMasterJoiner) && bot.HasInSpellZone(Kernforge.StarwrightCraneDriver));
        AssertMonsters(bot, Kernforge.StarwrightRivetCutter, Kernforge.StarwrightRivetCutter);
    }

    [Fact]
    public void Calcurion_reaches_the_proof() => AssertMonsters(
        Play("Calcurion", Calcurion.CalcurionAbacus, Calcurion.CalcurionNapier, Blank, Blank, Blank, Calcurion.CalcurionDivisor, Calcurion.CalcurionCipher,
            Calcurion.CalcurionProof),
        Calcurion.CalcurionProof, Calcurion.CalcurionToken);

    /// <summary>
    /// With EnemyTurns = 1 the opponent has one card to draw, so the duel goes on past its first
    /// turn and the executor gets a second.
    /// </summary>
    [Fact]
    public void Falcryne_calls_the_large_dragon_up_from_the_deck() => AssertMonsters(
        new Opening(content, "Falcryne") { EnemyTurns = 1 }.Play(
            Falcryne.WhatThePeatKeeps, Falcryne.FalcryneFoldedTwice, Falcryne.RefoldedAlongOldLines, Blank, Blank, Blank, Falcryne.FalcryneUnanswered, Blank)
            .Fields[0],
        Falcryne.FalcryneUnanswered, Falcryne.FalcryneFoldedTwice);

    [Fact]
    public void Bogleap_stands_in_the_puddle_and_sings()
    {
        var bot = Play("Bogleap", AskTheWayToTheFair, MarchingSongOfTheDitch, BogleapWithASuitcase, BogleapThirdTimeLucky, BogleapAlderman,
            ThePuddleInFrontOfTheInn, BogleapThirdTimeLucky);
        // Compares attack instead of ids, so two monsters of the wrong strength fail as well.
        Assert.Equal([2800, 3200], bot.GetMonsters().Select(card => card.Attack).Order());
    }

    private ClientField Play(string executor, params int[] deck) => new Opening(content, executor).Play(deck).Fields[0];

    /// <summary>
    /// Both sides are sorted, so the order of zones does not matter, but a surplus monster or a
    /// missing second copy does.
    /// </summary>
    private static void AssertMonsters(ClientField field, params int[] codes) =>
        Assert.Equal(codes.Order(), field.GetMonsters().Select(card => card.Id).Order());
}
