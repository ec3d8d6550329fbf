using Silk.NET.OpenGL;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// Brings pictures to the graphics side. Small ones share the pages of one atlas, so that a whole screen is few draw calls.
/// What is seen much smaller than it is gets a smaller copy, made once and well.
/// </summary>
internal sealed class GlPictures(GL gl) : IDisposable
{
    private const int PageSize = 2048, LargestOnPage = 1024, FirstPages = 4, MostPages = 16, Border = 1;
    private const int KeptFrames = 600;

    private readonly Dictionary<(int Texture, int Level), GlPicture> known = [];
    private readonly List<ShelfPacker> packers = [];
    private int pages;
    private int frame;

    /// <summary>The texture array that holds the atlas pages.</summary>
    public uint Pages { get; private set; }

    /// <summary>Begins a frame, and now and then lets go of large pictures that nobody shows any more.</summary>
    public void NextFrame()
    {
        if (++frame % KeptFrames != 0) return;
        foreach (var (key, picture) in known.Where(pair => pair.Value.Own != 0 && pair.Value.LastFrame < frame - KeptFrames).ToList())
        {
            gl.DeleteTexture(picture.Own);
            known.Remove(key);
        }
    }

    /// <summary>The picture for a quad that shows it so many times smaller than it is. None: the atlas is full, see <see cref="MakeRoom"/>.</summary>
    public GlPicture? Find(Texture texture, float shrink)
    {
        var level = LevelFor(texture, shrink);
        var key = (texture.Id, level);
        var isKnown = known.TryGetValue(key, out var picture);
        if (!isKnown || picture!.Version != texture.Version)
        {
            using var smaller = level > 0 ? Shrink(texture, level) : null;
            var pixels = smaller ?? texture.Pixels;
            picture ??= Place(pixels, texture);
            if (picture == null) return null;
            Upload(picture, pixels, texture);
            picture.Version = texture.Version;
            known[key] = picture;
        }
        picture.LastFrame = frame;
        return picture;
    }

    /// <summary>The whole picture in a texture of its own, as materials need it.</summary>
    public GlPicture FindOwn(Texture texture)
    {
        var key = (texture.Id, -1);
        if (!known.TryGetValue(key, out var picture)) known[key] = picture = new(gl.GenTexture(), 0, new(0, 1, 1, -1));
        if (picture.Version != texture.Version)
        {
            Upload(picture, texture.Pixels, texture);
            picture.Version = texture.Version;
        }
        picture.LastFrame = frame;
        return picture;
    }

    /// <summary>
    /// Empties the atlas, since most of what filled it is not seen any more, or makes it larger where that is not so.
    /// What was drawn with it must be on its way already.
    /// </summary>
    public void MakeRoom()
    {
        var onPages = known.Where(pair => pair.Value.Own == 0).ToList();
        var seen = onPages.Where(pair => pair.Value.LastFrame >= frame - 1).Sum(pair => -pair.Value.Region.Width * pair.Value.Region.Height);
        foreach (var (key, _) in onPages) known.Remove(key);
        foreach (var packer in packers) packer.Clear();
        if (pages == 0 || (pages < MostPages && seen > pages * 0.4f)) Allocate(Math.Max(FirstPages, pages * 2));
    }

    public void Dispose()
    {
        foreach (var picture in known.Values.Where(picture => picture.Own != 0)) gl.DeleteTexture(picture.Own);
        gl.DeleteTexture(Pages);
    }

    private static int LevelFor(Texture texture, float shrink)
    {
        if (texture.KeepsPixels || texture.IsPixelArt || shrink < 1.7f) return 0;
        return Math.Min((int)(MathF.Log2(shrink) + 0.25f), (int)MathF.Log2(Math.Min(texture.Width, texture.Height)));
    }

