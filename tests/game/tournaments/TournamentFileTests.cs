using Kestrel.Characters;
using Kestrel.Tournament;

namespace Corvane3.Tests.Game;

/// <summary>The tournament file, the formats file, and the draw from the characters of a data folder.</summary>
public sealed class TournamentFileTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_tournament_survives_a_restart_and_moves_to_last_when_archived()
    {
        var cup = TournamentEngineTests.Cup(8, seed: -5, player: 2);
        cup.lastResult = new DuelStatLine { you = { attacks = 3 } };
        TournamentEngine.AdvanceToLocalMatch(cup);
        TournamentStore.Active = cup;
        TournamentStore.Reload();
        Assert.Equal(Json.Write(cup), Json.Write(TournamentStore.Active));
        Assert.DoesNotMatch("\"(Local|LocalId|Loser|Ready|MonstersPlayed)\"", folder.Read(TournamentStore.FileName));

        TournamentStore.Archive();
        TournamentStore.Abandon();
        TournamentStore.Reload();
        Assert.Equal((null, TournamentStatus.Finished), (TournamentStore.Active, TournamentStore.Last!.status));
    }

    [Theory]
    [InlineData("""{"version": 2, "active": ["another shape"]}""", ".v2")]
    [InlineData("no JSON", ".bad")]
    [InlineData("""{"active": {"matches": [null]}}""", ".bad")]
    [InlineData("""{"last": {"entrants": null}}""", ".bad")]
    public void A_file_that_cannot_be_used_is_set_aside_by_the_first_save(string text, string suffix)
    {
        if (suffix == ".bad") LoggedErrors.Expect(TournamentStore.FileName);
        folder.Write(TournamentStore.FileName, text);
        Assert.Null(TournamentStore.Active);
        Assert.Equal(text, folder.Read(TournamentStore.FileName));

        TournamentStore.Active = TournamentEngineTests.Cup(4);
        TournamentStore.Flush();
        TournamentStore.Reload();
        Assert.Equal((1, 4), (TournamentStore.Data.version, TournamentStore.Active!.size));
        Assert.Equal(text, folder.Read(TournamentStore.FileName + suffix));
    }

    [Theory]
    [InlineData("""{"FORMATS": [{"id": "own", "size": 4, "rounds": null}, {"id": "six", "size": 6}, null]}""", 1)]
    [InlineData("""{"formats": [{"id": ""}]}""", 8)]
    [InlineData("{", 8)]
    public void A_formats_file_with_a_valid_format_replaces_the_built_in_ones(string text, int count)
    {
        if (text == "{") LoggedErrors.Expect("using the built-in formats");
        folder.Write(TournamentFormats.File, text);
        Assert.Equal(count, TournamentFormats.All.Count);
        Assert.NotNull(TournamentFormats.ById(count == 1 ? "OWN" : "EXHIBITION"));
    }

    [Fact]
    public void The_draw_takes_featured_characters_first_and_only_usable_decks()
    {
        Own("auton", "eraB/bot");
        Own("me", "mine", "eraB/my other");
        Own("elsewhere", "eraC/far");
        Own("gone", "eraB/deleted");
        foreach (var id in new[] { "ann", "bob", "cat" }) Own(id, id, "eraB/" + id);
        File.Delete(folder.PathOf("Deck/eraB/deleted.zdk"));
        CharacterRegistry.LoadFromDisk(null);
        var format = new TournamentFormat { deckGroups = ["ERAB"], featured = ["nobody", "CAT", "cat"] };

        for (var seed = 0; seed < 20; seed++)
        {
            var drawn = TournamentRoster.Draw(format, "mine", 7, seed);
            Assert.Equal("cat", drawn[0].characterId);
            Assert.Equal(["eraB/ann", "eraB/bob", "eraB/cat"], drawn.Select(entrant => entrant.deckPath).Order());
            Assert.All(drawn, entrant => Assert.InRange(entrant.power, 0.3, 0.85));
        }
    }

    private void Own(string id, params string[] decks)
    {
        foreach (var deck in decks) folder.Write($"Deck/{deck}.zdk", "#main\n");
        folder.Write($"{CharacterRegistry.Root}/{id}/{CharacterRegistry.FileName}", Json.Write(new { id, name = id, decks }));
    }
}
