/*
 * Maps sprite keys to render data and links the packed sprites back to this atlas. LinkSprites
 * needs the sprites to be loaded, as it resolves references.
 */
namespace Oxbrill;

public sealed class SpriteAtlas : NamedObject
{
    public readonly PPtr<Sprite>[] m_PackedSprites;
    public readonly Dictionary<KeyValuePair<Guid, long>, SpriteAtlasData> m_RenderDataMap = [];
    public readonly bool m_IsVariant;

    public SpriteAtlas(ObjectReader r) : base(r)
    {
        m_PackedSprites = r.ReadPPtrArray<Sprite>();
        r.ReadStringArray();
        // The key is read before its data, and a repeated key fails the load.
        for (var left = r.ReadCount(); left > 0; left--)
            if (!m_RenderDataMap.TryAdd(new(r.ReadGuid(), r.ReadInt64()), new(r))) throw new InvalidDataException("The atlas has a sprite key twice.");
        r.ReadAlignedString();
        m_IsVariant = r.Aligned(r.ReadBoolean());
    }

    /// <summary>Points the packed sprites here, unless they have an atlas that is no variant.</summary>
    internal void LinkSprites()
    {
        foreach (var reference in m_PackedSprites)
        {
            // Sprites without an atlas field, those below 2017, are left alone.
            if (!reference.TryGet(out var sprite) || sprite.m_SpriteAtlas is not { } atlas) continue;
            // A variant gives way to whichever atlas is linked later, while a resolved atlas that
            // is no variant stays.
            if (atlas.IsNull || (atlas.TryGet(out var present) && present.m_IsVariant)) atlas.Set(this);
        }
    }
}
