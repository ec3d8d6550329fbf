/*
 * Reads four named stencil values: pass, fail, zFail and comp.
 */
namespace Oxbrill;

public sealed class SerializedStencilOp(ObjectReader r)
{
    public readonly SerializedShaderFloatValue pass = new(r), fail = new(r), zFail = new(r), comp = new(r);
}
