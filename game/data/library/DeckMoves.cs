namespace Kestrel.Services;

/// <summary>Decks that get another key at once, or, with null, are deleted. A deck that was at one of the new keys is replaced.</summary>
public sealed class DeckMoves(IEnumerable<(DeckKey From, DeckKey? To)> moves)
{
    private readonly Dictionary<string, string?> targets =
        moves.Where(move => move.From != move.To).ToDictionary(move => move.From.ToString(), move => move.To?.ToString());

    public IEnumerable<(DeckKey From, DeckKey To)> Moved =>
        from move in targets where move.Value is not null select (DeckKey.Parse(move.Key), DeckKey.Parse(move.Value));

    /// <summary>Where the deck of this key is now. Keys of other decks, and of deleted ones, stay.</summary>
    public string Follow(string deck) => targets.GetValueOrDefault(deck) ?? deck;

    /// <summary>Gives every entry its deck's new key. False when there was nothing to do.</summary>
    public bool Apply<T>(Dictionary<string, T> entries)
    {
        var leaving = targets.Keys.Where(entries.ContainsKey).Select(key => (To: targets[key], Entry: entries[key])).ToList();
        var gone = targets.Keys.Concat(targets.Values.OfType<string>()).Count(entries.Remove);
        foreach (var (to, entry) in leaving)
            if (to is not null) entries[to] = entry;
        return gone > 0;
    }
}
