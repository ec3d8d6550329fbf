using Corvane3;

namespace Kestrel.Services;

/// <summary>When each deck was made, in milliseconds since 1970. A deck's file tells only when it was written last, so its first time is kept here.</summary>
public static class DeckCreationTimes
{
    public const string FILE = "Data/deck-creation-times.json";

    private static DeckTable<long> Table => DataFolder.Current.GameData.DeckCreationTimes;

    /// <summary>0 when it cannot be told.</summary>
    public static long Of(DeckKey deck) => Table.Get(deck.ToString()) is > 0 and var made ? made : TimeOfFile(deck);

    /// <summary>Called before the deck's file is written anew.</summary>
    internal static void Keep(DeckKey deck) => Table.Change(times => Keep(times, deck, TimeOfFile(deck)));

    /// <summary>Called when a new deck takes the place of this one.</summary>
    internal static void Forget(DeckKey deck) => Table.Change(times => times.Remove(deck.ToString()));

    internal static void Follow(DeckMoves moves) => Table.Change(times =>
    {
        foreach (var (from, to) in moves.Moved) Keep(times, from, TimeOfFile(from.Exists ? from : to)); // most files have moved already
        return moves.Apply(times);
    });

    private static bool Keep(Dictionary<string, long> times, DeckKey deck, long made) => made > 0 && times.TryAdd(deck.ToString(), made);

    private static long TimeOfFile(DeckKey deck) => DeckStore.CreatedUtcMs(DeckStore.DeckPath(deck.Group, deck.Name));
}
