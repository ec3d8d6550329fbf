using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>
/// How many cards, and how much text, may still be read from the databases of one pack. A card takes memory and a moment of every start, but hardly a byte of
/// an archive, and a forged database can give all cards the same text.
/// </summary>
public sealed class CardBudget
{
    /// <summary>Ten thousand in ten languages, which are all read when a pack is checked.</summary>
    private const int MaxCards = 100_000;

    /// <summary>How many characters a file may have for each of its bytes.</summary>
    private const int MaxTextRatio = 4;

    private int cardsLeft = MaxCards;
    private long textLeft;

    /// <summary>Called for each database, with the length of its file.</summary>
    public void Add(long length) => textLeft += MaxTextRatio * length;

    /// <summary>Called for each card, with its texts. Throws when there are too many.</summary>
    public void Take(string? name, string? description, params ReadOnlySpan<string?> more)
    {
        if (--cardsLeft < 0) throw new SqliteException($"the pack has more than {MaxCards} cards", 1);
        textLeft -= (name?.Length ?? 0) + (description?.Length ?? 0);
        foreach (var text in more) textLeft -= text?.Length ?? 0;
        if (textLeft < 0) throw new SqliteException("it has more text than fits into the file", 1);
    }
}
