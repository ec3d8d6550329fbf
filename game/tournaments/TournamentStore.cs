using System.Text.Json;
using Corvane3;
using Corvane3.Loop;
using Kestrel.Services;

namespace Kestrel.Tournament;

/// <summary>Keeps the running and the last finished tournament in one file. A newer or unreadable file is renamed before the first save.</summary>
public static class TournamentStore
{
    public const string FileName = "Data/tournament.json";

    private const int Version = 1;

    public static Save Data => TournamentData.Current.Document ??= Read() ?? new Save();

    /// <summary>The running tournament. Setting it saves.</summary>
    public static TournamentState? Active
    {
        get => Data.active;
        set
        {
            Data.active = value;
            Flush();
        }
    }

    public static TournamentState? Last => Data.last;

    private static string FilePath => DataFolder.Current.PathOf(FileName);

    /// <summary>Gives the entrants the new keys of their decks.</summary>
    internal static void Follow(DeckMoves moves)
    {
        if (TournamentData.Current.Document is null && !File.Exists(FilePath)) return;
        var entrants = new[] { Active, Last }.SelectMany(state => state?.entrants ?? []);
        var moved = entrants.Where(entrant => moves.Follow(entrant.deckPath) != entrant.deckPath).ToList();
        foreach (var entrant in moved) entrant.deckPath = moves.Follow(entrant.deckPath);
        if (moved.Count > 0) Flush();
    }

    public static void Archive()
    {
        if (Active is not { } finished) return;
        finished.status = TournamentStatus.Finished;
        Data.last = finished;
        Active = null;
    }

    public static void Abandon() => Active = null;

    [Contract] public static void Reload() => (TournamentData.Current.Document, TournamentData.Current.BackupSuffix) = (null, null);

    /// <summary>Saves the tournament. After a failure it stays in memory, and the next save tries again.</summary>
    public static void Flush()
    {
        Data.version = Version;
        try
        {
            if (TournamentData.Current.BackupSuffix is { } suffix && File.Exists(FilePath)) File.Move(FilePath, FilePath + suffix, overwrite: true);
            TournamentData.Current.BackupSuffix = null;
            Json.SaveToFile(FilePath, Data);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[KSTR tournament] could not save {FileName}: {failure.Message}");
        }
    }

    private static Save? Read()
    {
        if (!File.Exists(FilePath)) return null;
        try
        {
            var text = Json.TextOf(FilePath);
            if (Json.Read<Header>(text).version is not (> Version and var newer)) return Parse(text);
            Log.Warn($"[KSTR tournament] {FileName} was written by a newer build (v{newer}); leaving it alone.");
            TournamentData.Current.BackupSuffix = $".v{newer}";
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[KSTR tournament] {FileName}: {failure.Message}");
            TournamentData.Current.BackupSuffix = ".bad";
        }
        return null;
    }

    private static Save Parse(string text)
    {
        var document = Json.Read<Save>(text);
        if (!IsWhole(document.active) || !IsWhole(document.last)) throw new JsonException("A tournament in it is damaged.");
        if (document.active is { } active) TournamentEngine.Resolve(active);
        return document;
    }

    /// <summary>Whether there is no null in place of a record, and every id is its record's index.</summary>
    private static bool IsWhole(TournamentState? state) =>
        state is null
        || state is { entrants: not null, matches: not null, roundPlan: not null, lastResult: null or { you: not null, foe: not null } }
        && state.entrants.Index().All(entry => entry.Item?.id == entry.Index)
        && state.matches.Index().All(entry => entry.Item?.id == entry.Index)
        && state.roundPlan.All(round => round is not null);

    /// <summary>The contents of the file.</summary>
    public sealed class Save
    {
        public int version = Version;
        public TournamentState? active;
        public TournamentState? last;
    }

    /// <summary>Read first, since the rest of a newer file may have another shape.</summary>
    private sealed record Header(int version);
}
