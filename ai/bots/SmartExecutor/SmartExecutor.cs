using System.Globalization;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Loop;
using Corvane3;
using Kestrel.Characters;

namespace Kestrel.Bot;

/// <summary>Plays any deck by scoring the moves that a prompt offers. The deck's character may have its own settings and a rules file.</summary>
[Deck("Smart")]
public partial class SmartExecutor : DefaultExecutor, IIdlePlanner
{
    private const float EasyNoise = 250;

    private readonly BotHost host = BotHost.Current;
    private readonly CardTexts texts = CardTexts.Current;
    private readonly IReadOnlyDictionary<string, float>?[] knobSources;
    private readonly Random rng;
    private readonly BoardEvaluator evaluator;
    private readonly int unknownDefense;
    private readonly bool verboseKnob;
    private readonly BotJournal? journal;

    public SmartExecutor(GameAI ai, Duel duel) : this(ai, duel, ai.Game.DeckFile)
    {
    }

    /// <param name="deckPath">The deck whose character plays; null for nobody.</param>
    /// <param name="extraSummonBias">The value for whoever has none of his own.</param>
    private protected SmartExecutor(GameAI ai, Duel duel, string? deckPath, float extraSummonBias = 0) : base(ai, duel)
    {
        DeckPath = deckPath;
        var character = CharacterRegistry.ForDeck(DeckPath);
        CharacterId = character?.id;
        Config = character?.BrainFor(DeckPath) ?? character?.brain ?? new BrainConfig();
        Rules = BrainRules.Load(character?.directory, out var rulesError, Config.rules);
        Difficulty = ParseDifficulty(Config.difficulty);
        knobSources = [KnobOverrides, Config.knobs, CharacterRegistry.GroupKnobs(DeckPath)];

        Aggression = Math.Clamp(Knob("aggression", 0.5f), 0, 1);
        TradeTolerance = Math.Clamp(Knob("tradeTolerance", 0.3f), 0, 1);
        RemovalPatience = Math.Max(0, Knob("removalPatience", 0.5f));
        BoostMinAtk = Math.Max(0, (int)Knob("boostMinAtk", 1000));
        EmptyFieldUrgency = Knob("emptyFieldUrgency", 350);
        SummonBias = Knob("summonBias", 80);
        HandCardValue = Knob("handCardValue", 130);
        ExtraSummonBias = Knob("extraSummonBias", extraSummonBias);
        WeakBodyThreshold = Math.Max(0, Knob("weakBodyThreshold", 700));
        Lookahead = Math.Max(0, (int)Knob("lookahead", 0));
        LookaheadCandidates = Math.Max(2, (int)Knob("lookaheadCandidates", 4));
        LookaheadTurns = Math.Max(0, (int)Knob("lookaheadTurns", 6));
        LookaheadWeight = Knob("lookaheadWeight", 1);
        LookaheadMs = Math.Max(0, (int)Knob("lookaheadMs", 1500));
        LookaheadRankPoints = Knob("lookaheadRankPoints", 300);
        verboseKnob = Knob("verbose", 0) >= 1;
        unknownDefense = (int)Knob("unknownDefense", 0) is > 0 and var power ? power : (int)((1 - Aggression) * 1200 + 900);

        var seat = ai.Game.Username;
        Insight = DuelStateBus.InsightFor(seat, DuelStateBus.OverrideFor(seat) ?? (InsightLevel)Math.Clamp((int)Knob("insight", 0), 0, 2));
        lookaheadOracle = Lookahead >= 1 ? Oracle : null;
        Seed = SeedOverride ?? (Config.knobs?.TryGetValue("seed", out var seed) == true ? (int)seed : Auton.Program.Rand.Next());
        rng = new Random(Seed);
        evaluator = new BoardEvaluator(Aggression, HandCardValue, CounterAttackWeight: (int)Difficulty * 0.5f);
        combos = Rules.combos.Select((combo, index) => new ComboRun(combo, combo.name ?? $"#{index + 1}")).ToList();
        if (JournalPath is { } file) journal = new BotJournal(this, host, file);

        Log.Info(StartLine(rulesError));
        RegisterTable();
    }

    public enum DifficultyLevel { Easy, Normal, Hard }