    private static SKBitmap Shrink(Texture texture, int level)
    {
        var size = texture.Pixels.Info.WithSize(Math.Max(1, texture.Width >> level), Math.Max(1, texture.Height >> level));
        var smaller = new SKBitmap(size);
        using var source = texture.Pixels.PeekPixels();
        using var target = smaller.PeekPixels();
        source.ScalePixels(target, SkiaHelp.Smooth);
        return smaller;
    }

    private GlPicture? Place(SKBitmap pixels, Texture texture)
    {
        if (texture.Repeats || texture.HasMipLevels || pixels.Width > LargestOnPage || pixels.Height > LargestOnPage)
            return new(gl.GenTexture(), 0, new(0, 1, 1, -1));
        for (var page = 0; page < pages; page++)
        {
            if (!packers[page].TryPlace(pixels.Width + 2 * Border, pixels.Height + 2 * Border, out var x, out var y)) continue;
            const float Unit = 1f / PageSize;
            return new(0, page, new((x + Border) * Unit, (y + Border + pixels.Height) * Unit, pixels.Width * Unit, -pixels.Height * Unit));
        }
        return null;
    }

    private unsafe void Allocate(int count)
    {
        if (Pages != 0) gl.DeleteTexture(Pages);
        Pages = gl.GenTexture();
        pages = count;
        while (packers.Count < count) packers.Add(new ShelfPacker(PageSize));
        gl.BindTexture(TextureTarget.Texture2DArray, Pages);
        gl.TexImage3D(TextureTarget.Texture2DArray, 0, InternalFormat.Rgba8, PageSize, PageSize, (uint)count, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        Filter(TextureTarget.Texture2DArray, TextureWrapMode.ClampToEdge, GLEnum.Linear, GLEnum.Linear);
    }

    private unsafe void Upload(GlPicture picture, SKBitmap pixels, Texture texture)
    {
        if (picture.Own == 0)
        {
            UploadToPage(picture, pixels);
            return;
        }
        gl.BindTexture(TextureTarget.Texture2D, picture.Own);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.RowBytes / 4);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)pixels.Width, (uint)pixels.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels.GetPixels());
        if (texture.HasMipLevels) gl.GenerateMipmap(TextureTarget.Texture2D);
        var wrap = texture.Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        var nearby = texture.IsPixelArt ? GLEnum.Nearest : GLEnum.Linear;
        Filter(TextureTarget.Texture2D, wrap, texture.HasMipLevels ? GLEnum.LinearMipmapLinear : nearby, nearby);
    }

    /// <summary>With its edge pixels once more around it, so that smooth sampling never meets a neighbour.</summary>
    private unsafe void UploadToPage(GlPicture picture, SKBitmap pixels)
    {
        var (width, height) = (pixels.Width + 2 * Border, pixels.Height + 2 * Border);
        var x = (int)MathF.Round(picture.Region.X * PageSize) - Border;
        var y = (int)MathF.Round(picture.Region.Top * PageSize) - Border;
        var framed = new uint[width * height];
        for (var row = 0; row < height; row++)
        {
            var source = new ReadOnlySpan<uint>((byte*)pixels.GetPixels() + Math.Clamp(row - Border, 0, pixels.Height - 1) * pixels.RowBytes, pixels.Width);
            var target = framed.AsSpan(row * width, width);
            source.CopyTo(target[Border..]);
            target[0] = source[0];
            target[^1] = source[^1];
        }
        gl.BindTexture(TextureTarget.Texture2DArray, Pages);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        fixed (uint* first = framed)
        {
            gl.TexSubImage3D(TextureTarget.Texture2DArray, 0, x, y, picture.Page, (uint)width, (uint)height, 1, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }
    }

    private void Filter(TextureTarget target, TextureWrapMode wrap, GLEnum smaller, GLEnum larger)
    {
        gl.TexParameter(target, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(target, TextureParameterName.TextureWrapT, (int)wrap);
        gl.TexParameter(target, TextureParameterName.TextureMinFilter, (int)smaller);
        gl.TexParameter(target, TextureParameterName.TextureMagFilter, (int)larger);
    }
}
