using Corvane3;
using Corvane3.Data;

namespace Kestrel.Services;

/// <summary>
/// Characters name their decks by path. A deck that the player has renamed or moved is still theirs, so its first path is kept here.
/// </summary>
public static class DeckOrigins
{
    public const string FILE = "Data/deck-origins.json";

    private static DeckTable<string> Table => DataFolder.Current.GameData.DeckOrigins;

    /// <summary>The path by which characters know this deck. Empty for one that has been made under the old name of another.</summary>
    public static string Of(string deck) => Table.Get(deck) ?? (Now(deck) == deck ? deck : "");

    /// <summary>Where the deck is that characters know by this path.</summary>
    public static string Now(string origin) => Find(origin, deck => deck) ?? origin;

    internal static void Follow(DeckMoves moves) => Table.Change(origins =>
    {
        foreach (var from in moves.Moved.Select(move => move.From.ToString()))
            origins.TryAdd(from, Find(from, moves.Follow) is null ? from : ""); // the files have moved already
        var isChanged = moves.Apply(origins);
        foreach (var deck in origins.Keys.Where(deck => origins[deck] == deck).ToList()) origins.Remove(deck);
        return isChanged;
    });

    /// <summary>The deck that has got this origin by a move, if its file is there.</summary>
    private static string? Find(string origin, Func<string, string> placeOf) =>
        Table.FindKey((deck, first) => DataPath.Comparer.Equals(first, origin) && DeckKey.Parse(placeOf(deck)).Exists);
}
