/*
 * Reads a sprite's drawing data from the ObjectReader, one field after the other. The initializers
 * run in the order of the fields, so moving a field would shift all reads behind it. A field that
 * the engine version lacks reads nothing and becomes empty, null or zero.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>The textures and the geometry that a sprite is drawn with.</summary>
public sealed class SpriteRenderData(ObjectReader r)
{
    public readonly PPtr<Texture2D> texture = new(r);
    public readonly PPtr<Texture2D>? alphaTexture = r.From(5, 2) ? new(r) : null;
    public readonly SecondarySpriteTexture[] secondaryTextures = r.From(2019) ? r.ReadArray(() => new SecondarySpriteTexture(r)) : [];
    public readonly SubMesh[] m_SubMeshes = r.From(5, 6) ? r.ReadArray(() => new SubMesh(r)) : [];
    public readonly byte[] m_IndexBuffer = r.From(5, 6) ? r.Aligned(r.ReadUInt8Array()) : [];
    public readonly VertexData? m_VertexData = r.From(5, 6) ? new(r) : null;
    /// <summary>
    /// Below 5.6 the geometry is a plain list of vertices and indices; from 5.6 on the submeshes,
    /// index buffer and vertex data above take its place, so one group is always empty.
    /// </summary>
    public readonly SpriteVertex[] vertices = r.Below(5, 6) ? r.ReadArray(() => new SpriteVertex(r)) : [];
    public readonly ushort[] indices = r.Below(5, 6) ? r.Aligned(r.ReadUInt16Array()) : [];
    public readonly Matrix4x4[] m_Bindpose = r.From(2018) ? r.ReadMatrixArray() : [];
    /// <summary>
    /// Stored only from 2018.0 up to, but not including, 2018.2.
    /// </summary>
    public readonly BoneWeights4[] m_SourceSkin = r.From(2018) && r.Below(2018, 2) ? r.ReadArray(() => new BoneWeights4(r)) : [];
    public readonly Rectf textureRect = new(r);
    public readonly Vector2 textureRectOffset = r.ReadVector2();
    public readonly Vector2 atlasRectOffset = r.From(5, 6) ? r.ReadVector2() : default;
    public readonly SpriteSettings settingsRaw = new(r.ReadUInt32());
    public readonly Vector4 uvTransform = r.From(4, 5) ? r.ReadVector4() : default;
    public readonly float downscaleMultiplier = r.From(2017) ? r.ReadSingle() : 0;
}
