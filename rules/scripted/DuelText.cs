namespace Corvane3.Rules;

/// <summary>
/// A duel as tests/cards/duels writes it: a name, a position, what players say (lines that begin with "&gt;"), and what the table has to look like then.
/// </summary>
internal sealed class DuelText
{
    private const int Fillers = 5;
    private const string Filler = "Moorwatch Volunteer", Rules = "rules ";

    private readonly List<string> position;
    private readonly int generation = RuleNumbers.NewestGeneration;

    /// <param name="place">The file with the number of the line.</param>
    public DuelText(string place, IReadOnlyList<string> lines)
    {
        (Place, Name) = (place, lines[0][2..].Trim());
        var rest = lines.Skip(1).Where(line => line.Length > 0 && !line.StartsWith('#')).ToList();
        if (rest[0].StartsWith(Rules, StringComparison.Ordinal))
        {
            generation = int.Parse(rest[0][Rules.Length..]);
            rest.RemoveAt(0);
        }
        position = [.. rest.TakeWhile(line => !line.StartsWith('>') && !IsAboutOffer(line))];
        Steps = rest[position.Count..];
    }

    public string Name { get; }

    public string Place { get; }

    /// <summary>What follows the position.</summary>
    public IReadOnlyList<string> Steps { get; }

    public override string ToString() => $"{Name} ({Place})";

    /// <summary>"cannot activate X" and the like.</summary>
    public static bool IsAboutOffer(string line) =>
        line.StartsWith("cannot ", StringComparison.Ordinal) || line.StartsWith("can ", StringComparison.Ordinal);

    public static IEnumerable<DuelText> ReadAll(string file)
    {
        var block = new List<string>();
        var number = 0;
        foreach (var line in File.ReadLines(file).Append("=="))
        {
            number++;
            if (line.StartsWith("==", StringComparison.Ordinal))
            {
                if (block.Count > 0) yield return new DuelText($"{Path.GetFileName(file)}:{number - block.Count}", block);
                block = [];
            }
            else if (block.Count == 0) continue; // what stands above the first duel is for people
            block.Add(line.Trim());
        }
    }

    /// <summary>Lays out the position and begins the first player's turn, in which he may attack.</summary>
    public TableText Begin(ManagedDuel duel, Func<int, string> nameOf, Func<string, int> codeOf)
    {
        var table = new TableText(duel, nameOf, codeOf);
        duel.AttacksInFirstTurn = true;
        for (var player = 0; player < 2; player++) duel.SetPlayer(player, 8000, 0, 1);
        foreach (var line in position) table.Lay(line);
        foreach (var side in new[] { "my", "their" }) table.Lay($"{side} deck: {Fillers} x {Filler}");
        duel.Start(DuelOptions.WithRule(DuelOptions.NoDeckShuffle, generation));
        return table;
    }
}
