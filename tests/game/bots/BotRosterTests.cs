using Kestrel.Characters;

namespace Corvane3.Tests.Game;

public sealed class BotRosterTests
{
    [Theory]
    [InlineData("Moor/Embers", "tam: Tam Burn")]
    [InlineData("Moor/Wheels", "tam: Tam Calcurion")]
    [InlineData("Moor/Blank", "tam: Tam Lucky")]
    [InlineData("Hers", "auton: Quill Lucky")]
    [InlineData("Nobody's", "auton: Quill Lucky")]
    public void A_deck_is_played_by_its_owner(string deck, string expected)
    {
        using var folder = new TestFolder();
        folder.Write("Data/Characters/auton/character.json", """{"name": "Quill", "decks": ["Hers"], "brain": {"executor": "Test"}}""");
        folder.Write("Data/Characters/tam/character.json", """
            {"name": "Tam", "brain": {"executor": "Burn"}, "decks": [
              "Moor/Embers", {"path": "Moor/Wheels", "brain": {"executor": "Calcurion"}}, {"path": "Moor/Blank", "brain": {"executor": ""}}]}
            """);
        CharacterRegistry.LoadFromDisk(null);
        var bot = BotRoster.ForDeck(deck);
        Assert.Equal(expected, $"{bot.id}: {bot.command["Name"]} {bot.command["Deck"]}");
    }
}
