/*
 * Plays one fixed deck order with the Weepwater executor and checks that InFullSpate reaches the
 * bot's field.
 */
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Weepwater's combinations, on the real engine.</summary>
public sealed class WeepwaterOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void A_milled_fuser_makes_the_mere_and_the_mere_reaches_the_spate()
    {
        var bot = new Opening(content, "Weepwater").Play(
            Trickle, Blank, Blank, Blank, Blank, SuddenShower, Blank, Blank, Wellspring, Wellspring, Wellspring, Trickle, Trickle,
            SuddenShower, SuddenShower, BrimmingMere, InFullSpate).Fields[0];
        // The message lists the monsters that did arrive, which shows where the line stopped.
        Assert.True(bot.HasInMonstersZone(InFullSpate), string.Join(", ", bot.GetMonsters()));
    }
}
