namespace Corvane3.Tests.Game;

public sealed class AiCommandTests
{
    [Theory]
    [InlineData("Name=Quill Deck=Test", "Name=Quill|Deck=Test")]
    [InlineData("Name='Old Marrow'  Deck=\"Two Words\"", "Name=Old Marrow|Deck=Two Words")]
    [InlineData("Name='Miller's Boy' Deck=O'Hare", "Name=Miller's Boy|Deck=O'Hare")]
    [InlineData("Name= stray Hand=1 hand=2", "Name=|hand=2")]
    [InlineData("", "")]
    public void A_line_becomes_arguments(string line, string expected) => Assert.Equal(expected, string.Join('|', AiCommand.Parse(line).ToArguments()));

    [Fact]
    public void Names_cannot_add_arguments()
    {
        var bot = new BotDef("x", "X", AiCommand.Parse("Name=X Deck=Burn"));
        Assert.Equal(
            ["Name=\" Host=elsewhere", "Deck=Burn", "DeckFile=Tom's/It's \"mine\""],
            BotRoster.CommandFor(bot, "Tom's/It's \"mine\"", "\" Host=elsewhere").ToArguments());
    }
}
