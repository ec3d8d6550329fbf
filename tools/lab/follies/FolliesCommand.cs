namespace Corvane3.Tools.Lab;

/// <summary>Counts the plain follies of the built-in opponents.</summary>
public sealed class FolliesCommand : ILabCommand
{
    private const int Worst = 3;

    public string Name => "follies";

    public string Help =>
        "[AI or deck...] [--gold] [--field AI,AI] [--count N] [--seed S] [--threads N] [--only FOLLY] [--wins FILE] "
        + $"{LabData.Option}  counts what players would laugh at in N duels of all opponents, or of those named; --gold plays "
        + "all decks of the library by what glows for the player, against the easy opponents; --field names their opponents, --only tells "
        + "every case of one kind, or of \"all\", and --wins writes who won each duel";

    public int Run(LabArguments arguments)
    {
        var (count, seed) = (arguments.Number("count", 1000), arguments.Number("seed", 1));
        if (count < 1) throw new LabUsageException("--count takes 1 or more");
        using var data = LabData.Open(arguments);
        LabData.LoadOpponents();

        var kind = arguments.Option("only");
        if (kind is not (null or "all") && !Array.Exists(FollyWatch.All(), folly => folly.Name == kind))
            throw new LabUsageException($"no folly is called {kind}");
        var all = FollyDuels.Opponents();
        List<string> players = arguments.Words.Count == 0 ? all : [.. arguments.Words.Select(Find)];
        string[] field = arguments.Option("field") is { } named ? [.. named.Split(',').Select(Find)] : [];
        var isGold = arguments.Has("gold");
        if (isGold)
        {
            if (field.Length == 0) field = FollyDuels.EasyOpponents();
            players = arguments.Words.Count == 0 ? FollyDuels.GoldPlayers() : [.. arguments.Words.Select(deck => $"Gold:{deck}")];
        }
        foreach (var name in players.Concat(field)) Contestant.Parse(name); // complains of a wrong one before the first duel
        using var duels = new FollyDuels();
        var reports = new FollyReport[count];
        LabData.Quietly(() => Parallel.For(0, count, arguments.Threads(), i =>
        {
            var (first, second) = FollyDuels.Pair(players, field, i);
            reports[i] = duels.Play(seed + i, first, second);
            if (isGold) reports[i] = reports[i] with { Follies = [.. reports[i].Follies.Where(folly => folly.Player == first)] };
        }));
        if (kind is not null) List(reports, kind);
        Summarize(reports);
        if (isGold) CountWins(reports);
        if (arguments.Option("wins") is { } file) File.WriteAllLines(file, reports.Select(one => $"{one.Seed}\t{one.First}\t{one.Second}\t{one.Winner}"));
        return 0;

        string Find(string name) => all.Find(one => one == name || one.EndsWith($":{name}", StringComparison.Ordinal)) ?? name;
    }

    private static void List(FollyReport[] reports, string kind)
    {
        foreach (var report in reports)
            foreach (var (player, folly) in report.Follies.Where(one => kind == "all" || one.Folly.Kind == kind))
                Console.WriteLine($"{folly.Kind} of {player}: {folly.What}\n    {report.Repeat}, turn {folly.Turn}");
    }

    private static void CountWins(FollyReport[] reports)
    {
        foreach (var deck in reports.GroupBy(report => report.First).OrderBy(PercentWon))
            Console.WriteLine($"{PercentWon(deck),5:0} %  {deck.Key}, in {deck.Count()} duels");
        Console.WriteLine($"{PercentWon(reports),5:0.0} %  of all duels won");

        static double PercentWon(IEnumerable<FollyReport> duels) => duels.Average(report => report.Winner == 0 ? 100 : 0);
    }

    private static void Summarize(FollyReport[] reports)
    {
        var duels = reports.SelectMany(one => new[] { one.First, one.Second }).CountBy(player => player).ToDictionary();
        var found = reports.SelectMany(report => report.Follies.Select(one => (Report: report, one.Player, one.Folly))).ToLookup(one => one.Folly.Kind);
        foreach (var kind in FollyWatch.All())
        {
            Console.WriteLine($"{found[kind.Name].Count(),5}  {kind.Name}: {kind.Sentence}");
            var worst = found[kind.Name].GroupBy(one => one.Player).OrderByDescending(own => (double)own.Count() / duels[own.Key]).ThenBy(own => own.Key);
            foreach (var player in worst.Take(Worst))
            {
                var (report, _, folly) = player.First();
                Console.WriteLine($"{"",9}{player.Key}: {player.Count()} in {duels[player.Key]} duels; {report.Repeat}, turn {folly.Turn}: {folly.What}");
            }
        }
        var total = found.Sum(kind => kind.Count());
        Console.WriteLine($"{total,5}  in {reports.Length} duels, {100.0 * total / reports.Length:0.0} in 100");
    }
}
