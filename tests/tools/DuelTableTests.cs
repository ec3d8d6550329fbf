using Auton.Game.AI;
using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>The opponents of the game play each other with the cards of the game.</summary>
public sealed class DuelTableTests : IDisposable
{
    private readonly DirectoryInfo built = Directory.CreateTempSubdirectory("glyphmoor-");
    private readonly LabData data;

    public DuelTableTests()
    {
        var content = new ContentBuilder(Path.Combine(Repository.Root, "content"), built.FullName);
        Assert.Empty(content.Build());
        data = LabData.Open(new LabArguments(["--data", content.DataFolder]));
        Auton.Program.InitDatas("cards.cdb");
    }

    [Theory]
    [InlineData("Test", "Lucky")]
    [InlineData("Burn", "Calcurion")]
    [InlineData("Lucky:AI_Burn", "Lucky:AI_Calcurion")]
    [InlineData("Good Boots", "Lucky:Frost Fair")]
    public void No_answer_is_refused(string first, string second)
    {
        using var table = TableOf(first, second);
        for (var number = 1; number <= 20; number++) table.Play(number);
        Assert.True(table.Tally.IsClean, table.Tally.Summary(TimeSpan.FromSeconds(1)));
    }

    /// <summary>One test for all, since each test builds the content anew.</summary>
    [Fact]
    public void Every_registered_deck_plays_cleanly() => Assert.All(DecksManager.Names, deck =>
    {
        using var table = TableOf(deck, deck);
        for (var number = 1; number <= 3; number++) table.Play(number);
        Assert.True(table.Tally.IsClean, table.Tally.Summary(TimeSpan.FromSeconds(1)));
    });

    [Fact]
    public void Rows_tell_a_working_deck_from_a_wrong_one()
    {
        using var table = TableOf("Calcurion", "Calcurion:AI_Burn");
        for (var number = 1; number <= 10; number++) table.Play(number);
        Assert.Matches(@"\n +\d+ +[1-9]\d*/\d+  Activate .+ 93104632", table.Tally.Rows[0].ToString());
        Assert.Matches(@"\n- not in the deck: .*93104632", table.Tally.Rows[1].ToString());
    }

    [Fact]
    public void A_script_error_is_counted()
    {
        var script = Directory.CreateDirectory(DataFolder.Current.PathOf("script"));
        File.WriteAllText(Path.Combine(script.FullName, "c93104632.lua"), "error('broken on purpose')");
        using var reloaded = LabData.Open(new LabArguments(["--data", script.Parent!.FullName]));
        Auton.Program.InitDatas("cards.cdb");
        using var table = TableOf("Calcurion", "Test");
        table.Play(7);
        Assert.False(table.Tally.IsClean);
        Assert.Matches("--seed 7: .*broken on purpose", table.Tally.Summary(TimeSpan.FromSeconds(1)));
    }

    /// <summary>
    /// Each plays the random executor with the same cards. The seeds are fixed, so the wins change only with AIs, cards and rules:
    /// by ten or so when one of them is reworked, and far down when an AI is broken.
    /// </summary>
    [Fact]
    public void Opponents_beat_chance_with_the_same_cards()
    {
        string[] general = ["Lucky", "Smart"];
        var wins = DecksManager.Names.Except(general).AsParallel().Sum(name => Wins(new Contestant(name, null), DecksManager.FileOf(name), count: 10));
        var scored = Wins(new Contestant("Smart", null), DecksManager.FileOf("Smart"), count: 100);
        Assert.True(wins >= 425 && scored >= 76, $"The deck AIs have won {wins} of 580 duels, the scoring bot {scored} of 100.");

        static int Wins(Contestant player, string deck, int count)
        {
            using var table = new DuelTable([player, new Contestant("Lucky", deck)]);
            for (var number = 1; number <= count; number++) table.Play(number);
            return table.Tally.WinsOf(0);
        }
    }

    [Fact]
    public void A_duel_can_be_told()
    {
        using var table = TableOf("Test", "Lucky");
        var told = table.Tell(1).ReplaceLineEndings("\n");
        Assert.Matches(@"^(\w+) \(8000\) and (\w+) \(8000\) begin\n(.|\n)+\n--- turn 1 of \1\n(.|\n)+\n *(\1|\2) wins \(\w+\)$", told);
    }

    [Fact]
    public void Two_seats_of_one_opponent_are_told_apart()
    {
        using var table = TableOf("Lucky:AI_Burn", "Lucky");
        Assert.All([1, 2, 3], number => Assert.Matches(@"^(Lucky \(8000\) and Lucky 2|Lucky 2 \(8000\) and Lucky) \(8000\) begin\s", table.Tell(number)));
    }

    private static DuelTable TableOf(string first, string second) => new([Contestant.Parse(first), Contestant.Parse(second)]);

    public void Dispose()
    {
        data.Dispose();
        built.Delete(recursive: true);
    }
}
