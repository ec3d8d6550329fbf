using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>
/// How many cards may still be read from the databases of one pack. Each takes memory and a moment of every start, but hardly a byte of an archive.
/// </summary>
public sealed class CardBudget
{
    /// <summary>Ten thousand in ten languages, which are all read when a pack is checked.</summary>
    private const int MaxCards = 100_000;

    private int left = MaxCards;

    /// <summary>Called for each card. Throws when there are too many.</summary>
    public void Take()
    {
        if (left == 0) throw new SqliteException($"the pack has more than {MaxCards} cards", 1);
        left--;
    }
}
