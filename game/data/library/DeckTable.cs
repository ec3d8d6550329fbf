using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Services;

/// <summary>
/// One fact about each deck, by deck key, or about each owner of decks, in a file of the data folder: read on first use, written whole
/// after every change. Thread-safe.
/// </summary>
public sealed class DeckTable<T>(DataFolder folder, string file)
{
    private readonly Lock gate = new();
    private Dictionary<string, T>? entries;
    private Exception? unread;

    private string FilePath => folder.PathOf(file);

    private Dictionary<string, T> Entries => entries ??= Json.ReadKept<Dictionary<string, T>>(FilePath, out unread) ?? [];

    public IReadOnlyList<string> Keys
    {
        get { lock (gate) return [.. Entries.Keys]; }
    }

    public IReadOnlyList<T> Values
    {
        get { lock (gate) return [.. Entries.Values]; }
    }

    public T? Get(string key)
    {
        lock (gate) return Entries.GetValueOrDefault(key);
    }

    public string? FindKey(Func<string, T, bool> isWanted)
    {
        lock (gate) return Entries.FirstOrDefault(entry => isWanted(entry.Key, entry.Value)).Key;
    }

    /// <summary>Changes the table and saves it if the function returns that it has changed anything.</summary>
    public void Change(Func<Dictionary<string, T>, bool> change)
    {
        lock (gate)
        {
            if (unread is not null) entries = null; // it may be free by now
            if (!change(Entries) || unread is not null) return;
            try { Json.SaveToFile(FilePath, Entries); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { Log.Error($"{FilePath} cannot be written", failure); }
        }
    }
}
