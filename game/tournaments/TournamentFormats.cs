using System.Text.Json;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Tournament;

/// <summary>The formats on offer: those of the formats file if it has a valid one, else the built-in ones.</summary>
public static class TournamentFormats
{
    public const string File = "Data/Kestrel/tournaments.json";

    public static IReadOnlyList<TournamentFormat> All => TournamentData.Current.Formats ??= Load();

    public static TournamentFormat? ById(string? id) => All.FirstOrDefault(format => string.Equals(format.id, id, StringComparison.OrdinalIgnoreCase));

    [Contract] public static void Reload() => TournamentData.Current.Formats = null;

    /// <summary>Null when there is no file, or it lists nothing or cannot be read.</summary>
    public static List<TournamentFormat?>? LoadFromDisk()
    {
        var path = DataFolder.Current.PathOf(File);
        if (!System.IO.File.Exists(path)) return null;
        try
        {
            return Json.Read<FormatsFile>(System.IO.File.ReadAllText(path)).formats is { Count: > 0 } formats ? formats : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[KSTR tournament] {File}: {failure.Message} — using the built-in formats.");
            return null;
        }
    }

    /// <summary>
    /// Returns the built-in formats. content/cups.txt fills the first deck group of each; "eraB" is for the player's own. The texts are translated when they
    /// are shown.
    /// </summary>
    public static List<TournamentFormat> BuiltIn() =>
    [
        Format("exhibition", "Exhibition Cup", "Four duelists. One afternoon.", 4),
        Format("world-circuit", "World Circuit", "Eight duelists drawn from every era.", 8),
        Format("grand-championship", "Grand Championship", "Sixteen duelists. Four rounds. One champion.", 16),
        Format("market-day", "Market Day", "All of Lanternford shuts shop and sits down at the stalls.", 8, "Lanternford"),
        Format("heron-isle", "Heron Isle Cup", "Dob the Elder invites you over. The ferry back is extra.", 8, "Heron Isle"),
        Format("school-duel", "School Duel", "The old schoolhouse settles it in the yard, after the bell.", 8, "Schoolhouse", "eraB"),
        Format("furnace-cup", "Furnace Cup", "The best of High Furnace play while the glass cools.", 8, "High Furnace"),
        Format("all-roads", "All Roads Open", "Every road over the moor sends one. One goes home content.", 8, "All Roads"),
    ];

    public static List<TournamentRound> Ladder() =>
    [
        new() { title = "Opening Round", mapId = "1090001", mapName = "Forest" },
        new() { title = "Quarter-Final", mapId = "1090009", mapName = "Night Skyscrapers" },
        new() { title = "Semi-Final", mapId = "1092001", mapName = "Colosseum" },
        new() { title = "Final", mapId = "1092002", mapName = "Championship Stage" },
    ];

    private static List<TournamentFormat> Load()
    {
        var valid = LoadFromDisk()?.OfType<TournamentFormat>().Where(format => !string.IsNullOrEmpty(format.id) && format.size is 4 or 8 or 16).ToList();
        return valid is { Count: > 0 } ? valid : BuiltIn();
    }

    private static TournamentFormat Format(string id, string name, string blurb, int size, params string[] groups) =>
        new() { id = id, name = name, blurb = blurb, size = size, deckGroups = [.. groups], rounds = [.. Ladder()] };

    private sealed record FormatsFile(List<TournamentFormat?>? formats);
}
