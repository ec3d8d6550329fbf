using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>One card is enough for Korvath to fuse twice.</summary>
public sealed class KorvathOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A card that the executor has no row for.</summary>
    private const int Blank = 33396948;

    [Fact]
    public void The_fool_fetches_the_wedding_and_ends_on_frost()
    {
        var bot = new Opening(content, "Korvath").Play(
            MurkcrownFool, Blank, Blank, Blank, Blank, ScorchveilWedding, ScorchveilHush, Korvath, HollowriftElder, MurkcrownUnderstudy,
            KorvathInEmbers, KorvathInLamplight, KorvathInFrost).Fields[0];

        Assert.Contains(bot.GetMonsters(), card => card.Id == KorvathInFrost);
    }
}
