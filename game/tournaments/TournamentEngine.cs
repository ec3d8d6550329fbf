using System.Globalization;

namespace Kestrel.Tournament;

/// <summary>The rules of a single-elimination tournament with a bronze match. It touches nothing but the state that it is given.</summary>
public static class TournamentEngine
{
    private const double MinChance = 0.18, MaxChance = 0.82, PowerWeight = 0.35;
    private const int SeedStride = 397, LifeStep = 400, LifeSteps = 20;

    /// <param name="entrants">The entrants in seed order. The state keeps this list.</param>
    public static TournamentState Create(TournamentFormat format, List<TournamentEntrant> entrants, int randomSeed)
    {
        var rounds = RoundsFor(entrants.Count);
        var state = new TournamentState
        {
            formatId = format.id ?? "",
            formatName = format.name ?? "",
            createdUtc = DateTime.UtcNow.ToString("o", CultureInfo.InvariantCulture),
            randomSeed = randomSeed,
            size = entrants.Count,
            rounds = rounds,
            entrants = entrants,
            matches = Bracket(entrants.Count, rounds),
            roundPlan = format.PlanFor(rounds),
        };
        foreach (var (id, entrant) in entrants.Index()) (entrant.id, entrant.seed) = (id, id + 1);
        return state;
    }

    public static int RoundsFor(int size) => (int)Math.Round(Math.Log2(Math.Max(size, 2)));

    /// <summary>The seeds in bracket order: neighbors meet in the first round, and the top two only in the final.</summary>
    public static int[] SeedOrder(int size)
    {
        int[] order = [1, 2];
        while (order.Length < size)
        {
            var sum = 2 * order.Length + 1;
            order = [.. order.SelectMany(seed => new[] { seed, sum - seed })];
        }
        return order;
    }

    /// <summary>Fills in the sides whose supplying matches have been played.</summary>
    public static void Resolve(TournamentState state)
    {
        foreach (var match in state.matches)
        {
            if (state.Match(match.aFrom) is { played: true } a) match.a = match.aFromWinner ? a.winner : a.Loser;
            if (state.Match(match.bFrom) is { played: true } b) match.b = match.bFromWinner ? b.winner : b.Loser;
        }
    }

    /// <summary>Simulates matches in bracket order up to the player's next one. When there is none left, the tournament is played out.</summary>
    public static TournamentMatch? AdvanceToLocalMatch(TournamentState state)
    {
        Resolve(state);
        while (state.matches.Find(match => match is { played: false, Ready: true }) is { } next)
        {
            if (next.Involves(state.LocalId)) return next;
            Simulate(state, next);
            Resolve(state);
        }
        if (AllPlayed(state)) state.status = TournamentStatus.Finished;
        return null;
    }

    /// <summary>Plays a match by chance. The same match of the same tournament always gets the same result.</summary>
    public static void Simulate(TournamentState state, TournamentMatch match)
    {
        var random = new TournamentRandom(unchecked(match.id + state.randomSeed * SeedStride));
        var aWins = random.NextDouble() < Math.Clamp((PowerOf(match.a) - PowerOf(match.b)) * PowerWeight + 0.5, MinChance, MaxChance);
        var life = random.Between(1, LifeSteps) * LifeStep;
        (match.played, match.duelled) = (true, false);
        (match.winner, match.lifeA, match.lifeB) = aWins ? (match.a, life, 0) : (match.b, 0, life);

        double PowerOf(int id) => state.Entrant(id)?.power ?? TournamentEntrant.DefaultPower;
    }

    /// <summary>Records the result of a real duel.</summary>
    public static void ApplyResult(TournamentState state, TournamentMatch match, int winner, int lifeA, int lifeB)
    {
        match.winner = winner;
        match.lifeA = lifeA;
        match.lifeB = lifeB;
        match.played = true;
        match.duelled = true;
        Resolve(state);
    }

    public static bool AllPlayed(TournamentState state) => state.matches.TrueForAll(match => match.played);

    public static TournamentMatch? FinalMatch(TournamentState state) => state.matches.LastOrDefault();

    public static TournamentMatch? BronzeMatch(TournamentState state) => state.matches.Find(match => match.bronze);

    /// <summary>Lists the entrants by place, then by seed. Those who are still in share the last place.</summary>
    public static List<TournamentStanding> Standings(TournamentState state)
    {
        var (final, bronze) = (FinalMatch(state), BronzeMatch(state));
        int[] podium = [Winner(final), final?.Loser ?? -1, Winner(bronze), bronze?.Loser ?? -1];
        var rows = (from entrant in state.entrants
                    let lost = state.matches.FindLast(match => !match.bronze && match.Loser == entrant.id)?.round
                    let place = Array.IndexOf(podium, entrant.id) is >= 0 and var top ? top + 1 : (state.size >> lost) / 2 + 1 ?? state.size
                    orderby place, entrant.seed
                    select (entrant.id, place, lost)).ToList();
        return [.. rows.Select(row => new TournamentStanding(row.id, row.place, Label(row.place), row.lost ?? state.rounds))];

        static int Winner(TournamentMatch? match) => match is { played: true } ? match.winner : -1;

        string Label(int place) =>
            rows.Count(row => row.place == place) is > 1 and var shared ? $"{Ordinal(place)}-{Ordinal(place + shared - 1)}" : Ordinal(place);
    }

    public static string Ordinal(int number) => number + (number % 100 is 11 or 12 or 13 ? "th" : (number % 10) switch
    {
        1 => "st",
        2 => "nd",
        3 => "rd",
        _ => "th",
    });

    private static List<TournamentMatch> Bracket(int size, int rounds)
    {
        var order = SeedOrder(size);
        var matches = Enumerable.Range(0, size / 2).Select(i => new TournamentMatch { index = i, a = order[2 * i] - 1, b = order[2 * i + 1] - 1 }).ToList();
        var supplier = 0;
        for (var round = 1; round < rounds; round++)
        {
            for (var index = 0; index < size >> (round + 1); index++)
                matches.Add(new TournamentMatch { round = round, index = index, aFrom = supplier++, bFrom = supplier++ });
        }
        if (rounds > 1) matches.Insert(matches.Count - 1, BronzeBefore(matches[^1]));
        foreach (var (id, match) in matches.Index()) match.id = id;
        return matches;
    }

    private static TournamentMatch BronzeBefore(TournamentMatch final) =>
        new() { bronze = true, round = final.round, index = 1, aFrom = final.aFrom, bFrom = final.bFrom, aFromWinner = false, bFromWinner = false };
}
