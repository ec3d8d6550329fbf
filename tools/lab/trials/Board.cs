namespace Corvane3.Tools.Lab;

/// <summary>A position on which cards are tried: what lies in each place, and perhaps a rule that holds there besides.</summary>
internal sealed record Board(string Name, IReadOnlyDictionary<string, string> Places)
{
    public string? Lock => Places.GetValueOrDefault("lock");

    /// <summary>Effects may come to nothing here because of the cards that they are used on.</summary>
    public bool Protects => Lock is "unaffected" or "no targets";

    public static List<Board> ReadAll()
    {
        var boards = new List<Board>();
        foreach (var block in string.Join('\n', Trials.ResourceLines("boards.txt")).Split("\n== ").Skip(1))
        {
            var lines = block.Split('\n');
            var places = lines.Skip(1).Select(line => line.Split(':', 2, StringSplitOptions.TrimEntries)).ToDictionary(line => line[0], line => line[1]);
            if (places.Remove("like", out var other))
                foreach (var (place, text) in boards.Find(board => board.Name == other)!.Places) places.TryAdd(place, text);
            boards.Add(new Board(lines[0], places));
        }
        return boards;
    }
}
