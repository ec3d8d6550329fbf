/*
 * Reads keys that hold object references, then their target; classID stays a plain integer, unlike
 * in FloatCurve.
 */
namespace Oxbrill;

public sealed class PPtrCurve(ObjectReader r)
{
    public readonly PPtrKeyframe[] curve = r.ReadArray(() => new PPtrKeyframe(r.ReadSingle(), new(r)));
    public readonly string attribute = r.ReadAlignedString(), path = r.ReadAlignedString();
    public readonly int classID = r.ReadInt32();
    public readonly PPtr<MonoScript> script = new(r);
}
