using System.Numerics;

namespace Corvane3.Engine.Layout;

/// <summary>Leads between the plane z = 0 of a space and the pixels of the screen, through the matrix that also draws it.</summary>
internal static class ScreenPlane
{
    public static Vector2? ToScreen(in Matrix4x4 toView, Vector2 point, Vector2 screen)
    {
        var seen = Vector4.Transform(new Vector4(point, 0, 1), toView);
        if (seen.W <= 0) return null;
        return (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * screen;
    }

    public static Vector2? FromScreen(in Matrix4x4 m, Vector2 pixel, Vector2 screen)
    {
        var at = pixel / screen * 2 - Vector2.One;
        // Where the point (x, y) is seen at "at": two linear equations for x and y.
        float a = m.M11 - at.X * m.M14, b = m.M21 - at.X * m.M24, c = at.X * m.M44 - m.M41;
        float d = m.M12 - at.Y * m.M14, e = m.M22 - at.Y * m.M24, f = at.Y * m.M44 - m.M42;
        var determinant = a * e - b * d;
        if (MathF.Abs(determinant) < 1e-12f) return null; // seen from the edge
        var point = new Vector2((c * e - b * f) / determinant, (a * f - c * d) / determinant);
        return point.X * m.M14 + point.Y * m.M24 + m.M44 > 0 ? point : null;
    }
}
