namespace Corvane3.UI;

/// <summary>The effects that stay on a player after their card has left, by card code.</summary>
public sealed class AttachedEffects
{
    /// <summary>No duel has so many. A server can name them without end, and the list has a row for each.</summary>
    private const int MaxEffects = 256;

    private readonly OrderedDictionary<int, int> players = [];

    public IReadOnlyList<int> Codes => players.Keys;

    /// <summary>Returns the players of an effect: bit 0 for the near one, bit 1 for the far one; 0 for a code that is not recorded.</summary>
    public int PlayersOf(int code) => players.GetValueOrDefault(code);

    /// <summary>Returns false if the player has it already, or there are too many.</summary>
    public bool Add(int code, int player) => (players.Count < MaxEffects || players.ContainsKey(code)) && Set(code, PlayersOf(code) | 1 << player);

    /// <summary>Returns false if the player does not have it.</summary>
    public bool Remove(int code, int player) => Set(code, PlayersOf(code) & ~(1 << player));

    public void Clear() => players.Clear();

    private bool Set(int code, int bits)
    {
        if (bits == PlayersOf(code)) return false;
        if (bits == 0) players.Remove(code);
        else players[code] = bits;
        return true;
    }
}
