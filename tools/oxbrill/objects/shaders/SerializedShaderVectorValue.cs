/*
 * Reads four named numbers, then a name for the whole vector.
 */
namespace Oxbrill;

public sealed class SerializedShaderVectorValue(ObjectReader r)
{
    public readonly SerializedShaderFloatValue x = new(r), y = new(r), z = new(r), w = new(r);
    public readonly string name = r.ReadAlignedString();
}
