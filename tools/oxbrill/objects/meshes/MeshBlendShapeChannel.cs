/*
 * Reads a channel's name and hash, then the start and number of its frames.
 */
namespace Oxbrill;

public sealed class MeshBlendShapeChannel(ObjectReader r)
{
    public readonly string name = r.ReadAlignedString();
    public readonly uint nameHash = r.ReadUInt32();
    public readonly int frameIndex = r.ReadInt32(), frameCount = r.ReadInt32();
}
