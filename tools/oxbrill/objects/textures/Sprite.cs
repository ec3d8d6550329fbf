/*
 * Reads a sprite's placement, then from 2017 the key and atlas by which its render data can be
 * looked up, then its own render data. SpriteAtlas may later point m_SpriteAtlas at itself.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>A rectangle or a mesh cut out of a texture.</summary>
public sealed class Sprite : NamedObject
{
    public readonly Rectf m_Rect;
    public readonly Vector2 m_Offset;
    public readonly Vector4 m_Border;
    public readonly float m_PixelsToUnits;
    /// <summary>
    /// The centre, kept when the file stores no pivot.
    /// </summary>
    public readonly Vector2 m_Pivot = new(0.5f);
    public readonly uint m_Extrude;
    public readonly bool m_IsPolygon;
    public readonly KeyValuePair<Guid, long> m_RenderDataKey;
    public readonly string[] m_AtlasTags = [];
    /// <summary>
    /// Null below 2017, which differs from a reference that is present but points nowhere.
    /// </summary>
    public readonly PPtr<SpriteAtlas>? m_SpriteAtlas;
    public readonly SpriteRenderData m_RD;
    public readonly Vector2[][] m_PhysicsShape = [];

    public Sprite(ObjectReader r) : base(r)
    {
        (m_Rect, m_Offset) = (new(r), r.ReadVector2());
        if (r.From(4, 5)) m_Border = r.ReadVector4();
        m_PixelsToUnits = r.ReadSingle();
        // Patch releases of 5.4.1 have the pivot from patch 3 on: patch 2 keeps the centre.
        if (r.From(5, 4, 2) || (r.From(5, 4, 1) && r.IsPatch && version[3] >= 3)) m_Pivot = r.ReadVector2();
        m_Extrude = r.ReadUInt32();
        if (r.From(5, 3)) m_IsPolygon = r.Aligned(r.ReadBoolean());
        if (r.From(2017)) (m_RenderDataKey, m_AtlasTags, m_SpriteAtlas) = (new(r.ReadGuid(), r.ReadInt64()), r.ReadStringArray(), new(r));
        m_RD = new(r);
        if (r.From(2017)) m_PhysicsShape = r.ReadArray(r.ReadVector2Array);
    }
}
