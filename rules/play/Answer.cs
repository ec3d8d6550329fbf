using System.Buffers.Binary;

namespace Corvane3.Rules;

/// <summary>The last answer of a player, as bytes.</summary>
internal sealed class Answer
{
    public const int MaxLength = 64;

    private readonly byte[] bytes = new byte[MaxLength];
    private int length;

    public ReadOnlySpan<byte> Bytes => bytes.AsSpan(0, length);

    /// <summary>The answer as a number, also if it has fewer than four bytes.</summary>
    public int Number => length switch
    {
        0 => int.MinValue,
        1 => bytes[0],
        < 4 => BinaryPrimitives.ReadInt16LittleEndian(bytes),
        _ => BinaryPrimitives.ReadInt32LittleEndian(bytes),
    };

    public void Set(ReadOnlySpan<byte> answer)
    {
        answer.CopyTo(bytes);
        length = answer.Length;
    }

    public void Set(int answer)
    {
        BinaryPrimitives.WriteInt32LittleEndian(bytes, answer);
        length = sizeof(int);
    }
}
