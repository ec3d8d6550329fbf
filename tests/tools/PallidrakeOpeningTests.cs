/*
 * Plays both Pallidrake executors from stacked decks and checks that the chosen monster stands on
 * their side at the end.
 */
using static Auton.Game.AI.Decks.PallidrakeExecutor.CardId;
using Apex = Auton.Game.AI.Decks.PallidrakeApexExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>The planned lines of both Pallidrake decks, on the real engine.</summary>
public sealed class PallidrakeOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    /// <summary>
    /// Contains asks only for the Sentinel, so other monsters may stand beside it.
    /// </summary>
    [Fact]
    public void The_whistle_and_the_counter_make_the_sentinel() => Assert.Contains(
        PallidrakeSentinel,
        Monsters("Pallidrake", WhistleAcrossTheTarn, PearlcairnEgg, PearlcairnEggCounter, Blank, Blank, Frostmane, PallidrakeReflection, PallidrakeSentinel));

    [Fact]
    public void Two_wyrlmotes_bring_the_apex() => Assert.Contains(
        Apex.PallidrakeApex,
        Monsters("PallidrakeApex", Apex.WyrlmoteFirstFlake, Apex.WyrlmoteSecondFlake, Blank, Blank, Blank, Blank, Apex.PallidrakeApex,
            Apex.SnowAskedForByName, Frostmane));

    /// <summary>
    /// Gives the ids on the executor's side; the first five cards are its hand, the others its deck
    /// and extra deck.
    /// </summary>
    private IEnumerable<int> Monsters(string deck, params int[] cards) => new Opening(content, deck).Play(cards).Fields[0].GetMonsters().Select(card =>
        card.Id);
}
