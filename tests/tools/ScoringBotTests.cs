/*
 * Lets the scoring bot play whole duels with fixed seeds and judges it by the journal it writes,
 * one JSON object to a line. Journal plays one duel and returns these lines; the tests pick them
 * by kind and fields. Each test has its own copy of the shipped data, so it can write a brain file
 * or journals there, while the settings of SmartExecutor and DuelStateBus are static and must be
 * made before the duel they are meant for.
 */
using System.Text.Json.Nodes;
using Corvane3.Tools.Lab;
using Kestrel.Bot;
using Kestrel.Characters;

namespace Corvane3.Tests.Tools;

/// <summary>The scoring bot in real duels, on a copy of the shipped data.</summary>
public sealed class ScoringBotTests : IDisposable
{
    private static readonly Contestant Owned = new("Smart", "Letters Come Home"), Lucky = new("Lucky", "Good Boots");

    private readonly TestFolder folder = new();

    public ScoringBotTests()
    {
        // The copy must be complete before cards and characters are loaded.
        var source = Path.Combine(Places.BuiltContent, "data");
        foreach (var file in Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories))
            SafeFile.WriteBytes(folder.PathOf(Path.GetRelativePath(source, file)), File.ReadAllBytes(file));
        Config.Initialize();
        folder.Data.GameData.LoadAsync().GetAwaiter().GetResult();
        Auton.Program.InitDatas("cards.cdb");
        CharacterRegistry.LoadFromDisk(null);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Journals_parse_end_once_and_repeat_with_their_seed()
    {
        var journals = Enumerable.Range(0, 200).Select(run => Journal($"{run}.jsonl", seed: run % 100)).ToList();
        // Runs 0 and 100 share seed 0, runs 1 and 101 seed 1, and so on, so each pair must match
        // line by line.
        Assert.All(journals[..100].Zip(journals[100..]), pair => Assert.Equal(string.Join('\n', pair.First), string.Join('\n', pair.Second)));
        var lines = journals[..100].ConvertAll(journal => journal.Select(line => JsonNode.Parse(line)!).ToList());
        Assert.All(lines, duel => Assert.Same(duel[^1], Assert.Single(duel, line => (string)line["kind"]! == "duelEnd")));
        // Each kind must occur somewhere in the hundred duels, not in every one.
        Assert.Superset(
            new HashSet<string> { "start", "turn", "lpDelta", "endturn", "activate", "chain", "resolved", "summon",
                "spsummon", "attack", "select", "destroyed" },
            lines.SelectMany(duel => duel).Select(line => (string)line["kind"]!).ToHashSet());
        Assert.DoesNotContain(journals[0], line => line.Contains("enemyHandKnown"));
    }

    [Fact]
    public void Insight_sees_the_hand_that_the_opponent_really_holds()
    {
        DuelStateBus.SetOverride("Smart", InsightLevel.Hand);
        var known = Journal("insight.jsonl", seed: 1).Select(line => JsonNode.Parse(line)!["enemyHandKnown"]).OfType<JsonArray>().ToList();
        var insight = DuelStateBus.InsightFor("Smart", InsightLevel.Hand);
        Assert.Contains(known, hand => hand.Count >= 3);
        Assert.Subset(insight.Decklist.Concat(Lucky.Codes()).ToHashSet(), known.SelectMany(hand => hand).Select(code => (int)code!).ToHashSet());
        // RemainingInDeck is asked by code, so duplicates are removed first or their copies would
        // be counted more than once.
        Assert.InRange(insight.Decklist.Distinct().Sum(insight.RemainingInDeck), 1, 35);
        Assert.Empty(insight.SetBackrow);
    }

    [Fact]
    public void A_probe_leaves_no_trace_and_the_oracle_can_overrule_the_table()
    {
        // The baseline is played before the static knobs are set.
        var unplanned = Journal("unplanned.jsonl", seed: 3);
        SmartExecutor.KnobOverrides = new Dictionary<string, float> { ["lookahead"] = 1, ["lookaheadMs"] = 0, ["lookaheadWeight"] = 5 };
        // NaN stands for no opinion: lookahead is on but must not change a line of the journal.
        SmartExecutor.Oracle = new Oracle(_ => float.NaN);
        Assert.Equal(unplanned, Journal("no-opinion.jsonl", seed: 3));

        SmartExecutor.Oracle = new Oracle(answer => answer == 7 ? 1 : 0); // ending the turn wins
        Assert.NotEqual(unplanned, Journal("passive.jsonl", seed: 3));
    }

