/*
 * Plays the Pikewing executor from a hand with one Hatchling and checks what is left on its field.
 */
using static Auton.Game.AI.Decks.PikewingExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Pikewing's planned line, on the real engine.</summary>
public sealed class PikewingOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_gorge_and_one_hatchling_climb_to_level_8()
    {
        var bot = new Opening(content, "Pikewing").Play(
            TheGorgeWhereTheyNest, PikewingHatchling, Blank, Blank, Blank, PikewingSergeant, PikewingCaptain, Slatewing).Fields[0];
        // Single also demands that no lower step of the climb is left beside it.
        Assert.Equal(Slatewing, Assert.Single(bot.GetMonsters()).Id);
    }
}
