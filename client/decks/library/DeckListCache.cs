using Corvane3.Loop;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The deck library's JSON for the pages, built ahead on the thread pool. What has not arrived yet is built on demand. Main thread only.</summary>
public sealed class DeckListCache
{
    private Dictionary<string, string> decks = [];
    private string? groups;
    private int generation;

    public string Groups => groups ??= DeckLibraryJson.BuildGroupsJson();

    public string Decks(string group) => decks.TryGetValue(group, out var json) ? json : decks[group] = DeckLibraryJson.BuildDecksJson(group);

    /// <summary>Drops everything and builds it anew. A run that a later one overtakes drops its result.</summary>
    public async Task RefreshAsync()
    {
        (decks, groups) = ([], null);
        var run = ++generation;
        await CharacterRegistry.Loaded;
        if (run != generation) return;
        try
        {
            var built = await Task.Run(() => (DeckLibraryJson.BuildAllDecksJson(), DeckLibraryJson.BuildGroupsJson()));
            if (run == generation) (decks, groups) = built;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The deck library cannot be listed: {failure.Message}");
        }
    }
}
