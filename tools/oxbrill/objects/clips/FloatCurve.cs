/*
 * Reads the keyframes first, then the attribute, path, class and script that identify the curve's
 * target.
 */
namespace Oxbrill;

public sealed class FloatCurve(ObjectReader r)
{
    public readonly AnimationCurve<float> curve = new(r, r.ReadSingle);
    public readonly string attribute = r.ReadAlignedString(), path = r.ReadAlignedString();
    public readonly ClassIDType classID = (ClassIDType)r.ReadInt32();
    public readonly PPtr<MonoScript> script = new(r);
}
