using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>The chosen zones of a place prompt.</summary>
public readonly ref struct PlacesAnswer(ReadOnlySpan<ShortPlace> places)
{
    private const int PlaceLength = 3;

    public readonly ReadOnlySpan<ShortPlace> Places = places;

    public void Write(ref MessageWriter to) => to.Many(Places);

    /// <summary>Bytes behind the asked number of places are ignored.</summary>
    public static bool TryRead(ReadOnlySpan<byte> answer, int count, out PlacesAnswer read)
    {
        var isWhole = answer.Length >= count * PlaceLength;
        read = isWhole ? new PlacesAnswer(MemoryMarshal.Cast<byte, ShortPlace>(answer[..(count * PlaceLength)])) : default;
        return isWhole;
    }
}
