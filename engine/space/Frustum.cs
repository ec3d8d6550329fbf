using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>The planes that bound what a camera sees.</summary>
internal sealed class Frustum
{
    private readonly Vector4[] planes = new Vector4[5];

    public void Take(in Matrix4x4 m)
    {
        var (x, y) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42));
        var (z, w) = (new Vector4(m.M13, m.M23, m.M33, m.M43), new Vector4(m.M14, m.M24, m.M34, m.M44));
        planes[0] = w + x;
        planes[1] = w - x;
        planes[2] = w + y;
        planes[3] = w - y;
        planes[4] = w + z;
    }

    /// <summary>False only when the box stands beyond one of the planes.</summary>
    public bool Meet(Bounds box)
    {
        foreach (var plane in planes)
        {
            var way = new Vector3(plane.X, plane.Y, plane.Z);
            if (Vector3.Dot(way, box.Center) + Vector3.Dot(Vector3.Abs(way), box.Reach) + plane.W < 0) return false;
        }
        return true;
    }
}
