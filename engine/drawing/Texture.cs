using System.Numerics;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// A picture: its pixels lie on the processor's side, where Skia reads and paints them, and each composer brings them
/// to its own side at first use and again after a change. Small pictures share atlas pages there; nobody else notices.
/// </summary>
public sealed class Texture
{
    private static int lastId;
    private readonly Lock gate = new();
    private SKBitmap? pixels;
    private Action<SKCanvas>? painter;
    private SKImage? image;
    private readonly List<SKBitmap> smaller = [];
    private int imageVersion, smallerVersion, opaqueVersion = -1, wholeChange, bytes;
    private SKRectI changedPart;
    private bool isOpaque, isScratch;

    private Texture(string name, int width, int height, SKBitmap? pixels, Action<SKCanvas>? painter)
    {
        (Name, Width, Height) = (name, Math.Max(1, width), Math.Max(1, height));
        this.painter = painter;
        if (pixels != null) Keep(pixels);
    }

    ~Texture()
    {
        if (bytes > 0) GC.RemoveMemoryPressure(bytes);
    }

    /// <summary>One white pixel: the picture behind every plain area.</summary>
    public static Texture White { get; } = Paint("white", 1, 1, canvas => canvas.Clear(SKColors.White));

    /// <summary>Stands in for a picture that is not there or cannot be read.</summary>
    public static Texture Missing { get; } = Paint("missing", 64, 64, PaintMissing);

    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>A name for messages.</summary>
    public string Name { get; }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>Repeats outside 0 to 1 in place of continuing its edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>Keeps smaller copies, for pictures that are seen far smaller than they are.</summary>
    public bool HasMipLevels { get; init; }

    /// <summary>If true, pixels stay hard when the texture is enlarged.</summary>
    public bool IsPixelArt { get; init; }

    /// <summary>Stands on whole screen pixels where it is seen upright in its own size, as text must to stay sharp.</summary>
    public bool KeepsPixels { get; set; }

    /// <summary>True for a picture made by <see cref="PaintStill"/>.</summary>
    internal bool IsStill { get; private init; }

    /// <summary>Bytes in the order B, G, R, A, alpha multiplied in, first row on top. Call <see cref="Touch"/> after writing into it.</summary>
    public SKBitmap Pixels
    {
        get
        {
            lock (gate) return pixels ?? PaintNow();
        }
    }

    /// <summary>The pixels as Skia draws them, without a copy.</summary>
    internal SKImage Image
    {
        get
        {
            lock (gate)
            {
                if (image == null || imageVersion != Version) (image, imageVersion) = (SKImage.FromPixels(Pixels.PeekPixels()), Version);
                return image;
            }
        }
    }

    /// <summary>True if no pixel is transparent.</summary>
    internal bool IsOpaque
    {
        get
        {
            lock (gate)
            {
                if (opaqueVersion != Version) (isOpaque, opaqueVersion) = (new PixelRows(Pixels).AreOpaque, Version);
                return isOpaque;
            }
        }
    }

    /// <summary>How often the picture can be halved.</summary>
    internal int MaxHalvings => BitOperations.Log2((uint)Math.Min(Width, Height));

    /// <summary>Paints a new picture. The canvas has y pointing down.</summary>
    public static Texture Paint(string name, int width, int height, Action<SKCanvas> paint, bool mipLevels = false)
    {
        var texture = new Texture(name, width, height, Painted(width, height, paint), null) { HasMipLevels = mipLevels };
        texture.MakeReady();
        return texture;
    }

    /// <summary>Makes a texture like <see cref="Paint"/>, but paints it only when it is first seen.</summary>
    public static Texture PaintLater(string name, int width, int height, Action<SKCanvas> paint, bool mipLevels = false) =>
        new(name, width, height, null, paint) { HasMipLevels = mipLevels };

    /// <summary>
    /// Paints a large picture that never changes. It is in memory only once: a composer takes its pixels over, and whoever else asks for them
    /// has them painted again.
    /// </summary>
    public static Texture PaintStill(string name, int width, int height, Action<SKCanvas> paint)
    {
        var texture = new Texture(name, width, height, null, paint) { IsStill = true };
        texture.PaintNow();
        return texture;
    }

    /// <summary>A picture to draw into and copy from. It must never be shown itself: its changes leave the screen as it is.</summary>
    public static Texture Scratch(int width, int height) => new("scratch", width, height, NewPixels(width, height), null) { isScratch = true };

    /// <summary>Takes the bitmap over; it is converted where its format differs.</summary>
    public static Texture FromBitmap(string name, SKBitmap bitmap, bool repeats = false, bool mipLevels = false)
    {
        if (bitmap.ColorType != SKColorType.Bgra8888 || bitmap.AlphaType == SKAlphaType.Unpremul)
        {
            var converted = NewPixels(bitmap.Width, bitmap.Height);
            using (var canvas = new SKCanvas(converted)) canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
            bitmap.Dispose();
            bitmap = converted;
        }
        var texture = new Texture(name, bitmap.Width, bitmap.Height, bitmap, null) { Repeats = repeats, HasMipLevels = mipLevels };
        texture.MakeReady();
        return texture;
    }

