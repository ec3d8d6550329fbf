using Corvane3;

namespace Kestrel.Characters;

/// <summary>Which characters exist and whose a deck is. Ids and deck paths are compared ignoring case. See <see cref="CharacterStore"/>.</summary>
public static class CharacterRegistry
{
    public const string Root = "Data/Characters";
    public const string FileName = "character.json";

    public static Task Loaded => Store.Loaded;

    public static bool IsLoaded => Store.IsLoaded;

    [Contract] public static string LoadedRoot => Store.LoadedRoot;

    private static CharacterStore Store => DataFolder.Current.GameData.Characters;

    /// <summary>Scans on the thread pool, publishes, and completes <see cref="Loaded"/>.</summary>
    public static Task Init() => Store.Init();

    /// <summary>Scans and publishes another root on the calling thread. Leaves <see cref="Loaded"/> alone.</summary>
    public static void LoadFromDisk(string? charactersRoot) => Store.LoadFromDisk(charactersRoot);

    public static IReadOnlyList<Character> All() => Store.All;

    public static Character? ById(string? id) => Store.ById(id);

    public static Character? ForDeck(string? deckPath) => Store.ForDeck(deckPath);

    /// <inheritdoc cref="CharacterStore.Named"/>
    public static Character? Named(string? name) => Store.Named(name);

    public static bool HasArt(string? characterId) => Store.HasArt(characterId);

    /// <summary>The bot knobs of the deck's group; empty when it has none.</summary>
    public static IReadOnlyDictionary<string, float> GroupKnobs(string? deckPath) => Store.GroupKnobs(deckPath);

    /// <summary>The contents of a file in "_groups".</summary>
    public sealed class GroupBase
    {
        public Dictionary<string, float>? knobs { get; set; }
    }
}
