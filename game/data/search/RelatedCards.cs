using System.Buffers;
using System.Globalization;
using System.Text.Json;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>Finds the cards that belong with a card: those that somebody has listed, else those that name it or that it names.</summary>
public sealed class RelatedCards(CardStore cards, StringTables strings, CardSorter orders)
{
    private readonly Lock gate = new();
    private Dictionary<int, RelatedCardsEntry>? lists;
    private IReadOnlyDictionary<int, Card>? answeredFor;
    private Dictionary<int, bool> answers = [];

    /// <summary>The file of the lists. It is read once, at the first question.</summary>
    public string Source { get; set; } = PackagedFiles.PathOf("RelatedCards.json");

    public List<Card> Search(int code)
    {
        code = OriginalOf(code);
        if (Listed(code) is { } listed) return [.. listed];
        var found = Connected(code).ToList();
        found.Sort(orders.Get(SortOrder.ByType));
        return found;
    }

    /// <summary>Whether <see cref="Search"/> would find any. Asked for every card on show, so answers are kept until other cards are loaded.</summary>
    public bool Any(int code)
    {
        code = OriginalOf(code);
        lock (gate)
        {
            if (answeredFor != cards.Cards) (answeredFor, answers) = (cards.Cards, []);
            if (!answers.TryGetValue(code, out var answer)) answers[code] = answer = (Listed(code) ?? Connected(code)).Any();
            return answer;
        }
    }

    /// <summary>Returns copies of the cards that somebody has listed; null if the card has no list.</summary>
    public IEnumerable<Card>? Listed(int code) =>
        Lists.TryGetValue(code, out var entry)
            ? entry.EnumerateIds().Distinct().Where(id => id != code).Select(cards.GetCard).OfType<Card>().Where(card => !card.HasType(CardType.Token))
            : null;

    private int OriginalOf(int code) => cards.GetRaw(code)?.GetOriginalID() ?? code;

    private IEnumerable<Card> Connected(int code)
    {
        if (cards.GetRaw(code) is not { } card) return [];
        var text = card.Desc ?? "";
        var sets = QuotedNames.SetsIn(text).Concat(card.GetSetName().Replace("【", "").Replace("】", "").Split('|'))
            .Where(name => name != "").Distinct().ToList();
        var names = QuotedNames.In(text).Prepend(card.Name ?? "").Where(name => name != "").Except(sets).ToList();
        var setCodes = sets.Select(SetCode).Where(set => set != 0).Distinct().ToList();

        var named = SearchValues.Create([.. names], StringComparison.OrdinalIgnoreCase);
        var quotes = QuotedNames.Quoting([.. names, .. sets]);
        return cards.Cards.Values.Where(other => other.Id != code && !other.HasType(CardType.Token)
            && (other.Name.AsSpan().ContainsAny(named) || quotes(other.Desc)
                || setCodes.Exists(set => CardsManager.IfSetCard(set, other.Setcode))));
    }

    private int SetCode(string name) => strings[TextTables.Ui].SetNames.LastOrDefault(set => set.Name == name).Code;

    private Dictionary<int, RelatedCardsEntry> Lists
    {
        get
        {
            lock (gate) return lists ??= Read();
        }
    }

    private Dictionary<int, RelatedCardsEntry> Read()
    {
        if (!File.Exists(Source)) return [];
        try
        {
            var read = new Dictionary<int, RelatedCardsEntry>();
            foreach (var (name, entry) in Json.Read<Dictionary<string, RelatedCardsEntry?>>(File.ReadAllText(Source)))
            {
                if (entry != null && int.TryParse(name, CultureInfo.InvariantCulture, out var code)) read[code] = entry;
            }
            return read;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"Failed to parse RelatedCards.json: {failure.Message}");
            return [];
        }
    }
}
