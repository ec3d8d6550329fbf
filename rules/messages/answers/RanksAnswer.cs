namespace Corvane3.Rules.Messages;

/// <summary>The answer to a sorting prompt: for every listed card its new rank, from 0.</summary>
public readonly ref struct RanksAnswer(ReadOnlySpan<byte> ranks)
{
    /// <summary>The number in place of ranks that leaves the cards in the order in which they are listed.</summary>
    public const int AsListed = -1;

    public readonly ReadOnlySpan<byte> Ranks = ranks;

    public void Write(ref MessageWriter to) => to.Bytes(Ranks);

    /// <summary>False unless every rank is there exactly once.</summary>
    public static bool TryRead(ReadOnlySpan<byte> answer, int count, out RanksAnswer read)
    {
        read = default;
        if (answer.Length < count) return false;
        Span<bool> seen = stackalloc bool[count];
        foreach (var rank in answer[..count])
        {
            if (rank >= count || seen[rank]) return false;
            seen[rank] = true;
        }
        read = new RanksAnswer(answer[..count]);
        return true;
    }
}
