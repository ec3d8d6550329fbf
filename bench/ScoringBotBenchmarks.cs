/*
 * Plays whole duels between two bots that use the same deck file, once for each deck name. The
 * setup loads the built cards and the bot's data once, and all duels share the engine. The data
 * folder is entered only for the length of a method, so the setup and each duel enter it anew.
 */
using Auton;
using Auton.Game.AI;
using BenchmarkDotNet.Attributes;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Server;
using Kestrel.Characters;

namespace Corvane3.Bench;

/// <summary>The scoring bot on both seats, with the brain of the deck's owner. Wanted: a hundred duels a second on the whole machine.</summary>
[MemoryDiagnoser]
public class ScoringBotBenchmarks
{
    private const int Seeds = 50;

    private readonly RoomOptions options = new();
    private DataFolder data = null!;
    private ManagedEngine engine = null!;
    private int seed;

    [Params("Good Boots", "Nine Fathoms", "Mending the Sky")]
    public string Deck { get; set; } = "";

    [GlobalSetup]
    public void Begin()
    {
        data = BuiltContent.Load();
        engine = CardRules.Of(() => data);
        using var visit = data.Enter();
        Auton.Program.InitDatas("cards.cdb");
        CharacterRegistry.LoadFromDisk(null);
    }

    [GlobalCleanup]
    public void End() => engine.Dispose();

    [Benchmark]
    public DuelReport WholeDuel()
    {
        using var visit = data.Enter();
        // Repeats the same 50 seeds in a circle. The seats get 2n and 2n + 1, so seed 49 gives
        // them 98 and 99, and no two seats share a number.
        seed = (seed + 1) % Seeds;
        var setup = new RoomSetup(engine, new DeckValidator(data.GameData, options)) { Seed = (uint)seed };
        return new SeatDuel(options, setup, new AnswerGuard(), Seat("A", 2 * seed), Seat("B", 2 * seed + 1)).Play();
    }

    private AutonInfo Seat(string name, int chance) => new() { Name = name, Deck = "Smart", DeckFile = Deck, Seed = chance };
}
