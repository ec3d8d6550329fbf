namespace Corvane3.Tools.Content;

/// <summary>Completes banlists: "* 3" in a list stands for all cards whose copies it does not limit by name.</summary>
internal static class BanlistText
{
    private const string Others = "* ";

    public static string Build(string text, IReadOnlyCollection<CardEntry> cards)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        return string.Join('\n', lines.SelectMany((line, number) => line.StartsWith(Others, StringComparison.Ordinal)
            ? OthersThan(NamedAround(lines, number), cards, line[Others.Length..].Trim())
            : [line]));
    }

    /// <summary>The codes that the list around this line limits. "code $key cost" only sets a price.</summary>
    private static HashSet<string> NamedAround(string[] lines, int number)
    {
        var first = Array.FindLastIndex(lines, number, IsHeading) + 1;
        return [.. lines.Skip(first).TakeWhile(line => !IsHeading(line)).Select(line => line.Split(' ')).Where(parts => parts is [_, [not '$', ..], ..])
            .Select(parts => parts[0])];
    }

    private static bool IsHeading(string line) => line.StartsWith('!');

    /// <summary>Returns a line for every card that is not named. Other prints of a card count as that card.</summary>
    private static IEnumerable<string> OthersThan(HashSet<string> named, IReadOnlyCollection<CardEntry> cards, string copies) =>
        cards.Where(card => card.Card.Alias == 0 && !named.Contains($"{card.Card.Id}")).Select(card => $"{card.Card.Id} {copies} {card.Name.English}");
}
