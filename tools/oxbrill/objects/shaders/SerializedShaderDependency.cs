/*
 * Reads a pair of names, from and then to.
 */
namespace Oxbrill;

public sealed class SerializedShaderDependency(ObjectReader r)
{
    public readonly string from = r.ReadAlignedString(), to = r.ReadAlignedString();
}
