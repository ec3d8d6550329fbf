/*
 * Reads one target's blend factors, blend operations and color mask, seven named values in this
 * order.
 */
namespace Oxbrill;

public sealed class SerializedShaderRTBlendState(ObjectReader r)
{
    public readonly SerializedShaderFloatValue srcBlend = new(r), destBlend = new(r), srcBlendAlpha = new(r), destBlendAlpha = new(r);
    public readonly SerializedShaderFloatValue blendOp = new(r), blendOpAlpha = new(r), colMask = new(r);
}
