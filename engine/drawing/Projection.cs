using System.Numerics;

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
}
