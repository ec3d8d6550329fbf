using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Drawing;

/// <summary>Matrices that bring a space onto the screen, for row vectors; the result is -1 to 1 with y up and depth away from the viewer.</summary>
public static class Projection
{
    /// <summary>
    /// Looks straight at the plane z = 0 so that the area fills the screen; what turns out of the plane is seen in
    /// perspective. The eye is as many heights of the area away as <paramref name="distance"/> says.
    /// </summary>
    public static Matrix4x4 Flat(Rect area, float distance = 1.5f)
    {
        var eye = distance * area.Height;
        var center = area.Center;
        var (near, far) = (eye * 0.05f, eye * 20);
        var (a, b) = ((far + near) / (far - near), -2 * far * near / (far - near));
        return new(
            2 * eye / area.Width, 0, 0, 0,
            0, 2 * eye / area.Height, 0, 0,
            0, 0, a, 1,
            -center.X * 2 * eye / area.Width, -center.Y * 2 * eye / area.Height, a * eye + b, eye);
    }

    /// <summary>A camera's view of space: <paramref name="angle"/> is the whole vertical one, in degrees.</summary>
    public static Matrix4x4 Perspective(float angle, float aspect, float near, float far)
    {
        var height = 1 / MathF.Tan(angle * MathF.PI / 360);
        var (a, b) = ((far + near) / (far - near), -2 * far * near / (far - near));
        return new(height / aspect, 0, 0, 0, 0, height, 0, 0, 0, 0, a, 1, 0, 0, b, 0);
    }

    /// <summary>A view without perspective: everything is seen in its own size, so many units high.</summary>
    public static Matrix4x4 Parallel(float height, float aspect, float near, float far) =>
        new(2 / (height * aspect), 0, 0, 0, 0, 2 / height, 0, 0, 0, 0, 2 / (far - near), 0, 0, 0, -(far + near) / (far - near), 1);

    /// <summary>Returns the transform from the world into the space of a viewer at a point who looks in a direction.</summary>
    public static Matrix4x4 Looking(Vector3 from, Vector3 way, Vector3 up)
    {
        var z = Vector3.Normalize(way);
        var x = Vector3.Normalize(Vector3.Cross(up, z));
        var y = Vector3.Cross(z, x);
        return new(
            x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0,
            -Vector3.Dot(x, from), -Vector3.Dot(y, from), -Vector3.Dot(z, from), 1);
    }

    /// <summary>The part of the screen in which a box is seen, from -1 to 1 on each axis. All of it if the box reaches behind the viewer.</summary>
    public static Rect AreaOf(Bounds box, in Matrix4x4 view)
    {
        var screen = new Rect(-1, -1, 2, 2);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            var seen = Vector4.Transform(box.Center + box.Reach * side, view);
            if (seen.W <= 0) return screen;
            var point = new Vector2(seen.X, seen.Y) / seen.W;
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        return Rect.FromEdges(low.X, low.Y, high.X, high.Y).Intersect(screen);
    }
}
