/*
 * Answers which forms belong to one companion, from a fixed list of rules. Lookups by any form go
 * through an index built from that list, while base lookups scan the list itself. An id without a
 * rule counts as its own base and sub form, so ordinary companions pass through unchanged.
 */
using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;
using static Corvane3.PremiumMateBehavior;

namespace Corvane3;

/// <summary>The companions that have several forms. Players choose the base form only.</summary>
public static class PremiumMateRules
{
    public static readonly IReadOnlyList<PremiumMateRule> All =
    [
        new(1000020, 1000021, BattlePhaseRoundTrip),
        new(1003001, 1003101, ExtraDeckPermanent),
        new(1003002, 1003102, LpThresholdPermanent, lpThreshold: 3000),
        new(1003003, 1003203, BattlePhaseAndDirectAttack, extraIds: 1003103),
        new(1003004, 1003104, ExtraDeckOrEquipPermanent),
        new(1003005, 1003105, TurnParity),
    ];

    /// <summary>
    /// Must stay below All, from which it is filled. The fourth rule, for example, is filed under
    /// 1003003, 1003203 and 1003103.
    /// </summary>
    private static readonly FrozenDictionary<int, PremiumMateRule> ByAnyId =
        All.SelectMany(rule => rule.VariantIds.Prepend(rule.BaseId).Select(id => KeyValuePair.Create(id, rule))).ToFrozenDictionary();

    public static bool TryGetRule(int mateId, [NotNullWhen(true)] out PremiumMateRule? rule) => ByAnyId.TryGetValue(mateId, out rule);

    /// <summary>
    /// Variants fail here: 1003103 has a rule, but is not its base.
    /// </summary>
    public static bool TryGetRuleByBaseId(int mateId, [NotNullWhen(true)] out PremiumMateRule? rule) =>
        (rule = All.FirstOrDefault(known => known.BaseId == mateId)) is not null;

    [Contract] public static bool IsPremiumMateId(int mateId) => ByAnyId.ContainsKey(mateId);

    [Contract] public static bool IsPremiumBaseId(int mateId) => TryGetRuleByBaseId(mateId, out _);

    public static bool IsPremiumVariantId(int mateId) => GetBaseMateId(mateId) != mateId;

    public static int GetBaseMateId(int mateId) => ByAnyId.GetValueOrDefault(mateId)?.BaseId ?? mateId;

    /// <summary>
    /// An extra form also gives the sub form: 1003103 yields 1003203.
    /// </summary>
    [Contract] public static int GetSubMateId(int mateId) => ByAnyId.GetValueOrDefault(mateId)?.SubId ?? mateId;

    public static List<Items.Item> FilterAppearanceMateItems(IEnumerable<Items.Item> items) => [.. items.Where(item => !IsPremiumVariantId(item.id))];
}