    // A host writes these before it starts a bot.
    public static int? SeedOverride { get => BotHost.Current.SeedOverride; set => BotHost.Current.SeedOverride = value; }
    public static ILookaheadOracle? Oracle { get => BotHost.Current.Oracle; set => BotHost.Current.Oracle = value; }
    public static IReadOnlyDictionary<string, float>? KnobOverrides { get => BotHost.Current.KnobOverrides; set => BotHost.Current.KnobOverrides = value; }
    [Contract] public static bool Verbose { get => BotHost.Current.Verbose; set => BotHost.Current.Verbose = value; }
    public static bool Muted { get => BotHost.Current.Muted; set => BotHost.Current.Muted = value; }
    public static string? JournalPath { get => BotHost.Current.JournalPath; set => BotHost.Current.JournalPath = value; }
    public static int JournalDuel { get => BotHost.Current.JournalDuel; set => BotHost.Current.JournalDuel = value; }

    public string? DeckPath { get; }
    public string? CharacterId { get; }
    public BrainConfig Config { get; }
    public BrainRules Rules { get; }
    public DifficultyLevel Difficulty { get; }
    public int Seed { get; }

    /// <summary>What the bot may know of the opponent's cards. It is only logged; no decision uses it.</summary>
    public Insight Insight { get; }

    public float Aggression { get; }
    public float TradeTolerance { get; }
    public float RemovalPatience { get; }
    public int BoostMinAtk { get; }
    public float EmptyFieldUrgency { get; }
    public float SummonBias { get; }
    public float HandCardValue { get; }
    public float ExtraSummonBias { get; }
    public float WeakBodyThreshold { get; }
    public int Lookahead { get; }
    public int LookaheadCandidates { get; }
    public int LookaheadTurns { get; }
    public float LookaheadWeight { get; }
    public int LookaheadMs { get; }
    public float LookaheadRankPoints { get; }

    /// <summary>The decision log; null if there is none, and while the planner tries out the action table.</summary>
    private BotJournal? Journal => plannerProbe ? null : journal;

    private bool Chatty => !host.Muted && (host.Verbose || verboseKnob);

    public static DifficultyLevel ParseDifficulty(string? s) =>
        Words.Fold(s) switch { "easy" => DifficultyLevel.Easy, "hard" => DifficultyLevel.Hard, _ => DifficultyLevel.Normal };

    /// <summary>A setting of the bot by name. The host's value takes precedence over the character's, and that over the group's.</summary>
    public float Knob(string name, float fallback) => Array.Find(knobSources, source => source?.ContainsKey(name) == true)?[name] ?? fallback;

    private string StartLine(string? rulesError) =>
        $"[KSTR bot] SmartExecutor for deck '{DeckPath ?? "?"}'" + (CharacterId == null ? " (no owning character)" : $" as character '{CharacterId}'")
        + string.Create(CultureInfo.InvariantCulture, $" difficulty={Difficulty} aggression={Aggression} tradeTolerance={TradeTolerance} seed={Seed}")
        + $" insight={Insight.LevelName(Insight.Level)} rules="
        + (Rules.IsEmpty ? "none" : $"{Rules.source} ({Rules.combos.Count} combos, {Rules.effects.Count} effect models)")
        + (rulesError == null ? "" : " RULES ERROR: " + rulesError)
        + (Rules.warnings.Count == 0 ? "" : " RULES WARN: " + string.Join("; ", Rules.warnings));

    private void Explain(string message)
    {
        if (Chatty) Log.Info($"[KSTR bot] {CharacterId ?? "smart"} T{Duel.Turn} {Duel.Phase}: {message}");
    }

    private static string Whole(float score) => Words.Whole(score);

    private protected override Outlook Look() => new(Duel, AI.Memory)
    {
        Rules = Rules, Evaluator = evaluator, UnknownDefense = unknownDefense, Aggression = Aggression, TradeTolerance = TradeTolerance,
        RemovalPatience = RemovalPatience, BoostMinAtk = BoostMinAtk, EmptyFieldUrgency = EmptyFieldUrgency, SummonBias = SummonBias,
        ExtraSummonBias = ExtraSummonBias, IsNegated = DefaultCheckWhetherCardIsNegated, IsKindNegated = WillBeNegated, MayFight = OnPreBattleBetween,
        IsOutOfReach = IsOutOfReach, Reservation = Reservation,
    };
}
