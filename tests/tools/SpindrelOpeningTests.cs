using static Auton.Game.AI.Decks.SpindrelExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Spindrel's combination, on the real engine.</summary>
public sealed class SpindrelOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_weavers_trap_calls_the_changeling_and_an_unpicker_in_the_enemy_turn()
    {
        var bot = new Opening(content, "Spindrel") { EnemyTurns = 1 }.Play(
            SpindrelWeaver, SpindrelChangeling, Blank, Blank, Blank, SpindrelSnarl, SpindrelUnpicker).Fields[0];
        Assert.True(bot.HasInSpellZone(SpindrelSnarl, faceUp: true));
        Assert.True(bot.HasInMonstersZone(SpindrelUnpicker));
    }
}
