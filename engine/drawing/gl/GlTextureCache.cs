using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// Brings pictures to the GPU. Small ones share atlas pages, so that a whole screen is few draw calls. What is
/// seen much smaller than it is gets a smaller copy, made once and well.
/// </summary>
internal sealed partial class GlTextureCache(GL gl, int pageWidth, int pageHeight, int maxPages) : IDisposable
{
    private const int Border = 1, KeptFrames = 600;
    private const float MaxSeenToClear = 0.2f;

    private readonly Dictionary<(int Texture, int Level), GlTextureEntry> known = [];
    private readonly List<GlAtlasPage> pages = [];
    private readonly System.Runtime.CompilerServices.ConditionalWeakTable<Texture, GlTextureEntry> lent = [];
    private int frame;
    private uint[] framed = [];

    /// <summary>
    /// Makes the cache. If the CPU draws, its pages take less than a megabyte each: for more, the system hands out memory anew, which takes longer than
    /// a frame may.
    /// </summary>
    public GlTextureCache(GL gl, bool isSoftware) : this(gl, isSoftware ? 1024 : 2048, isSoftware ? 240 : 2048, isSoftware ? 256 : 16) { }

    /// <summary>How many times finer pictures with smaller copies are read along a slant.</summary>
    public int Anisotropy
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var picture in known.Values.Where(picture => !picture.IsOnPage)) picture.Version = -1; // set again with the next use
        }
    } = 1;

    /// <summary>Counts how often pictures lost their place.</summary>
    public int Moves { get; private set; }

    /// <summary>Called before pictures lose their place: what was collected with them has to be drawn now.</summary>
    public Action? BeforeMove { get; set; }

    /// <summary>How many textures the GPU keeps for pictures.</summary>
    internal int TextureCount => pages.Count + taken.Count + known.Values.Count(static picture => !picture.IsOnPage);

    /// <summary>Begins a frame. Now and then it frees large pictures and pages that are no longer shown.</summary>
    public void NextFrame()
    {
        if (pages.Count < maxPages / 4 && pages is [.., { Pictures.Count: > 0 }]) AddPage(); // a frame that brings many new pictures has no time for it
        if (++frame % KeptFrames != 0) return;
        FreeTaken();
        foreach (var (key, picture) in known)
        {
            var isTooFine = key.Level < 0 && picture.Finest < picture.Wanted;
            picture.Wanted = int.MaxValue;
            if (picture.IsOnPage || (picture.LastFrame >= frame - KeptFrames && !isTooFine)) continue;
            gl.DeleteTexture(picture.Texture);
            known.Remove(key);
        }
        for (var i = pages.Count - 2; i >= 0; i--)
        {
            if (pages[i].SeenSince(frame - KeptFrames) > 0) continue;
            Clear(pages[i]);
            gl.DeleteTexture(pages[i].Texture);
            pages.RemoveAt(i);
        }
    }

    /// <summary>The picture for something that shows it so many times smaller than it is.</summary>
    public GlTextureEntry Find(Texture texture, float shrink)
    {
        if (lent.TryGetValue(texture, out var other)) return other;
        if (texture.IsStill) return Take(texture);
        var level = LevelFor(texture, shrink);
        var key = (texture.Id, level);
        if (!known.TryGetValue(key, out var picture) || (picture.Version != texture.Version && !UploadPart(picture, texture, level)))
        {
            var pixels = PixelsOf(texture, level);
            picture ??= Place(key, pixels, texture);
            Upload(picture, pixels, texture);
            known[key] = picture;
        }
        picture.LastFrame = frame;
        return picture;
    }

    /// <summary>
    /// The whole picture in a texture of its own, as materials and things in space need it. It alone has smaller copies to choose
    /// from, and no finer ones than somebody has come close enough to see.
    /// </summary>
    public GlTextureEntry FindOwn(Texture texture, float shrink = 1)
    {
        if (lent.TryGetValue(texture, out var other)) return other;
        if (texture.IsStill) return Take(texture);
        var key = (texture.Id, -1);
        if (!known.TryGetValue(key, out var picture)) known[key] = picture = OwnTexture(key);
        if (Anisotropy == 1) shrink *= 1.25f; // then only the copy of the nearest size is read, from a shrink of 1.41 on the next smaller one
        var level = texture.HasMipLevels ? Math.Min((int)MathF.Log2(MathF.Max(1, shrink)), texture.MaxHalvings) : 0;
        picture.Wanted = Math.Min(picture.Wanted, level);
        if (level < picture.Finest || (picture.Version != texture.Version && (texture.HasMipLevels || !UploadPart(picture, texture, 0))))
        {
            picture.Finest = level;
            Upload(picture, PixelsOf(texture, level), texture, texture.HasMipLevels);
        }
        picture.LastFrame = frame;
        return picture;
    }

    /// <summary>Shows a texture of the GPU in place of the texture's own pixels from now on. It still belongs to its owner.</summary>
    public void Lend(Texture texture, uint picture)
    {
        if (lent.TryGetValue(texture, out var known) && known.Texture == picture) return;
        lent.AddOrUpdate(texture, new GlTextureEntry((texture.Id, 0), picture, false, new(0, 1, 1, -1)));
    }

    public void Dispose()
    {
        foreach (var picture in known.Values.Where(picture => !picture.IsOnPage)) gl.DeleteTexture(picture.Texture);
        foreach (var page in pages) gl.DeleteTexture(page.Texture);
        foreach (var (_, picture) in taken) gl.DeleteTexture(picture);
    }

    private static int LevelFor(Texture texture, float shrink)
    {
        if (texture.KeepsPixels || texture.IsPixelArt || shrink < 1.7f) return 0;
        return Math.Min((int)(MathF.Log2(shrink) + 0.25f), texture.MaxHalvings);
    }

    private static PixelRows PixelsOf(Texture texture, int level) => new(level > 0 ? texture.Halved(level) : texture.Pixels);

    private GlTextureEntry OwnTexture((int, int) key) => new(key, gl.GenTexture(), false, new(0, 1, 1, -1));

    private GlTextureEntry Place((int, int) key, PixelRows pixels, Texture texture)
    {
        if (texture.Repeats || !FitsOnPage(pixels)) return OwnTexture(key);
        while (true)
        {
            foreach (var page in pages)
            {
                if (!page.Packer.TryPlace(pixels.Width + 2 * Border, pixels.Height + 2 * Border, out var x, out var y)) continue;
                var (across, down) = (1f / pageWidth, 1f / pageHeight);
                var region = new Rect((x + Border) * across, (y + Border + pixels.Height) * down, pixels.Width * across, -pixels.Height * down);
                var picture = new GlTextureEntry(key, page.Texture, true, region);
                page.Pictures.Add(picture);
                return picture;
            }
            MakeRoom();
        }
    }

    private bool FitsOnPage(PixelRows pixels) =>
        pixels.Width + 2 * Border <= pageWidth && pixels.Height + 2 * Border <= pageHeight && pixels.Width * pixels.Height <= pageWidth * pageHeight / 4;

    /// <summary>Adds an atlas page, or clears the one of which least is visible.</summary>
    private void MakeRoom()
    {
        if (pages.Count < maxPages / 4 || MinSeen() is not { } least)
        {
            AddPage();
            return;
        }
        BeforeMove?.Invoke();
        Moves++;
        Clear(least);
    }

    private void Clear(GlAtlasPage page)
    {
        foreach (var picture in page.Pictures) known.Remove(picture.Key);
        page.Pictures.Clear();
        page.Packer.Clear();
    }

    /// <summary>Returns the page of which least is seen, or null while much of every page is seen and there may be more pages.</summary>
    private GlAtlasPage? MinSeen()
    {
        GlAtlasPage? least = null;
        var seen = pages.Count < maxPages ? MaxSeenToClear : float.MaxValue;
        foreach (var page in pages)
        {
            if (page.SeenSince(frame - 1) is var here && here >= seen) continue;
            (least, seen) = (page, here);
        }
        return least;
    }

    private unsafe void AddPage()
    {
        var page = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, page);
        Define(pageWidth, pageHeight, null, 0);
        Filter(TextureWrapMode.ClampToEdge, GLEnum.Linear, GLEnum.Linear);
        pages.Add(new GlAtlasPage(page, pageWidth, pageHeight));
    }

    private unsafe void Upload(GlTextureEntry picture, PixelRows pixels, Texture texture, bool hasCopies = false)
    {
        picture.Version = texture.Version;
        picture.IsOpaque = texture.IsOpaque;
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        if (picture.IsOnPage)
        {
            UploadToPage(picture, pixels);
            return;
        }
        var copies = hasCopies ? texture.MaxHalvings - picture.Finest : 0;
        Define(pixels);
        for (var level = 1; level <= copies; level++) Define(PixelsOf(texture, picture.Finest + level), level);
        var nearby = texture.IsPixelArt ? GLEnum.Nearest : GLEnum.Linear;
        var mixed = Anisotropy > 1 ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest; // one copy at a time is twice as fast in software
        Filter(texture.Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge, hasCopies ? mixed : nearby, nearby);
        if (!hasCopies) return;
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMaxLevel, copies);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMaxAnisotropy, (float)Anisotropy);
    }

    /// <summary>Uploads a picture with its edge pixels repeated around it, so that smooth sampling never meets a neighbor.</summary>
    private unsafe void UploadToPage(GlTextureEntry picture, PixelRows pixels)
    {
        var (width, height) = (pixels.Width + 2 * Border, pixels.Height + 2 * Border);
        var x = (int)MathF.Round(picture.Region.X * pageWidth) - Border;
        var y = (int)MathF.Round(picture.Region.Top * pageHeight) - Border;
        if (framed.Length < width * height) framed = new uint[width * height];
        for (var row = 0; row < height; row++)
        {
            var source = pixels[Math.Clamp(row - Border, 0, pixels.Height - 1)];
            var target = framed.AsSpan(row * width, width);
            source.CopyTo(target[Border..]);
            target[0] = source[0];
            target[^1] = source[^1];
        }
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        fixed (uint* first = framed)
        {
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Bgra, PixelType.UnsignedByte, first);
        }
    }

    private unsafe void Define(PixelRows pixels, int level = 0)
    {
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.RowBytes / 4);
        Define(pixels.Width, pixels.Height, pixels.First, level);
    }

    /// <summary>
    /// Defines a level of the texture. An unsized format lets the driver keep the bytes in our order, which is the fast one for drawing in software.
    /// </summary>
    private unsafe void Define(int width, int height, void* pixels, int level) =>
        gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba, (uint)width, (uint)height, 0, PixelFormat.Bgra, PixelType.UnsignedByte, pixels);

    private void Filter(TextureWrapMode wrap, GLEnum smaller, GLEnum larger)
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)smaller);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)larger);
    }
}
