using Corvane3;

namespace Kestrel.Services;

/// <summary>How many duels were started with each deck. Names are compared with their letter case. See <see cref="PlayCountStore"/>.</summary>
public static class DeckPlayCounts
{
    public const string FILE = "Data/deck-play-counts.json";

    private static PlayCountStore Store => DataFolder.Current.GameData.PlayCounts;

    public static int Get(string? group, string name) => Store.Get(Key(group, name));

    /// <summary>Counts a duel for the deck in use.</summary>
    public static void NoteDuelStarted()
    {
        if (Config.GetConfigDeckName(true) is { Length: > 0 } deck) Store.Increment(deck);
    }

    public static void RenameDeck(string? group, string oldName, string newName) => MoveKey(Key(group, oldName), Key(group, newName));

    public static void Move(DeckKey from, DeckKey to) => MoveKey(from.ToString(), to.ToString());

    public static void DeleteDeck(string? group, string deckName) => MoveKey(Key(group, deckName), null);

    public static void RenameGroup(string oldName, string newName) => Store.Rekey(key => IsIn(oldName, key) ? newName + key[oldName.Length..] : key);

    public static void DeleteGroup(string name) => Store.Rekey(key => IsIn(name, key) ? null : key);

    private static string Key(string? group, string name) => DeckKey.Of(group, name).ToString();

    private static bool IsIn(string group, string key) => key.StartsWith(group + "/", StringComparison.Ordinal);

    private static void MoveKey(string from, string? to) => Store.Rekey(key => key == from ? to : key);
}
