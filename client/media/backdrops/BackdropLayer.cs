using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>
/// One sheet of a backdrop. Its place is given in units of a view 1920 wide and 1080 high about the origin, y down.
/// </summary>
/// <param name="Near">How far it moves with the viewer: 0 is the sky, 1 the heather in front.</param>
/// <param name="Detail">Pixels for one unit.</param>
/// <param name="Shines">It is light and adds to what lies behind.</param>
internal sealed record BackdropLayer(string Name, SKRect Bounds, float Near, float Detail, Action<SKCanvas> Paint, bool Shines = false)
{
    public int Width => (int)(Bounds.Width * Detail);

    public int Height => (int)(Bounds.Height * Detail);

    /// <summary>Paints into a bitmap of its own size.</summary>
    public SKBitmap Picture()
    {
        var pixels = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.Transparent);
        Fill(canvas);
        return pixels;
    }

    /// <summary>Paints on a clear canvas of its own size.</summary>
    public void Fill(SKCanvas canvas)
    {
        canvas.Scale(Detail);
        canvas.Translate(-Bounds.Left, -Bounds.Top);
        Paint(canvas);
    }
}
