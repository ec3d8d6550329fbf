using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>One card is enough for the Embercrest executor's three Xyz stages.</summary>
public sealed class EmbercrestOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_Lookout_alone_lights_the_Beacon_and_the_Chain_of_Fires()
    {
        var bot = new Opening(content, "Embercrest").Play(
            Lookout, Blank, Blank, Blank, Blank, TinderGirl, Kindler, AshRaker, Lookout, TinderGirl, Rekindling, ChainOfFires, Blank, Blank, Blank,
            Warden, Warden, GreatBeacon, GreatBeacon, TwoHandedBellows, ReckonerOfTheNightWatch, MagistrateOfSmallHours).Fields[0];
        Assert.True(bot.HasInMonstersZone(GreatBeacon, hasXyzMaterial: true));
        Assert.True(bot.HasInSpellZone(ChainOfFires, faceUp: true));
    }
}
