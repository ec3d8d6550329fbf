using Kestrel.Characters;
using Kestrel.Services;
using Kestrel.Tournament;

namespace Corvane3.Tests.Game;

public sealed class DeckMovesTests : IDisposable
{
    private readonly TestFolder folder = new();

    public DeckMovesTests()
    {
        Config.Initialize();
        foreach (var deck in (string[])["Boots", "Road/Cart", "Road/Hill", "Mine"]) folder.Write($"Deck/{deck}.zdk", "#main\n");
        folder.Write("Data/Characters/hester/character.json", """{ "decks": ["Boots"] }""");
        folder.Write("Data/Characters/dob/character.json", """{ "decks": [{ "path": "Road/Cart", "brain": { "difficulty": "hard" } }, "Road/Hill"] }""");
        folder.Write("Data/Characters/_groups/Road.json", """{ "knobs": { "greed": 2 } }""");
        CharacterRegistry.LoadFromDisk(null);
        Config.SetConfigDeck("Boots", needCheck: false);
        Config.Set(GameOptions.SoloAIDeck, "Road/Cart");
        Config.Set(GameOptions.BotDeck(1), "Road/Cart");
        TournamentStore.Active = new TournamentState
        {
            entrants = [new() { id = 0, local = true, deckPath = "Boots" }, new() { id = 1, deckPath = "Road/Cart" }],
        };
    }

    public void Dispose() => folder.Dispose();

    /// <summary>"A > B" gives a deck a new name or group, "A/ > B/" renames a group.</summary>
    [Theory]
    [InlineData("Boots > Better", "Better", "Road/Cart")]
    [InlineData("Boots > Road/Boots, Road/ > Track/, Track/Boots > Boots", "Boots", "Track/Cart")]
    [InlineData("Road/ > Track/, Track/Cart > Track/Wagon, Track/Wagon > New/Wagon, New/ > Road/", "Boots", "Road/Wagon")]
    [InlineData("Boots > Spare, Road/Cart > Boots, Spare > Road/Cart", "Road/Cart", "Boots")]
    [InlineData("Boots > boots, Road/ > road/", "boots", "road/Cart")]
    [InlineData("Boots > Old, Mine > Boots", "Old", "Road/Cart")]
    public void All_that_names_a_deck_follows_it(string moves, string boots, string cart)
    {
        foreach (var move in moves.Split(", ").Select(move => move.Split(" > ")))
        {
            var (from, to) = (DeckKey.Parse(move[0]), DeckKey.Parse(move[1]));
            Assert.True(from.Name == "" ? DeckStore.RenameGroup(from.Group, to.Group).ok : DeckStore.MoveDeck(from.Name, from.Group, to.Group).ok);
            if (from.Name != to.Name) Assert.True(DeckStore.RenameDeck(to.Group, from.Name, to.Name).ok);
        }

        using var restarted = new DataFolder(folder.Data.Root).Enter();
        Config.Initialize();
        CharacterRegistry.LoadFromDisk(null);
        Assert.Equal((boots, cart, cart), (Config.GetConfigDeckName(true), Config.Get(GameOptions.SoloAIDeck), Config.Get(GameOptions.BotDeck(1))));
        Assert.Equal([boots, cart], TournamentStore.Active!.entrants.Select(entrant => entrant.deckPath));
        Assert.Equal(("hester", "dob"), (CharacterRegistry.ForDeck(boots)?.id, CharacterRegistry.ForDeck(cart)?.id));
        Assert.Equal(("hard", 2), (CharacterRegistry.ForDeck(cart)!.BrainFor(cart)?.difficulty, CharacterRegistry.GroupKnobs(cart)["greed"]));
        if (moves.EndsWith("Mine > Boots", StringComparison.Ordinal)) Assert.Null(CharacterRegistry.ForDeck("Boots"));
    }

    [Fact]
    public void A_cup_draws_from_a_group_that_has_another_name()
    {
        Assert.True(DeckStore.RenameGroup("Road", "Track").ok);
        var pool = TournamentRoster.Pool(new TournamentFormat { deckGroups = ["Road"] }, "Mine");
        Assert.Equal(["Track/Cart", "Track/Hill"], Assert.Single(pool).decks);
    }

    [Fact]
    public void A_new_deck_under_the_old_name_of_another_belongs_to_nobody()
    {
        Assert.True(DeckStore.RenameDeck("", "Boots", "Better").ok);
        folder.Write("Deck/Boots.zdk", "#main\n");
        Assert.Null(CharacterRegistry.ForDeck("Boots"));
        Assert.True(DeckStore.RenameDeck("", "Boots", "New").ok);
        Assert.Equal((null, "hester"), (CharacterRegistry.ForDeck("New")?.id, CharacterRegistry.ForDeck("Better")?.id));
    }

    [Fact]
    public void An_opponent_keeps_the_deck_when_its_group_gets_another_name_and_a_new_deck_has_the_old_one()
    {
        Assert.True(DeckStore.RenameDeck("Road", "Cart", "Wagon").ok);
        folder.Write("Deck/Road/Cart.zdk", "#main\n");
        Assert.True(DeckStore.RenameGroup("Road", "Track").ok);
        Assert.Equal((null, "Track/Wagon"), (CharacterRegistry.ForDeck("Track/Cart")?.id, DeckOrigins.Now("Road/Cart")));
    }

    [Fact]
    public void A_deleted_deck_leaves_its_first_name_free()
    {
        Assert.True(DeckStore.RenameDeck("", "Boots", "Better").ok && DeckStore.DeleteDeck("", "Better").ok);
        folder.Write("Deck/Better.zdk", "#main\n");
        Assert.Equal((null, "hester"), (CharacterRegistry.ForDeck("Better")?.id, CharacterRegistry.ForDeck("Boots")?.id));
    }
}
