/*
 * Pairs a number with a name, the number stored first.
 */
namespace Oxbrill;

public sealed class SerializedShaderFloatValue(ObjectReader r)
{
    public readonly float val = r.ReadSingle();
    public readonly string name = r.ReadAlignedString();
}
