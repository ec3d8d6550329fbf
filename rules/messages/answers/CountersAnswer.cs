using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>The answer to <see cref="SelectCounter"/>: for every listed card how many counters it gives up.</summary>
public readonly ref struct CountersAnswer(ReadOnlySpan<short> counts)
{
    public readonly ReadOnlySpan<short> Counts = counts;

    public void Write(ref MessageWriter to) => to.Many(Counts);

    public static bool TryRead(ReadOnlySpan<byte> answer, int count, out CountersAnswer read)
    {
        var isWhole = answer.Length >= count * sizeof(short);
        read = isWhole ? new CountersAnswer(MemoryMarshal.Cast<byte, short>(answer[..(count * sizeof(short))])) : default;
        return isWhole;
    }
}
