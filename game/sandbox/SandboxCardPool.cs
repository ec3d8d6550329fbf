using System.Globalization;
using Corvane3;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Search;

namespace Kestrel.Sandbox;

/// <summary>The card search of the sandbox's pages.</summary>
public static class SandboxCardPool
{
    public const int DefaultMaxHits = 120;

    private static readonly (CardType Type, string Word)[]
        MonsterKinds =
        [
            (CardType.Xyz, "XYZ"), (CardType.Synchro, "SYNCHRO"), (CardType.Fusion, "FUSION"), (CardType.Link, "LINK"), (CardType.Ritual, "RITUAL"),
        ],
        SpellKinds =
        [
            (CardType.QuickPlay, "QUICK-PLAY"), (CardType.Continuous, "CONTINUOUS"), (CardType.Equip, "EQUIP"), (CardType.Field, "FIELD"),
            (CardType.Ritual, "RITUAL"),
        ],
        TrapKinds = [(CardType.Counter, "COUNTER"), (CardType.Continuous, "CONTINUOUS")];

    private static IEnumerable<Card> Pool => CardsManager._cards.Values.Where(card => !card.HasType(CardType.Token));

    /// <summary>Falls back to a fuzzy match of names when nothing is found. An empty term gives "[]".</summary>
    public static string SearchJson(string? term, int maxHits = DefaultMaxHits, bool searchDescription = false, bool searchId = false)
    {
        term = term?.Trim() ?? "";
        if (term.Length == 0) return "[]";
        var (data, query) = (SandboxState.Data, (CardsManager._cards, Language.GetConfig(), term, maxHits, searchDescription, searchId));
        if (data.LastQuery == query) return data.LastJson;
        var exact = Scan(term, searchDescription, searchId);
        var hits = exact.Count > 0 ? exact : FuzzyScan(FuzzyText.Prepare(term));
        var cards = CardsManager.Sorted(hits, SortOrder.ByType).Take(maxHits).Select(card => new
        {
            code = card.Id,
            name = card.Name,
            typeLine = TypeLine(card),
            isXyz = card.HasType(CardType.Xyz),
            isExtra = card.IsExtraCard(),
            isMonster = card.HasType(CardType.Monster),
        });
        (data.LastQuery, data.LastJson) = (query, Json.Compact(new { total = hits.Count, cards, fuzzy = exact.Count == 0 && hits.Count > 0 }));
        return data.LastJson;
    }

    public static string TypeLine(Card card)
    {
        var line = card.HasType(CardType.Monster) ? MonsterLine(card)
            : card.HasType(CardType.Spell) ? Kind(card, SpellKinds) + Loc.Text("SPELL")
            : card.HasType(CardType.Trap) ? Kind(card, TrapKinds) + Loc.Text("TRAP")
            : Loc.Text("CARD");
        return $"{line}  #{card.Id}";
    }

    private static List<Card> Scan(string term, bool searchDescription, bool searchId)
    {
        var text = new SearchTerm(term);
        return [.. Pool.Where(card => text.Matches(card.Name) || searchDescription && text.Matches(card.Desc) || searchId && MatchesId(card.Id, term))];
    }

    /// <summary>Goes by the number as cards print it.</summary>
    private static bool MatchesId(int code, string term) => code.ToString("D8", CultureInfo.InvariantCulture).Contains(term, StringComparison.Ordinal);

    private static List<Card> FuzzyScan(List<string>? words) => [.. Pool.Where(card => FuzzyText.Matches(card.SearchName, words))];

    private static string MonsterLine(Card card)
    {
        var kind = Kind(card, MonsterKinds) + Kind(card, [(CardType.Pendulum, "PENDULUM")]) + Loc.Text("MONSTER");
        return card.HasType(CardType.Link)
            ? $"{kind} LINK-{card.GetLinkCount()}  {card.GetAttackString()}"
            : $"{kind} {(card.HasType(CardType.Xyz) ? "RK" : "LV")}{card.Level}  {card.GetAttackString()}/{card.GetDefenseString()}";
    }

    private static string Kind(Card card, (CardType Type, string Word)[] kinds) =>
        kinds.Where(kind => card.HasType(kind.Type)).Select(kind => Loc.Text(kind.Word) + Language.GetBlankIfNeed()).FirstOrDefault("");
}
