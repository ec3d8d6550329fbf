namespace Corvane3.Client;

/// <summary>All words that can stand behind the program's name. Case does not matter to those with one dash.</summary>
internal static class CommandLine
{
    private const int Refused = 2;
    private const string Number = "NUMBER";

    private static readonly (string Name, string? Value, string Purpose)[] Options =
    [
        ("--help", null, "shows this list"),
        ("--version", null, "shows the version"),
        ("--data", "FOLDER", "keeps the player's files there; so does the variable GLYPHMOOR_DATA"),
        ("--picture", "FILE", "keeps the newest picture of the game in a file"),
        ("--frames", Number, "ends the game after so many frames"),
        ("-d", "DECK", "opens a deck in the editor"),
        ("-s", "PUZZLE", "starts a puzzle"),
        ("-r", "REPLAY", "plays a replay"),
        ("-j", null, "joins a room, with these:"),
        ("-n", "NAME", "the player's name"),
        ("-h", "HOST", "the room's host"),
        ("-p", "PORT", "its port"),
        ("-w", "PASSWORD", "its password"),
    ];

    private static string Help =>
        "Usage: Glyphmoor [OPTION]..." + string.Concat(Options.Select(option => $"\n  {$"{option.Name} {option.Value}",-17} {option.Purpose}"));

    /// <summary>"--data=FOLDER" means the same as "--data FOLDER".</summary>
    public static string[] Split(string[] words) =>
        [.. words.SelectMany(word => word.IndexOf('=') is > 0 and var end && TakesValue(word[..end]) ? word.Split('=', 2) : [word])];

    /// <summary>Prints what the words ask for or what is wrong with them, and gives the exit code. Null when the game is to start.</summary>
    /// <remarks>The word behind an option that takes one can be anything.</remarks>
    public static int? Answer(IReadOnlyList<string> words, TextWriter output, TextWriter errors)
    {
        for (var at = 0; at < words.Count; at++)
        {
            if (!words[at].StartsWith('-')) continue;
            var option = Array.Find(Options, option => IsSame(option.Name, words[at]));
            if (option.Name is null) return Tell(errors, $"There is no option {words[at]}. --help shows all.", Refused);
            if (option.Name == "--help") return Tell(output, Help, 0);
            if (option.Name == "--version") return Tell(output, $"Glyphmoor {Program.Version}", 0);
            if (option.Value is not null && !IsValue(option.Name, option.Value, words.ElementAtOrDefault(++at)))
                return Tell(errors, $"{option.Name} needs a {option.Value} behind it.", Refused);
        }
        return null;
    }

    private static int Tell(TextWriter to, string text, int exitCode)
    {
        to.WriteLine(text);
        return exitCode;
    }

    /// <summary>An empty password is none, but an empty folder would be the player's own.</summary>
    private static bool IsValue(string option, string kind, string? word) =>
        word is not null && (word != "" || !IsLong(option)) && (kind != Number || int.TryParse(word, out _));

    private static bool TakesValue(string name) => IsLong(name) && Options.Any(option => option.Name == name && option.Value is not null);

    private static bool IsSame(string option, string word) =>
        option.Equals(word, IsLong(option) ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase);

    private static bool IsLong(string option) => option.StartsWith("--", StringComparison.Ordinal);
}
