using Auton.Game.AI;
using Kestrel.Characters;

namespace Corvane3.Tools.Lab;

/// <summary>Measures the deck AIs: what each makes of its own cards, and which word its tile deserves.</summary>
public sealed class OpponentsCommand : ILabCommand
{
    private const string Random = "Lucky", ScoringBot = "Smart";
    private const double EasyShare = 0.2, HardShare = 0.7;
    private static readonly string[] Field = ["Armsheart", "Pallidrake"];

    public string Name => "opponents";

    public string Help =>
        $"[AI...] [--count N] [--field N] [--seed S] [--threads N] {LabData.Option}  each deck AI's wins against Lucky with the same cards, "
        + $"and against {string.Join(" and ", Field)} with the word that they earn";

    public int Run(LabArguments arguments)
    {
        var (count, field) = (arguments.Number("count", 1000), arguments.Number("field", 100));
        var seed = arguments.Number("seed", 1);
        var options = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, arguments.Number("threads", Environment.ProcessorCount)) };
        using var data = LabData.Open(arguments);
        LabData.Quietly(() => Auton.Program.InitDatas("cards.cdb"));
        CharacterRegistry.LoadFromDisk(null);

        var unknown = arguments.Words.Except(DecksManager.Names).FirstOrDefault();
        if (unknown != null) throw new LabUsageException($"no AI plays \"{unknown}\"");
        var names = arguments.Words.Count > 0 ? arguments.Words : [.. DecksManager.Names.Except([Random, ScoringBot]).Order(StringComparer.Ordinal)];
        var isClean = true;
        Console.WriteLine($"{"",-18}of {count,-6}of {field * Field.Length,-6}word");
        foreach (var name in names)
        {
            var player = new Contestant(name, null);
            var own = Wins(player, new Contestant(Random, DecksManager.FileOf(name)), count);
            var abroad = Field.Sum(other => Wins(player, new Contestant(other, null), field));
            var word = field == 0 ? "" : WordFor(abroad / (double)(field * Field.Length));
            var shown = CharacterRegistry.All().FirstOrDefault(one => one.brain.executor == name)?.brain.difficulty;
            var difference = word == "" || shown == word ? "" : $", but shown as {shown}";
            Console.WriteLine($"{name,-18}{own,-9}{abroad,-9}{word}{difference}");
        }
        return isClean ? 0 : 1;

        int Wins(Contestant first, Contestant second, int duels)
        {
            using var table = new DuelTable([first, second]);
            LabData.Quietly(() => Parallel.For(seed, seed + duels, options, number => table.Play(number)));
            if (duels > 0 && !table.Tally.IsClean) Console.WriteLine(table.Tally.Summary(TimeSpan.Zero));
            isClean &= table.Tally.IsClean;
            return table.Tally.WinsOf(0);
        }
    }

    private static string WordFor(double share) => share < EasyShare ? "easy" : share > HardShare ? "hard" : "normal";
}
