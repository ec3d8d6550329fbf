namespace Corvane3;

/// <summary>
/// The words behind the program's name that lead straight into one task: -n name, -h host, -p port, -w password, -d deck,
/// -r replay, -s puzzle, -j to join. Their case does not matter.
/// </summary>
public sealed class LaunchArguments
{
    private static readonly string[] Telling = ["-j", "-d", "-r", "-s", "-h"];
    private static readonly string[] Options = ["-n", "-h", "-p", "-w", "-d", "-r", "-s"];
    private readonly Dictionary<string, string> values = [];

    private LaunchArguments()
    {
    }

    public string? Name => values.GetValueOrDefault("-n");
    public string? Host => values.GetValueOrDefault("-h");
    public string? Port => values.GetValueOrDefault("-p");
    public string? Password => values.GetValueOrDefault("-w");
    /// <summary>The deck as the library names it: the file's ending is taken off.</summary>
    public string? Deck => values.TryGetValue("-d", out var deck) ? Duel.ArcanSharp.Deck.NormalizeDeckFileName(deck) : null;

    public string? Replay => values.GetValueOrDefault("-r");
    public string? Puzzle => values.GetValueOrDefault("-s");

    public bool Joins { get; private set; }

    /// <summary>The deck to join with; only one that was named before the wish to join.</summary>
    public string? JoinDeck { get; private set; }

    /// <summary>The task to do; of several, the first in this order.</summary>
    public LaunchTask Task =>
        Joins ? LaunchTask.Join
        : Deck is not null ? LaunchTask.EditDeck
        : Replay is not null ? LaunchTask.PlayReplay
        : Puzzle is not null ? LaunchTask.StartPuzzle
        : LaunchTask.None;

    /// <summary>Whether the words hold a task or a host. Then the menus are not made ready beforehand.</summary>
    public static bool HaveTask(IReadOnlyList<string> words) => words.Any(word => Telling.Contains(word, StringComparer.OrdinalIgnoreCase));

    /// <summary>
    /// Every option takes the word behind it, whatever that is, and the options after it in the list are then looked for in
    /// that word: "-h -p 7911" makes "-p" the host and "7911" the port.
    /// </summary>
    public static LaunchArguments Read(IReadOnlyList<string> words)
    {
        var read = new LaunchArguments();
        for (var at = 0; at < words.Count; at++)
        {
            foreach (var option in Options)
                if (Is(words[at], option) && at + 1 < words.Count) read.values[option] = words[++at];
            if (!Is(words[at], "-j")) continue;
            (read.Joins, read.JoinDeck) = (true, read.Deck);
        }
        return read;
    }

    private static bool Is(string word, string option) => word.Equals(option, StringComparison.OrdinalIgnoreCase);
}
