using Corvane3;

namespace Kestrel.Services;

/// <summary>How many duels were started with each deck. Names are compared with their letter case.</summary>
public static class DeckPlayCounts
{
    public const string FILE = "Data/deck-play-counts.json";

    private static DeckTable<int> Table => DataFolder.Current.GameData.PlayCounts;

    public static int Total => Table.Values.Sum();

    public static int Get(string? group, string name) => Table.Get(DeckKey.Of(group, name).ToString());

    /// <summary>Counts a duel for the deck in use.</summary>
    public static void NoteDuelStarted()
    {
        if (Config.GetConfigDeckName(true) is not { Length: > 0 } deck) return;
        Table.Change(counts =>
        {
            counts[deck] = counts.GetValueOrDefault(deck) + 1;
            return true;
        });
    }

    internal static void Follow(DeckMoves moves) => Table.Change(moves.Apply);
}
