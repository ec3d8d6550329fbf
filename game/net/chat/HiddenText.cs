namespace Corvane3.Net;

/// <summary>
/// Writes bytes with invisible characters, so that clients can talk to each other in chat lines. Each character holds three bits; the first sixteen are the
/// number of bytes.
/// </summary>
public static class HiddenText
{
    private const string Alphabet = "\u200B\u200C\u200D\u2060\u2061\u2062\u2063\u2064";
    private const int BitsPerCharacter = 3;
    private const int LengthBits = 16;

    public static string Hide(ReadOnlySpan<byte> bytes)
    {
        byte[] all = [(byte)(bytes.Length >> 8), (byte)bytes.Length, .. bytes];
        return string.Create((all.Length * 8 + BitsPerCharacter - 1) / BitsPerCharacter, all, (text, source) =>
        {
            for (var i = 0; i < text.Length; i++)
            {
                var value = 0;
                for (var bit = i * BitsPerCharacter; bit < (i + 1) * BitsPerCharacter; bit++) value = value << 1 | BitOf(source, bit);
                text[i] = Alphabet[value];
            }
        });
    }

    /// <summary>Returns the hidden bytes; null for a text that hides nothing, or more than is allowed.</summary>
    public static byte[]? Reveal(ReadOnlySpan<char> hidden, int maxBytes)
    {
        var bits = new List<bool>(hidden.Length * BitsPerCharacter);
        foreach (var character in hidden)
        {
            var value = Alphabet.IndexOf(character);
            if (value < 0) return null;
            for (var bit = BitsPerCharacter - 1; bit >= 0; bit--) bits.Add((value >> bit & 1) == 1);
        }
        if (bits.Count < LengthBits) return null;
        var length = Number(bits, 0, LengthBits);
        if (length == 0 || length > maxBytes || bits.Count < LengthBits + length * 8) return null;
        return [.. Enumerable.Range(0, length).Select(i => (byte)Number(bits, LengthBits + i * 8, 8))];
    }

    /// <summary>The most significant bit comes first; behind the end there are zeros.</summary>
    private static int BitOf(byte[] source, int bit) => bit / 8 < source.Length ? source[bit / 8] >> (7 - bit % 8) & 1 : 0;

    private static int Number(List<bool> bits, int start, int count)
    {
        var number = 0;
        for (var i = start; i < start + count; i++) number = number << 1 | (bits[i] ? 1 : 0);
        return number;
    }
}
