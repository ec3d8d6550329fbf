using System.Text;
using Auton.Game;
using Auton.Game.AI;

namespace Corvane3.Tools.Lab;

/// <summary>Sums up over many duels what one contestant's action table did. Not thread-safe.</summary>
internal sealed class RowStatistics(Contestant player)
{
    private readonly List<Row> rows = [];
    private readonly Dictionary<MissedAnswer, int> misses = [];
    private readonly Dictionary<(string Objection, int Card), int> objections = [];
    private readonly HashSet<int> deck = player.Codes();

    public void Add(GameAI ai)
    {
        foreach (var (index, entry) in ai.Executor.Executors.Index())
        {
            if (index == rows.Count) rows.Add(new Row(entry.Type, entry.CardId, ConditionOf(entry)));
            rows[index].Offered += entry.Offered;
            rows[index].Agreed += entry.Agreed;
            rows[index].Overruled += entry.Overruled;
        }
        foreach (var (objection, card, _) in ai.Objections) objections[(objection, card)] = objections.GetValueOrDefault((objection, card)) + 1;
        foreach (var miss in ai.Misses) misses[miss] = misses.GetValueOrDefault(miss) + 1;
    }

    public override string ToString()
    {
        var text = new StringBuilder().AppendLine(
            $"== {player}: {rows.Count} rows, {rows.Count(row => row.Agreed == 0 && IsInDeck(row))} dead (!), "
            + $"{rows.Count(row => !IsInDeck(row))} without a card (-), {misses.Values.Sum()} missed answers");
        text.AppendLine("  row  agreed/offered");
        foreach (var (index, row) in rows.Index().Where(entry => IsInDeck(entry.Item)))
        {
            var counts = row.Offered == 0 ? "never offered" : $"{row.Agreed}/{row.Offered}";
            var overruled = row.Overruled == 0 ? "" : $", overruled {row.Overruled} times";
            text.AppendLine($"{(row.Agreed == 0 ? '!' : ' ')} {index + 1,3} {counts,15}  {row.Type} {NameOf(row.Card)}{row.Condition}{overruled}");
        }
        var absent = rows.Where(row => !IsInDeck(row)).Select(row => row.Card).Distinct().ToList();
        if (absent.Count > 0) text.AppendLine($"- not in the deck: {string.Join(' ', absent)}");
        foreach (var card in misses.GroupBy(miss => miss.Key.Card).OrderByDescending(card => card.Sum(miss => miss.Value)).ThenBy(card => card.Key))
        {
            var kinds = card.OrderBy(miss => (miss.Key.Kind, miss.Key.Hint)).Select(miss => $"{miss.Value} x {Describe(miss.Key)}");
            text.AppendLine($"? {NameOf(card.Key)}: {string.Join(", ", kinds)}");
        }
        text.AppendLine("  turns  objections");
        foreach (var objection in objections.GroupBy(entry => entry.Key.Objection).OrderByDescending(own => own.Sum(entry => entry.Value)))
        {
            var cards = objection.OrderByDescending(entry => entry.Value).Select(entry => $"{entry.Value} x {NameOf(entry.Key.Card)}");
            text.AppendLine($"{objection.Sum(entry => entry.Value),7}  {objection.Key}: {string.Join(", ", cards)}");
        }
        return text.ToString();
    }

    private bool IsInDeck(Row row) => row.Card == CardExecutor.AnyCard || row.Offered > 0 || deck.Contains(row.Card);

    /// <summary>Lambdas have no name worth reading.</summary>
    private static string ConditionOf(CardExecutor entry) => entry.Func?.Method.Name is { } name && !name.StartsWith('<') ? $" [{name}]" : "";

    private static string NameOf(int code) => code switch
    {
        CardExecutor.AnyCard => "any card",
        0 => "unknown card",
        _ => NamedCardsManager.GetCard(code) is { } card ? $"{card.Name} {code}" : $"{code}",
    };

    private static string Describe(MissedAnswer miss) => miss.Kind switch
    {
        MissKind.Cards => $"pre-load not on offer (hint {miss.Hint})",
        MissKind.Option => "option not on offer",
        MissKind.Hook => $"hook's answer mended (hint {miss.Hint})",
        _ => "pre-load never asked for",
    };

    private sealed record Row(ExecutorType Type, int Card, string Condition)
    {
        public long Offered { get; set; }

        public long Agreed { get; set; }

        public long Overruled { get; set; }
    }
}
