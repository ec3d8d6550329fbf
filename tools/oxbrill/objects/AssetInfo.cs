/*
 * Reads two integers, then a reference, in the order the fields are declared.
 */
namespace Oxbrill;

public sealed class AssetInfo(ObjectReader r)
{
    public readonly int preloadIndex = r.ReadInt32(), preloadSize = r.ReadInt32();
    public readonly PPtr<Object> asset = new(r);
}
