using static Auton.Game.AI.Decks.FerroserpExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Ferroserp's choice of fusion, on the real engine.</summary>
public sealed class FerroserpOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Theory]
    [InlineData(CartersHandshake, FerroserpDoubleHeader)]
    [InlineData(WeldedOvernight, FerroserpExpress)]
    public void Only_the_welding_counts_dead_letters_in_hand(int spell, int fusion)
    {
        var bot = new Opening(content, "Ferroserp").Play(
            spell, MailCoachInAHurry, MailCoachInAHurry, FerroserpWagonDeadLetters, Blank, Blank, FerroserpDoubleHeader, FerroserpExpress).Fields[0];
        Assert.True(bot.HasInMonstersZone(fusion));
    }
}
