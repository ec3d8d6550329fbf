/*
 * Refreshes just the changed rectangle of a known picture, for Find and FindOwn. The rectangle is
 * widened to whole pixels of the smaller copy, cut from the source, halved level times and written
 * over the old pixels. False makes the caller upload everything; on true the entry already has the
 * texture's version.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

internal sealed partial class GlTextureCache
{
    /// <summary>Brings over only what has changed, as in moving pictures. False when the whole picture has to go.</summary>
    private unsafe bool UploadPart(GlTextureEntry picture, Texture texture, int level)
    {
        if (texture.ChangedSince(picture.Version) is not { } part) return false;
        var (width, height) = (texture.Width >> level, texture.Height >> level);
        var (left, top) = (part.Left >> level, part.Top >> level);
        // Start rounds down and end rounds up: at level 2, changes from 5 to 9 become 1 to 3, read
        // from source pixels 4 to 12.
        var (right, bottom) = (Math.Min(width, PixelsUpTo(part.Right, level)), Math.Min(height, PixelsUpTo(part.Bottom, level)));
        if (picture.IsOnPage && (left == 0 || top == 0 || right == width || bottom == height)) return false; // pages have edges twice

        var changed = new SKBitmap();
        texture.Pixels.ExtractSubset(changed, new SKRectI(left << level, top << level, right << level, bottom << level));
        for (var i = 0; i < level; i++)
        {
            using var larger = changed;
            changed = Downsampler.Halve(larger);
        }
        var pixels = new PixelRows(changed);
        if (picture.IsOnPage)
        {
            left += (int)MathF.Round(picture.Region.X * pageWidth);
            top += (int)MathF.Round(picture.Region.Top * pageHeight);
        }
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        // At level 0 the subset shares the texture's memory, so its rows are as far apart as in
        // the whole picture.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.RowBytes / 4);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, left, top, (uint)pixels.Width, (uint)pixels.Height, PixelFormat.Bgra,
            PixelType.UnsignedByte, pixels.First);
        picture.Version = texture.Version;
        picture.IsOpaque = picture.IsOpaque && pixels.AreOpaque;
        changed.Dispose();
        return true;
    }

    /// <summary>How many pixels of a smaller copy it takes to cover so many.</summary>
    private static int PixelsUpTo(int end, int level) => (end + (1 << level) - 1) >> level;
}
