/*
 * Plays fixed deck orders with the Voltwyrm executor and checks the monsters on the bot's field.
 */
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Voltwyrm's combinations, on the real engine.</summary>
public sealed class VoltwyrmOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_tea_caddy_and_a_hand_effect_reach_the_thunderhead_and_a_revival()
    {
        var bot = new Opening(content, "Voltwyrm").Play(
            PutByInTheTeaCaddy, ForkedThrice, Blank, Blank, Blank, LongRumble, LampSnuffer, SteeplePercher, ForkedThrice, Blank, Thunderhead).Fields[0];
        // The codes are sorted downwards, so the expected pair must have the higher code first.
        // The comparison is exact.
        Assert.Equal([LongRumble, Thunderhead], bot.GetMonsters().Select(card => card.Id).OrderDescending());
    }

    [Fact]
    public void Three_voltwyrms_in_the_graveyard_make_right_overhead()
    {
        var bot = new Opening(content, "Voltwyrm").Play(
            ForkedThrice, WeatherFront, AmberRubbedOnWool, Blank, Blank, ForkedThrice, ForkedThrice, LongRumble, RightOverhead).Fields[0];
        // Asks only for this monster, whatever else is on the field.
        Assert.True(bot.HasInMonstersZone(RightOverhead));
    }
}