    [Fact]
    public void A_combo_takes_its_steps_in_order()
    {
        folder.Write("Data/Characters/hester/brain.json", """
            { "combos": [{ "name": "Whistle up a captain", "when": { "phase": "main1", "handHas": [215000] },
              "steps": [{ "card": 215000, "action": "summon" }, { "card": 215160, "action": "spsummon" }] }] }
            """);
        // Duels are played one at a time until a journal reaches step 2; First throws if none of
        // the 150 does.
        var journal = Enumerable.Range(1, 150).Select(seed => Journal($"{seed}.jsonl", seed, Owned with { DeckFile = "Good Boots" }))
            .First(lines => lines.Any(line => line.Contains("step 2")));
        Assert.Contains("step 1", journal.First(line => line.Contains("\"via\":\"combo\"")));
    }

    [Fact]
    public void An_easy_bot_defends_itself_and_shows_no_wall()
    {
        const int WallMender = 30190809;
        var lines = Enumerable.Range(1, 60).SelectMany(seed => Journal($"{seed}.jsonl", seed, Owned with { DeckFile = "Good Boots" }, new("Armsheart", null)))
            .Select(line => JsonNode.Parse(line)!).ToLookup(line => (string)line["kind"]!);
        // Fails on an end of turn without a monster of its own, facing an attacker, when the
        // journal names a move that was rejected.
        Assert.DoesNotContain(lines["endturn"], turn => turn["rejected"] is not null && (int)turn["botMonsters"]! == 0 && (int)turn["enemyBestAtk"]! > 0);
        var walls = lines["summon"].Concat(lines["set"]).Where(line => (int)line["card"]! == WallMender).Select(line => (string)line["position"]!);
        // Equality with a single entry demands both that the Wall Mender was played and that it
        // was only ever set.
        Assert.Equal(["set"], walls.Distinct());
    }

    [Fact]
    public void An_easy_bot_declines_no_free_search()
    {
        const string Quartermaster = "\"card\":215040,";
        var lines = Enumerable.Range(1, 40).SelectMany(seed => Journal($"{seed}.jsonl", seed, Owned with { DeckFile = "Good Boots" }))
            .Where(line => line.Contains(Quartermaster)).Select(line => JsonNode.Parse(line)!)
            .Where(line => (int)line["turn"]! <= 20) // later the deck may have nothing left to find
            .ToLookup(line => (string)line["kind"]!);
        // Guards against an empty test: with no summons and no activations the counts below would
        // match too.
        Assert.True(lines["summon"].Count() > 10);
        Assert.Equal(lines["summon"].Count(), lines["activate"].Count());
    }

    [Fact]
    public void A_tribute_is_weighed_as_a_price()
    {
        const int InkRunsInTheRain = 210220;
        var tributes = Enumerable.Range(1, 40).SelectMany(seed => Journal($"{seed}.jsonl", seed)).Select(line => JsonNode.Parse(line)!)
            .Where(line => (string?)line["hintName"] == "release" && (int?)line["forCard"] == InkRunsInTheRain).ToList();
        // Assert.All passes on an empty list, so a tribute must have been found first.
        Assert.NotEmpty(tributes);
        Assert.All(tributes, line => Assert.NotNull(line["candidates"]));
    }

    private string[] Journal(string file, int seed, Contestant? bot = null, Contestant? opponent = null)
    {
        // The path is static and must be set before the duel; being relative, it ends up in the
        // test's data folder, where it is read back.
        SmartExecutor.JournalPath = file;
        using var table = new DuelTable([bot ?? Owned, opponent ?? Lucky]);
        table.Play(seed);
        Assert.True(table.Tally.IsClean, table.Tally.Summary(TimeSpan.Zero));
        return File.ReadAllLines(folder.PathOf(file));
    }

    /// <summary>
    /// Answers from the given function alone and ignores rollouts, horizon and time budget, so an
    /// estimate does not depend on the speed of the machine.
    /// </summary>
    private sealed class Oracle(Func<int, float> estimate) : ILookaheadOracle
    {
        public bool Available => true;
        public string? LastNote => null;

        public float Evaluate(int idleAnswer, int rollouts, int horizonTurns, int budgetMs) => estimate(idleAnswer);
    }
}
