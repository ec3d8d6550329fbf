using Auton.Game.AI;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>Measures the opponents: what each makes of its own cards, and which word its tile deserves.</summary>
public sealed class OpponentsCommand : ILabCommand
{
    private const string Random = "Lucky";

    /// <summary>Who wins a larger share against newcomers is not easy, and who leaves them less than one duel in ten is hard.</summary>
    private const double NewcomerLine = 2 / 3.0, HopelessLine = 0.9;

    /// <summary>Who wins a larger share against the field is hard, too.</summary>
    private const double FieldLine = 0.7;

    /// <summary>This near to a line luck could decide on the word, so that many times the duels are played.</summary>
    private const double NearLine = 0.03;
    private const int Recount = 8;

    private static readonly Contestant[] Newcomers = [new("Gold", StarterDecks.Player), new("Gold", "Mind the Glass"), new("Gold", "Nine Fathoms")];
    private static readonly Contestant[] Field = [new("Armsheart", null), new("Pallidrake", null)];
    private static readonly string[] PlayAnyDeck = [Random, "Smart"];

    public string Name => "opponents";

    public string Help =>
        $"[AI or character...] [--count N] [--field N] [--seed S] [--threads N] {LabData.Option}  each opponent's wins against Lucky with the same cards, "
        + $"against newcomers with {string.Join(", ", Newcomers.Select(other => other.DeckFile))}, "
        + $"and against {string.Join(" and ", Field.Select(other => other.Executor))}, "
        + "with the word that they earn";

    public int Run(LabArguments arguments)
    {
        var (count, field) = (arguments.Number("count", 1000), arguments.Number("field", 1000));
        var seed = arguments.Number("seed", 1);
        var options = arguments.Threads();
        using var data = LabData.Open(arguments);
        LabData.LoadOpponents();

        var opponents = Opponents();
        var unknown = arguments.Words.FirstOrDefault(name => !opponents.ContainsKey(name));
        if (unknown != null) throw new LabUsageException($"no opponent is called \"{unknown}\"");
        var isClean = true;
        Console.WriteLine($"{"wins over",-18}{Random,-9}{"newcomers",-11}{"field",-9}word");
        Console.WriteLine($"{"",-18}of {count,-6}of {field,-8}of {field}");
        foreach (var name in arguments.Words.Count > 0 ? arguments.Words : [.. opponents.Keys])
        {
            var (player, shown) = opponents[name];
            var own = Wins(player, [new Contestant(Random, player.DeckFile ?? DecksManager.FileOf(name))], count);
            var (overNewcomers, ofNewcomers) = Compare(player, Newcomers, NewcomerLine, HopelessLine);
            var (overField, ofField) = Compare(player, Field, FieldLine);
            var word = field == 0 ? "" : ofNewcomers > HopelessLine || ofField > FieldLine ? "hard" : ofNewcomers > NewcomerLine ? "normal" : "easy";
            var difference = word == "" || shown == word ? "" : $", but shown as {shown}";
            Console.WriteLine($"{name,-18}{own,-9}{overNewcomers,-11}{overField,-9}{word}{difference}");
        }
        return isClean ? 0 : 1;

        (int Wins, double Share) Compare(Contestant player, Contestant[] others, params double[] lines)
        {
            var wins = Wins(player, others, field);
            var share = wins / (double)field;
            if (lines.Any(line => Math.Abs(share - line) < NearLine)) share = Wins(player, others, field * Recount) / (double)(field * Recount);
            return (wins, share);
        }

        // The last opponents play the duels that are left over
        int Wins(Contestant player, Contestant[] others, int duels) =>
            others.Index().Sum(other => WinsAgainst(player, other.Item, (duels + other.Index) / others.Length));

        int WinsAgainst(Contestant first, Contestant second, int duels)
        {
            using var table = new DuelTable([first, second]);
            LabData.Quietly(() => Parallel.For(seed, seed + duels, options, number => table.Play(number)));
            if (duels > 0 && !table.Tally.IsClean) Console.WriteLine(table.Tally.Summary(TimeSpan.Zero));
            isClean &= table.Tally.IsClean;
            return table.Tally.WinsOf(0);
        }
    }

    /// <summary>The deck AIs by their names, then the characters without one of their own by their ids; each with the word on its tile.</summary>
    private static OrderedDictionary<string, (Contestant Player, string? Shown)> Opponents()
    {
        var characters = CharacterRegistry.All();
        var opponents = new OrderedDictionary<string, (Contestant, string?)>();
        foreach (var name in DecksManager.Names.Except(PlayAnyDeck).Order(StringComparer.Ordinal))
            opponents.Add(name, (new Contestant(name, null), characters.FirstOrDefault(one => one.brain.executor == name)?.strength));
        foreach (var character in characters.Where(one => PlayAnyDeck.Contains(one.brain.executor)))
            opponents.Add(character.id, (new Contestant(character.brain.executor!, character.decks[0].path), character.strength));
        return opponents;
    }
}
