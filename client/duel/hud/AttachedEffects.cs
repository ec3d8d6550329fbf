namespace Corvane3.UI;

/// <summary>The effects that stay on a player after their card has left, by card code.</summary>
public sealed class AttachedEffects
{
    private readonly OrderedDictionary<int, int> players = [];

    public IReadOnlyList<int> Codes => players.Keys;

    /// <summary>Returns the players of an effect: bit 0 for the near one, bit 1 for the far one; 0 for a code that is not recorded.</summary>
    public int PlayersOf(int code) => players.GetValueOrDefault(code);

    /// <summary>Returns false if the player has it already.</summary>
    public bool Add(int code, int player) => Set(code, PlayersOf(code) | 1 << player);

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
