/*
 * Pairs a texture with a null-terminated name, read without alignment.
 */
namespace Oxbrill;

public sealed class SecondarySpriteTexture(ObjectReader r)
{
    public readonly PPtr<Texture2D> texture = new(r);
    public readonly string name = r.ReadStringToNull();
}
