using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>Brings items of a draw list onto a screen of a given size, in the same way for every composer.</summary>
internal readonly struct Placement(Matrix4x4 viewProjection, int width, int height)
{
    /// <param name="isExact">Each pixel of the picture meets one of the screen.</param>
    public Matrix4x4 For(DrawList list, in DrawItem item, out bool isExact)
    {
        var matrix = list.Worlds[item.World] * viewProjection;
        isExact = item.Texture.KeepsPixels && PutOnPixels(ref matrix, list, item);
        return matrix;
    }

    /// <summary>Moves a picture that is seen upright in its own size onto whole pixels, so that it stays sharp.</summary>
    private bool PutOnPixels(ref Matrix4x4 matrix, DrawList list, in DrawItem item)
    {
        var upright = matrix is { M12: 0, M21: 0, M14: 0, M24: 0, M44: > 0 };
        if (!upright) return false;
        var (low, high) = (PixelOf(matrix, list.Vertices[item.First].Position), PixelOf(matrix, list.Vertices[item.First + 2].Position));
        var inOwnSize = MathF.Abs(high.X - low.X - item.Texture.Width) < 0.6f && MathF.Abs(high.Y - low.Y - item.Texture.Height) < 0.6f;
        if (!inOwnSize) return false;
        matrix.M41 += (MathF.Round(low.X) - low.X) * 2 / width * matrix.M44;
        matrix.M42 += (MathF.Round(low.Y) - low.Y) * 2 / height * matrix.M44;
        return true;
    }

    /// <summary>Returns a point's pixel from the lower left corner of the screen. Only for things that are seen upright.</summary>
    private Vector2 PixelOf(in Matrix4x4 matrix, Vector2 point) => new(
        (point.X * matrix.M11 + matrix.M41) / matrix.M44 * width / 2 + width / 2f,
        (point.Y * matrix.M22 + matrix.M42) / matrix.M44 * height / 2 + height / 2f);
}
