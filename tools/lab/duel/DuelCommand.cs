using System.Diagnostics;
using Auton;
using Auton.Game.AI;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Lets AI play against AI in rooms of the duel server.</summary>
public sealed class DuelCommand : ILabCommand
{
    public string Name => "duel";

    public string Help =>
        $"[--a DECK] [--b DECK] [--count N] [--seed S] [--threads N] [--show] {LabData.Option}  plays AI against AI; --show tells the first duel";

    public int Run(LabArguments arguments)
    {
        string[] decks = [DeckOf(arguments, "a", "Test"), DeckOf(arguments, "b", "Lucky")];
        var seed = arguments.Number("seed", 1);
        var count = arguments.Number("count", 1);

        using var data = LabData.Open(arguments);
        LabData.Quietly(() => Auton.Program.InitDatas("cards.cdb"));
        using var engine = new ManagedEngine(new RulesCards(() => DataFolder.Current.GameData.Cards));
        var options = new RoomOptions();
        var tally = new DuelTally(decks);

        if (arguments.Has("show"))
        {
            Console.WriteLine(new DuelStory(engine, Play(seed).Replay).Tell());
            return 0;
        }

        var watch = Stopwatch.StartNew();
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = arguments.Number("threads", Environment.ProcessorCount) }, i => Play(seed + i));
        Console.WriteLine(tally.Summary(watch.Elapsed));
        return tally.IsClean ? 0 : 1;

        DuelReport Play(int number)
        {
            var setup = new RoomSetup(engine, new DeckJudge(DataFolder.Current.GameData, options)) { Seed = (uint)number };
            var seats = Array.ConvertAll([0, 1], seat => new AutonInfo { Name = decks[seat], Deck = decks[seat], Seed = 2 * number + seat });
            var report = new SeatDuel(options, setup, seats[0], seats[1], tally.Guard).Play();
            tally.Add(report);
            return report;
        }
    }

    private static string DeckOf(LabArguments arguments, string option, string otherwise)
    {
        var deck = arguments.Option(option) ?? otherwise;
        return DecksManager.Names.Contains(deck)
            ? deck
            : throw new LabUsageException($"no AI plays \"{deck}\"; there are {string.Join(", ", DecksManager.Names.Order())}");
    }
}
