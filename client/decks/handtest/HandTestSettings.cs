using System.Globalization;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3;

/// <summary>The options of a hand test, kept in the configuration.</summary>
public sealed record HandTestSettings
{
    public const int DefaultMasterRule = RuleNumbers.NewestGeneration;

    private const int MaxStartingHand = 60, RuleTextBase = 1259;

    public bool NoShuffleDeck { get; init; }

    public int StartingHand { get; init => field = Math.Clamp(value, 1, MaxStartingHand); } = 5;

    public int LifePoints { get; init => field = Math.Max(1, value); } = 8000;

    public bool SaveReplayWhenLeaving { get; init; }

    /// <summary>The rules of hand tests, always the newest.</summary>
    public int MasterRule => DefaultMasterRule;

    public RoomOptions Room => new()
    {
        EnablePriority = MasterRule.ToString(CultureInfo.InvariantCulture),
        NoShuffleDeck = NoShuffleDeck,
        StartLp = LifePoints,
        StartHand = StartingHand,
    };

    public static HandTestSettings Load() => new()
    {
        NoShuffleDeck = Config.Get(ClientOptions.HandTestNoShuffleDeck),
        StartingHand = Config.Get(ClientOptions.HandTestStartingHand),
        LifePoints = Config.Get(ClientOptions.HandTestLifePoints),
        SaveReplayWhenLeaving = Config.Get(ClientOptions.HandTestSaveReplay),
    };

    public static string GetRuleDisplayName(int rule) => StringHelper.GetUnsafe(RuleTextBase + Math.Clamp(rule, 1, DefaultMasterRule));

    public void Save()
    {
        Config.Set(ClientOptions.HandTestNoShuffleDeck, NoShuffleDeck);
        Config.Set(ClientOptions.HandTestStartingHand, StartingHand);
        Config.Set(ClientOptions.HandTestLifePoints, LifePoints);
        Config.Set(ClientOptions.HandTestMasterRule, MasterRule);
        Config.Set(ClientOptions.HandTestSaveReplay, SaveReplayWhenLeaving);
        Config.Save();
    }
}
