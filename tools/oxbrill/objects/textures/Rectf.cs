/*
 * Reads a rectangle as a corner and a size, four floats.
 */
namespace Oxbrill;

public sealed class Rectf(ObjectReader r)
{
    public readonly float x = r.ReadSingle(), y = r.ReadSingle(), width = r.ReadSingle(), height = r.ReadSingle();
}
