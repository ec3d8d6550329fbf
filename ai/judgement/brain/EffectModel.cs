using System.Globalization;
using System.Text;
using System.Text.Json.Serialization;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>What one card effect does, in a form that <see cref="EffectSimulator"/> can apply to a board.</summary>
public sealed class EffectModel
{
    public string? kind = "other", scope = "enemy", what = "monsters", count = "1", trigger = "own";
    public EffectFilter? filter;

    /// <summary>The size of a draw, search, burn, gain, boost or level change; also the attack of a summoned monster if <see cref="atk"/> is missing.</summary>
    public float amount;

    /// <summary>A count of cards that multiplies the amount, such as "ownhand".</summary>
    public string? per;

    public EffectCost? cost;

    /// <summary>The text id of the effect that this model describes; -1 for any effect of the card.</summary>
    public int desc = -1;

    public int? atk, def, level;

    /// <summary>True if the effect punishes a monster that attacks this card.</summary>
    public bool onAttacked;

    public int materials;
    public string? from;
    public DelayedCost? delayed;
    public bool endTurnDestroy, selfHarm;
    public int enemyDraw, enemyMill, enemyDiscard, enemyGain;
    public EnemySummon? enemySummon;

    [JsonIgnore] public EffectKind Kind { get; private set; }
    [JsonIgnore] public EffectScope Scope { get; private set; }
    [JsonIgnore] public EffectWhat What { get; private set; }
    [JsonIgnore] public EffectTrigger Trigger { get; private set; }
    [JsonIgnore] public EffectFrom From { get; private set; }

    /// <summary>The number of affected cards, at least 1; 0 for "all".</summary>
    [JsonIgnore] public int Count { get; private set; }

    public bool CountAll => Count == 0;
    public int MaterialCount => materials >= 1 ? materials : Kind == EffectKind.Fusion ? 2 : 0;
    public bool IsSummon => Kind is EffectKind.Summon or EffectKind.Fusion;
    public bool IsRemoval => Kind is EffectKind.Destroy or EffectKind.Bounce or EffectKind.Banish;
    public bool IsSingleRemoval => IsRemoval && Count == 1;
    public bool HasDelayedCost => delayed?.lp > 0 || endTurnDestroy;
    public bool HitsMonsters => What is EffectWhat.Monsters or EffectWhat.Any;
    public bool HitsBackrow => What is EffectWhat.Backrow or EffectWhat.Any;

    /// <summary>True if the filter allows the card. Null, a monster that a simulation added, passes only an empty filter.</summary>
    public bool Accepts(ClientCard? card) => filter is not { IsEmpty: false } || filter.Matches(card);

    public EffectModel Normalize()
    {
        Kind = ParseKind(kind);
        Scope = ParseScope(scope);
        What = ParseWhat(what);
        Trigger = ParseTrigger(trigger);
        From = ParseFrom(from);
        Count = Words.Fold(count) is "all" or "*" ? 0 : int.TryParse(count, CultureInfo.InvariantCulture, out var number) ? Math.Max(1, number) : 1;
        enemyDraw = Floor(enemyDraw);
        enemyMill = Floor(enemyMill);
        enemyDiscard = Floor(enemyDiscard);
        enemyGain = Floor(enemyGain);
        materials = Floor(materials);
        if (cost != null) cost = new(Floor(cost.lp), Floor(cost.tribute), Floor(cost.discard));
        if (enemySummon != null) enemySummon = new(Floor(enemySummon.atk), Floor(enemySummon.def), Math.Max(1, enemySummon.count));
        return this;

        static int Floor(int value) => Math.Max(0, value);
    }

    public static EffectKind ParseKind(string? s) => Words.Fold(s) switch
    {
        "destroy" => EffectKind.Destroy,
        "bounce" or "return" => EffectKind.Bounce,
        "banish" or "remove" => EffectKind.Banish,
        "negate" => EffectKind.Negate,
        "draw" => EffectKind.Draw,
        "search" => EffectKind.Search,
        "burn" or "damage" => EffectKind.Burn,
        "gain" or "heal" => EffectKind.Gain,
        "boost" or "equip" => EffectKind.Boost,
        "protect" => EffectKind.Protect,
        "summon" or "spsummon" => EffectKind.Summon,
        "fusion" or "fusionsummon" => EffectKind.Fusion,
        "position" => EffectKind.Position,
        "levelchange" or "level" => EffectKind.LevelChange,
        "other" or "" => EffectKind.Other,
        _ => EffectKind.Unknown,
    };

    public static EffectScope ParseScope(string? s) => Words.Fold(s) switch
    {
        "self" or "own" => EffectScope.Self,
        "any" or "either" => EffectScope.Any,
        "both" or "all" or "symmetric" => EffectScope.Both,
        _ => EffectScope.Enemy,
    };

    public static EffectWhat ParseWhat(string? s) => Words.Fold(s) switch
    {
        "backrow" or "spells" or "traps" or "spelltrap" => EffectWhat.Backrow,
        "any" or "cards" or "field" => EffectWhat.Any,
        "hand" => EffectWhat.Hand,
        "deck" or "grave" or "graveyard" => EffectWhat.Deck,
        _ => EffectWhat.Monsters,
    };

    public static EffectTrigger ParseTrigger(string? s) => Array.Find(Enum.GetValues<EffectTrigger>(), value => Words.Of(value) == Words.Fold(s));

    public static EffectFrom ParseFrom(string? s) => Words.Fold(s) switch
    {
        "hand" => EffectFrom.Hand,
        "field" => EffectFrom.Field,
        "grave" or "graveyard" or "gy" or "deck" => EffectFrom.Grave,
        _ => EffectFrom.Any,
    };

    public override string ToString()
    {
        var text = new StringBuilder($"{Words.Of(Kind)} {Words.Of(Scope)} {Words.Of(What)} x{(CountAll ? "all" : Count)}");
        if (amount != 0) text.Append(CultureInfo.InvariantCulture, $" amount {amount}");
        if (per != null) text.Append(" per " + per);
        if (level != null) text.Append(CultureInfo.InvariantCulture, $" level {level}");
        if (MaterialCount > 0) text.Append($" materials {MaterialCount} from {Words.Of(From)}");
        if (delayed?.lp > 0) text.Append($" delayed lp {delayed.lp}");
        return text.Append(endTurnDestroy ? " endTurnDestroy" : "").Append(onAttacked ? " onAttacked" : "").ToString();
    }
}