    /// <summary>Reads PNG, JPEG, WebP, GIF and BMP, very large ones smaller. Null if the bytes are no picture; any thread may ask.</summary>
    public static Texture? Decode(string name, ReadOnlySpan<byte> file, bool repeats = false, bool mipLevels = false, int maxSide = PictureFile.MaxSide) =>
        PictureFile.Read(file, maxSide) is { } bitmap ? FromBitmap(name, bitmap, repeats, mipLevels) : null;

    /// <summary>The picture in a file, or <see cref="Missing"/> and a line in the log.</summary>
    public static Texture Load(string path, bool repeats = false, bool mipLevels = false)
    {
        try
        {
            if (Decode(path, File.ReadAllBytes(path), repeats, mipLevels) is { } texture) return texture;
            Log.Warn($"The picture {path} cannot be read.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The picture {path} is missing: {failure.Message}");
        }
        return Missing;
    }

    /// <summary>Clears the picture and paints it anew. One that is shown changes on the main thread only, or half of it would be seen.</summary>
    public void Repaint(Action<SKCanvas> paint)
    {
        using var canvas = new SKCanvas(Pixels);
        canvas.Clear(SKColors.Transparent);
        paint(canvas);
        Touch();
    }

    /// <summary>Says that the pixels were changed.</summary>
    public void Touch()
    {
        Change();
        (wholeChange, changedPart) = (Version, SKRectI.Empty);
    }

    /// <summary>Says that only pixels in a part were changed, and spares the composer the others.</summary>
    public void Touch(SKRectI part)
    {
        Change();
        changedPart = changedPart.IsEmpty ? part : SKRectI.Union(changedPart, part);
    }

    /// <summary>Returns what has changed since an earlier version; null if that may be everything.</summary>
    internal SKRectI? ChangedSince(int version) => version >= wholeChange ? changedPart : null;

    /// <summary>The picture halved so many times, 1 at least. It stays the texture's own, and is far quicker than Skia's way.</summary>
    public SKBitmap Halved(int times)
    {
        lock (gate)
        {
            for (var i = 0; i < smaller.Count && smallerVersion != Version; i++) Downsampler.Halve(i == 0 ? Pixels : smaller[i - 1], smaller[i]);
            smallerVersion = Version;
            while (smaller.Count < times) smaller.Add(Downsampler.Halve(smaller.Count == 0 ? Pixels : smaller[^1]));
            return smaller[times - 1];
        }
    }

    /// <summary>A copy that is halved as often as it still has this size; itself if it is less than twice as large.</summary>
    public Texture HalvedTo(float width, float height)
    {
        var times = (int)MathF.Log2(MathF.Min(Width / width, Height / height));
        return times > 0 ? FromBitmap(Name, Halved(times)) : this;
    }

    /// <summary>Lets go of the pixels of a still picture, which a composer has taken over.</summary>
    internal void DropPixels()
    {
        lock (gate)
        {
            if (image is null) pixels = null; // else Skia reads them
        }
    }

    public void SavePng(string path)
    {
        using var file = File.Create(path);
        WritePng(file);
    }

    /// <summary>Encodes in memory first: a stream that failed within the native encoder, as on a full disk, would end the process.</summary>
    public void WritePng(Stream to)
    {
        using var encoded = Pixels.Encode(SKEncodedImageFormat.Png, 100);
        encoded.SaveTo(to);
    }

    /// <summary>Prepares what the first frame needs. Most textures are loaded on other threads, so this costs the main thread nothing.</summary>
    private void MakeReady()
    {
        _ = IsOpaque;
        if (HasMipLevels && MaxHalvings > 0) Halved(MaxHalvings);
    }

    private void Change()
    {
        if (IsStill) throw new InvalidOperationException($"{Name} is a still picture.");
        Pixels.NotifyPixelsChanged();
        Version++;
        if (!isScratch) AppearanceVersion.Note();
    }

    private SKBitmap PaintNow()
    {
        var painted = Painted(Width, Height, painter!);
        if (!IsStill) painter = null;
        Keep(painted);
        MakeReady();
        return painted;
    }

    private void Keep(SKBitmap kept)
    {
        pixels = kept;
        if (bytes > 0) return; // a still picture takes as much with its composer
        bytes = kept.ByteCount;
        GC.AddMemoryPressure(bytes); // else the collector sees a few bytes and lets pictures pile up
    }

    private static SKBitmap Painted(int width, int height, Action<SKCanvas> paint)
    {
        WorkerPriority.GiveWay();
        var pixels = NewPixels(width, height);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.Transparent);
        paint(canvas);
        return pixels;
    }

    private static SKBitmap NewPixels(int width, int height) =>
        new(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Bgra8888, SKAlphaType.Premul));

    private static void PaintMissing(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = new SKColor(0x6a, 0x52, 0x7a), StrokeWidth = 3, IsAntialias = true, Style = SKPaintStyle.Stroke };
        canvas.Clear(new SKColor(0x2a, 0x22, 0x36));
        canvas.DrawRect(3, 3, 58, 58, paint);
        canvas.DrawLine(3, 3, 61, 61, paint);
        canvas.DrawLine(61, 3, 3, 61, paint);
    }
}
