namespace Corvane3.Rules.Messages;

/// <summary>Goes through messages that stand one behind another: each turn gives one whole message with its number.</summary>
public ref struct MessageBatch(ReadOnlySpan<byte> batch)
{
    private ReadOnlySpan<byte> rest = batch;

    public ReadOnlySpan<byte> Current { get; private set; }

    public readonly MessageBatch GetEnumerator() => this;

    public bool MoveNext()
    {
        if (rest.IsEmpty) return false;
        var length = GameMessages.LengthOfFirst(rest);
        Current = rest[..length];
        rest = rest[length..];
        return true;
    }
}
