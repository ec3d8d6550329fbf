/*
 * Reads the blend, depth, stencil and fog settings of a pass, then its tags, LOD and lighting
 * flag. Many values are a number with a name, so their length varies and none can be skipped by a
 * fixed count of bytes.
 */
namespace Oxbrill;

/// <summary>The render state of a pass.</summary>
public sealed class SerializedShaderState(ObjectReader r)
{
    public readonly string m_Name = r.ReadAlignedString();
    /// <summary>
    /// Eight blend states are read, whether or not rtSeparateBlend is set.
    /// </summary>
    public readonly SerializedShaderRTBlendState[] rtBlend = r.ReadArray(() => new SerializedShaderRTBlendState(r), 8);
    public readonly bool rtSeparateBlend = r.Aligned(r.ReadBoolean());
    /// <summary>
    /// Null below 2017.2, where the file goes straight on to zTest.
    /// </summary>
    public readonly SerializedShaderFloatValue? zClip = r.From(2017, 2) ? new(r) : null;
    public readonly SerializedShaderFloatValue zTest = new(r), zWrite = new(r), culling = new(r);
    /// <summary>
    /// Sits between culling and the offsets from 2020 on, and must be declared there.
    /// </summary>
    public readonly SerializedShaderFloatValue? conservative = r.From(2020) ? new(r) : null;
    public readonly SerializedShaderFloatValue offsetFactor = new(r), offsetUnits = new(r), alphaToMask = new(r);
    public readonly SerializedStencilOp stencilOp = new(r), stencilOpFront = new(r), stencilOpBack = new(r);
    public readonly SerializedShaderFloatValue stencilReadMask = new(r), stencilWriteMask = new(r), stencilRef = new(r);
    public readonly SerializedShaderFloatValue fogStart = new(r), fogEnd = new(r), fogDensity = new(r);
    public readonly SerializedShaderVectorValue fogColor = new(r);
    public readonly FogMode fogMode = (FogMode)r.ReadInt32();
    public readonly int gpuProgramID = r.ReadInt32();
    public readonly SerializedTagMap m_Tags = new(r);
    public readonly int m_LOD = r.ReadInt32();
    public readonly bool lighting = r.Aligned(r.ReadBoolean());
}
