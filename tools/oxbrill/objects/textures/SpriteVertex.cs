/*
 * Reads one vertex; the texture coordinate is stored only below 4.4.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class SpriteVertex(ObjectReader r)
{
    public readonly Vector3 pos = r.ReadVector3();
    public readonly Vector2 uv = r.Below(4, 4) ? r.ReadVector2() : default;
}
