/*
 * Keeps a hash as its 16 raw bytes, in file order.
 */
namespace Oxbrill;

public sealed class Hash128(ObjectReader r)
{
    public readonly byte[] bytes = r.ReadBytes(16);
}
