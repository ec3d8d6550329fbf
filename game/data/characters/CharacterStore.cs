using System.Collections.Concurrent;
using System.Collections.ObjectModel;
using Corvane3;
using Corvane3.Data;
using Corvane3.Loop;
using Kestrel.Services;

namespace Kestrel.Characters;

/// <summary>The characters of one data folder. Its tables are built apart and published whole, so any thread may ask.</summary>
public sealed class CharacterStore(DataFolder folder)
{
    private const int CutName = 19;
    private const string Digits = "0123456789";

    private static readonly IReadOnlyDictionary<string, float> NoKnobs = ReadOnlyDictionary<string, float>.Empty;

    private readonly TaskCompletionSource loaded = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly ConcurrentDictionary<string, IReadOnlyDictionary<string, float>> groupKnobs = new(DataPath.Comparer);
    private volatile Tables tables = new();

    /// <summary>Completes when <see cref="Init"/> has ended, whatever it found.</summary>
    public Task Loaded => loaded.Task;

    public bool IsLoaded { get; private set; }

    public string LoadedRoot { get; private set; } = CharacterRegistry.Root;

    public IReadOnlyList<Character> All => tables.All;

    public async Task Init()
    {
        try { Publish(await Task.Run(() => CharacterFiles.Scan(folder.PathOf(CharacterRegistry.Root)))); }
        finally { loaded.TrySetResult(); }
    }

    public void LoadFromDisk(string? charactersRoot)
    {
        LoadedRoot = string.IsNullOrEmpty(charactersRoot) ? CharacterRegistry.Root : charactersRoot;
        groupKnobs.Clear();
        Publish(CharacterFiles.Scan(folder.PathOf(LoadedRoot)));
    }

    public Character? ById(string? id) => tables.ById.GetValueOrDefault(id ?? "");

    public Character? ForDeck(string? deckPath) => tables.ByDeck.GetValueOrDefault(Character.OriginOf(deckPath));

    /// <summary>
    /// Who is called so in any language. Rooms cut long names off, so the start of one is enough there; and the second AI
    /// of one kind is called "Name 2".
    /// </summary>
    public Character? Named(string? name) =>
        string.IsNullOrEmpty(name) ? null : FindNamed(name) ?? (name.TrimEnd([.. Digits]) is [.. var start, ' '] ? FindNamed(start) : null);

    private Character? FindNamed(string name) => name == "" ? null
        : All.FirstOrDefault(character => character.Names.Contains(name))
            ?? (name.Length < CutName ? null : All.FirstOrDefault(character => character.DisplayName.StartsWith(name, StringComparison.Ordinal)));

    public bool HasArt(string? characterId) =>
        ById(characterId) is { } character
        && tables.HasArt.GetOrAdd(character.id, _ => ArtExists(character, character.portrait) || ArtExists(character, character.avatar));

    public IReadOnlyDictionary<string, float> GroupKnobs(string? deckPath) =>
        Character.OriginOf(deckPath).Split('/', 2) is [var group, _] ? groupKnobs.GetOrAdd(group, ReadGroupKnobs) : NoKnobs;

    private static bool ArtExists(Character character, string? reference) =>
        !string.IsNullOrEmpty(reference)
            && (reference.StartsWith(Character.AddressPrefix, StringComparison.Ordinal) || File.Exists(character.FileOf(reference)));

    private IReadOnlyDictionary<string, float> ReadGroupKnobs(string group)
    {
        var file = folder.PathOf($"{LoadedRoot}/_groups/{group}.json");
        if (!File.Exists(file)) return NoKnobs;
        try
        {
            return Json.Read<CharacterRegistry.GroupBase>(DataFile.ReadText(file)).knobs is { Count: > 0 } knobs ? knobs : NoKnobs;
        }
        catch (Exception failure) when (CharacterFiles.IsUnreadable(failure))
        {
            return NoKnobs;
        }
    }

    private void Publish((List<Character> Found, List<string> Problems) scan)
    {
        var next = new Tables();
        foreach (var character in scan.Found) next.Add(character, problem => scan.Problems.Add($"{character.FileOf(CharacterRegistry.FileName)}: {problem}"));
        tables = next;
        foreach (var problem in scan.Problems) Log.Error($"[KSTR characters] {problem}");
        foreach (var character in next.All)
            foreach (var problem in MissingDecks(character).Concat(MissingPictures(character)))
                Log.Warn($"[KSTR characters] {character.FileOf(CharacterRegistry.FileName)}: {problem}");
        IsLoaded = true;
    }

    /// <summary>The decks that an opponent lacks; without any, he does not appear. That is no error: the player may have deleted them.</summary>
    private static IEnumerable<string> MissingDecks(Character character) => character.decks.Count == 0
        ? ["it names no deck"]
        : character.decks.Where(deck => !DeckKey.Parse(DeckOrigins.Now(Character.NormalizeDeckPath(deck.path))).Exists)
            .Select(deck => $"there is no deck '{deck.path}'");

    private static IEnumerable<string> MissingPictures(Character character) => new[] { character.portrait, character.avatar }.Distinct()
        .Where(picture => !string.IsNullOrEmpty(picture) && !ArtExists(character, picture)).Select(picture => $"there is no picture '{picture}'");

    private sealed class Tables
    {
        public List<Character> All { get; } = [];

        public Dictionary<string, Character> ById { get; } = new(DataPath.Comparer);

        public Dictionary<string, Character> ByDeck { get; } = new(DataPath.Comparer);

        public ConcurrentDictionary<string, bool> HasArt { get; } = new(DataPath.Comparer);

        /// <summary>Adds a character. The first to claim an id or a deck keeps it.</summary>
        public void Add(Character character, Action<string> report)
        {
            if (!ById.TryAdd(character.id, character))
            {
                report($"duplicate id '{character.id}', skipped");
                return;
            }
            All.Add(character);
            foreach (var deck in character.decks)
            {
                var path = Character.NormalizeDeckPath(deck.path);
                if (path != "" && !ByDeck.TryAdd(path, character) && ByDeck[path] != character)
                    report($"deck '{deck.path}' already belongs to '{ByDeck[path].id}'");
            }
        }
    }
}
