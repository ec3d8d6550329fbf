using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Corvane3.Tests.Tools;

public sealed class HexworkOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A monster that the executor has no use for.</summary>
    private const int Blank = SleepingPartner;

    [Fact]
    public void The_tinsmith_calls_the_forewoman_and_the_spent_spells_come_back()
    {
        var bot = new Opening(content, "Hexwork") { EnemyTurns = 1 }.Play(
            HexworkTinsmith, HexworkOvertime, Blank, Blank, Blank, HexworkForewoman, HexworkRagbag, Blank, Blank).Fields[0];
        Assert.True(bot.HasInMonstersZone(HexworkForewoman));
        Assert.True(bot.HasInSpellZone(HexworkRagbag, faceUp: true));
        Assert.True(bot.HasInHand(HexworkOvertime));
    }
}
