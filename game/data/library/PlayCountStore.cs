using System.Text.Json;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Services;

/// <summary>The play counters of one data folder: read on first use, written whole after every change. Thread-safe.</summary>
public sealed class PlayCountStore(DataFolder folder)
{
    private readonly Lock gate = new();
    private Dictionary<string, int>? counts;

    private string FilePath => folder.PathOf(DeckPlayCounts.FILE);

    private Dictionary<string, int> Counts => counts ??= Load();

    public int Get(string key)
    {
        lock (gate) return Counts.GetValueOrDefault(key);
    }

    public void Increment(string key)
    {
        lock (gate)
        {
            Counts[key] = Counts.GetValueOrDefault(key) + 1;
            Save();
        }
    }

    /// <summary>Moves each count to the key that the function gives for it, or drops it for null. Writes only when something changed.</summary>
    public void Rekey(Func<string, string?> newKey)
    {
        lock (gate)
        {
            var moves = Counts.Select(entry => (From: entry.Key, To: newKey(entry.Key), Count: entry.Value)).Where(move => move.From != move.To).ToList();
            if (moves.Count == 0) return;
            foreach (var move in moves) Counts.Remove(move.From);
            foreach (var move in moves.Where(move => move.To is not null)) Counts[move.To!] = move.Count;
            Save();
        }
    }

    private Dictionary<string, int> Load()
    {
        if (!File.Exists(FilePath)) return [];
        try
        {
            return Json.Read<Dictionary<string, int>>(File.ReadAllText(FilePath));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath} cannot be read", failure);
            TryWrite(() => Json.KeepCopy(FilePath));
            return [];
        }
    }

    private void Save() => TryWrite(() => Json.SaveToFile(FilePath, Counts));

    private void TryWrite(Action write)
    {
        try { write(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { Log.Error($"{FilePath} cannot be written", failure); }
    }
}
