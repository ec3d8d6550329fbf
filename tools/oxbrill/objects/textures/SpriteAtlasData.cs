/*
 * Reads an atlas entry from the ObjectReader through field initializers, which run from top to
 * bottom, so the order of the fields is the order of the stored data.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>Where one sprite lies in an atlas.</summary>
public sealed class SpriteAtlasData(ObjectReader r)
{
    public readonly PPtr<Texture2D> texture = new(r), alphaTexture = new(r);
    public readonly Rectf textureRect = new(r);
    public readonly Vector2 textureRectOffset = r.ReadVector2();
    /// <summary>
    /// Below 2017.2 nothing is read here, and the offset stays zero.
    /// </summary>
    public readonly Vector2 atlasRectOffset = r.From(2017, 2) ? r.ReadVector2() : default;
    public readonly Vector4 uvTransform = r.ReadVector4();
    public readonly float downscaleMultiplier = r.ReadSingle();
    public readonly SpriteSettings settingsRaw = new(r.ReadUInt32());
    public readonly SecondarySpriteTexture[] secondaryTextures = r.From(2020, 2) ? r.Aligned(r.ReadArray(() => new SecondarySpriteTexture(r))) : [];
}
