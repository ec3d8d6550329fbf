using System.Buffers;

namespace Corvane3.Data;

/// <summary>Finds the names that the text of a card quotes.</summary>
internal static class QuotedNames
{
    /// <summary>What stands before the quoted name of a set on Chinese cards: "with".</summary>
    private static readonly string[] SetNameHeads = ["带有"];

    /// <summary>What stands behind it: a comma, "card", "monster", "spell", "trap", or one of their kinds, such as "fusion" and "continuous".</summary>
    private static readonly string[] SetNameTails =
    [
        "、", "卡", "怪兽", "魔法", "陷阱", "通常", "效果怪兽", "融合", "仪式", "灵魂", "同盟", "二重", "调整", "同调", "衍生物",
        "速攻", "永续", "装备", "场地", "反击", "反转", "卡通", "超量", "灵摆", "连接",
    ];

    /// <summary>All names, whether of cards or of sets.</summary>
    public static IEnumerable<string> In(string text) => Between(text, "「", "」").Concat(Between(text, "\"", "\""));

    public static IEnumerable<string> SetsIn(string text) =>
        SetNameHeads.SelectMany(head => Between(text, head + "「", "」")).Concat(SetNameTails.SelectMany(tail => Between(text, "「", "」" + tail))).Distinct();

    /// <summary>Tells texts that quote any of the names. They are looked for together: a text may quote hundreds, and is compared with every card.</summary>
    public static Predicate<string?> Quoting(IReadOnlyCollection<string> names)
    {
        var (chinese, others) = (Quoted("「", "」"), Quoted("\"", "\"")); // one search for both would be slower
        return text => text.AsSpan().ContainsAny(others) || text.AsSpan().ContainsAny(chinese);

        SearchValues<string> Quoted(string start, string end) =>
            SearchValues.Create([.. names.Select(name => start + name + end)], StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>The texts between two marks, from the last to the first, each once.</summary>
    internal static List<string> Between(string text, string start, string end)
    {
        var found = new List<string>();
        while (LastBetween(text, start, end) is { Length: > 0 } part)
        {
            found.Add(part);
            text = text.Replace(start + part + end, "");
        }
        return found;
    }

    private static string? LastBetween(string text, string start, string end)
    {
        for (var at = text.LastIndexOf(end, StringComparison.Ordinal); at > 0; at = text.LastIndexOf(end, at - 1, StringComparison.Ordinal))
        {
            var from = text[..at].LastIndexOf(start, StringComparison.Ordinal);
            if (from >= 0) return text[(from + start.Length)..at];
        }
        return null;
    }
}
