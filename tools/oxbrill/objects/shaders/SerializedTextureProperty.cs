/*
 * Pairs the name of a default texture with the dimension of its property.
 */
namespace Oxbrill;

public sealed class SerializedTextureProperty(ObjectReader r)
{
    public readonly string m_DefaultName = r.ReadAlignedString();
    public readonly TextureDimension m_TexDim = (TextureDimension)r.ReadInt32();
}
