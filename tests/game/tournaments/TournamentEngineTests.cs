using Kestrel.Tournament;

namespace Corvane3.Tests.Game;

public sealed class TournamentEngineTests
{
    internal static TournamentState Cup(int size, int seed = 1, int player = -1) => TournamentEngine.Create(
        TournamentFormats.BuiltIn()[0], [.. Enumerable.Range(0, size).Select(id => new TournamentEntrant { local = id == player })], seed);

    [Theory]
    [InlineData(4, "1st 2nd 3rd 4th")]
    [InlineData(8, "1st 2nd 3rd 4th 5th-8th")]
    [InlineData(16, "1st 2nd 3rd 4th 5th-8th 9th-16th")]
    public void A_bracket_is_right_under_random_results(int size, string labels)
    {
        var random = new Random(size);
        for (var run = 0; run < 200; run++)
        {
            var (cup, duels) = (Cup(size, random.Next(int.MinValue, int.MaxValue), random.Next(size)), 0);
            for (; TournamentEngine.AdvanceToLocalMatch(cup) is { } next; duels++)
            {
                Assert.All(cup.matches, match => Assert.Equal(match.id < next.id, match.played));
                TournamentEngine.ApplyResult(cup, next, random.Next(2) == 0 ? next.a : next.b, 100, 100);
            }

            Assert.Equal((TournamentStatus.Finished, size), (cup.status, cup.matches.Count));
            Assert.Equal(duels, cup.matches.Count(match => match.duelled));
            var rounds = cup.matches.Where(match => !match.bronze).ToLookup(match => match.round);
            Assert.Equal(Enumerable.Range(0, size), Sides(rounds[0]).Order());
            for (var round = 1; round < cup.rounds; round++) Assert.Equal(rounds[round - 1].Select(match => match.winner), Sides(rounds[round]));
            var (bronze, final) = (cup.matches[^2], cup.matches[^1]);
            Assert.True(bronze.bronze);
            Assert.Equal(rounds[cup.rounds - 2].Select(match => match.Loser), Sides([bronze]));
            var standings = TournamentEngine.Standings(cup);
            Assert.Equal([final.winner, final.Loser, bronze.winner, bronze.Loser], standings.Take(4).Select(standing => standing.entrantId));
            Assert.Equal(labels, string.Join(' ', standings.Select(standing => standing.label).Distinct()));
        }

        static IEnumerable<int> Sides(IEnumerable<TournamentMatch> matches) => matches.SelectMany(match => new[] { match.a, match.b });
    }

    [Fact]
    public void The_top_seeds_are_kept_apart() =>
        Assert.Equal([1, 16, 8, 9, 4, 13, 5, 12, 2, 15, 7, 10, 3, 14, 6, 11], TournamentEngine.SeedOrder(16));

    [Theory]
    [InlineData(0.85, 0.3, 0.6925)]
    [InlineData(0, 5, 0.18)]
    public void Simulations_follow_the_powers_and_can_be_repeated(double powerA, double powerB, double chance)
    {
        var results = Enumerable.Range(0, 2000).Select(Play).ToList();
        Assert.InRange(results.Count(result => result.Winner == 0) / 2000.0, chance - 0.04, chance + 0.04);
        Assert.Equal(Enumerable.Range(1, 19).Select(step => step * 400), results.Select(result => result.Life).Distinct().Order());
        Assert.Equal(results[7], Play(7));

        (int Winner, int Life) Play(int seed)
        {
            var cup = Cup(2, seed);
            (cup.entrants[0].power, cup.entrants[1].power) = (powerA, powerB);
            TournamentEngine.AdvanceToLocalMatch(cup);
            var match = Assert.Single(cup.matches);
            return (match.winner, match.winner == match.a ? match.lifeA - match.lifeB : match.lifeB - match.lifeA);
        }
    }

    [Theory]
    [InlineData("", "Round 1|Quarter-Final|Semi-Final|Final")]
    [InlineData("Heat|", "Heat|Heat|Heat|Final")]
    [InlineData("A|B|C|D|E", "B|C|D|E")]
    public void Round_templates_are_matched_from_the_final(string templates, string titles)
    {
        var format = new TournamentFormat
        {
            rounds = templates == "" ? null : [.. templates.Split('|').Select(title => new TournamentRound { title = title })],
        };
        Assert.Equal(titles.Split('|'), format.PlanFor(4).Select(round => round.title));
    }
}
