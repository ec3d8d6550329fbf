/*
 * Keeps tags as an array of pairs, so finding one takes a search.
 */
namespace Oxbrill;

public sealed class SerializedTagMap(ObjectReader r)
{
    public readonly KeyValuePair<string, string>[] tags = r.ReadNamed(r.ReadAlignedString);
}
