namespace Corvane3.Rules.Messages;

/// <summary>The chosen cards of a card prompt, by their index in its list.</summary>
public readonly ref struct CardsAnswer(ReadOnlySpan<byte> indexes)
{
    /// <summary>The number -1 in place of a list: cancelled, or finished.</summary>
    public const int None = -1;

    private const byte FirstOfNone = 0xFF;

    public readonly ReadOnlySpan<byte> Indexes = indexes;

    public bool IsNone { get; private init; }

    public void Write(ref MessageWriter to) => to.List(Indexes);

    /// <summary>
    /// False when the answer holds fewer cards than it says. Bytes behind the list are ignored: a single card may
    /// come with an index of four bytes.
    /// </summary>
    public static bool TryRead(ReadOnlySpan<byte> answer, out CardsAnswer read)
    {
        read = new CardsAnswer(default) { IsNone = answer is [FirstOfNone, ..] };
        if (read.IsNone) return true;
        if (answer.IsEmpty || answer.Length <= answer[0]) return false;
        read = new CardsAnswer(answer.Slice(1, answer[0]));
        return true;
    }
}
