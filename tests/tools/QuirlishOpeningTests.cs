/*
 * Plays two executors with the same stacked deck, each with its own cards added at the end, and
 * compares the monsters on their side by id.
 */
using Auton.Game;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;
using Kel = Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Both Quirlish executors make a whole board out of one pawn.</summary>
public sealed class QuirlishOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    /// <summary>
    /// Latchkey and four Blanks are the hand. The other six Blanks lie on top of the deck, so
    /// drawing from it before a shuffle brings nothing useful for six cards.
    /// </summary>
    private static readonly int[] Deck =
    [
        QuirlishLatchkey, .. Enumerable.Repeat(Blank, 10), QuirlishOddDie, QuirlishCandleEnd, QuirlishBeetle, PotboyKeepingScore, OnlookerWhoKnowsBetter,
        QuirlishBoard, QuirlishTakeBack, QuirlishFairSwap, QuirlishTouchMove, QuirlishQueenEggcup, QuirlishQueenInkpot, QuirlishQueenSandglass,
        CatUnderTheSettle, HandDownTheCushions, BellForThePotboy, LandlordCallingTime,
    ];

    /// <summary>
    /// The ids are compared as a sorted list, so they must be listed from low to high, and a
    /// surplus monster fails.
    /// </summary>
    [Fact]
    public void The_scripted_climb_ends_on_the_landlord() => Assert.Equal(
        [QuirlishQueenSandglass, LandlordCallingTime, QuirlishQueenEggcup, QuirlishQueenInkpot],
        Monsters(Play("Quirlish", DoormanOfTheSnug, ShepherdessOfHush)));

    /// <summary>Whether a small monster stays beside them depends on the order of its hand, which is shuffled on the way.</summary>
    [Fact]
    public void The_tracker_ends_on_the_landlord() => Assert.Superset(
        new HashSet<int> { LandlordCallingTime, QuirlishQueenEggcup, QuirlishQueenInkpot },
        Monsters(Play("QuirlishKel", Kel.QuirlishSparePiece, Kel.BettorByTheFender)).ToHashSet());

    private ClientField Play(string executor, params int[] more) => new Opening(content, executor).Play([.. Deck, .. more]).Fields[0];

    private static int[] Monsters(ClientField bot) => [.. bot.GetMonsters().Select(card => card.Id).Order()];
}
