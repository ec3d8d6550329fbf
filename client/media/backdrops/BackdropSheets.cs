using Corvane3.Engine.Drawing;

namespace Corvane3.Media.Backdrops;

/// <summary>The painted sheets of a backdrop. Those of the first one are begun before there is a window.</summary>
internal sealed class BackdropSheets
{
    private static readonly WeakReference<BackdropSheets?> Newest = new(null);
    private static BackdropSheets? ahead;
    private readonly Lazy<Texture>[] pictures;
    private readonly Lazy<Texture> fog;

    private BackdropSheets(Backdrop view)
    {
        View = view;
        Layers = BackdropPainter.Layers(view);
        pictures = [.. Layers.Select(layer => new Lazy<Texture>(() =>
            Texture.PaintStill($"{view.Number} {layer.Name}", layer.Width, layer.Height, layer.Fill)))];
        fog = new(() => Texture.FromBitmap($"{view.Number} fog", BackdropPainter.Fog(view)));
    }

    public Backdrop View { get; }

    /// <summary>The layers from the sky to the heather.</summary>
    public BackdropLayer[] Layers { get; }

    /// <summary>Paints the sheets that <see cref="Of"/> will soon be asked for, one by one: a start has more to do.</summary>
    public static void Begin(int number)
    {
        var sheets = ahead = new BackdropSheets(Backdrop.Of(number));
        foreach (var picture in sheets.pictures) _ = picture.Value;
    }

    /// <summary>Those that are begun, or still to be seen somewhere, are not painted again.</summary>
    public static BackdropSheets Of(int number)
    {
        var view = Backdrop.Of(number);
        var sheets = Interlocked.Exchange(ref ahead, null) ?? (Newest.TryGetTarget(out var newest) ? newest : null);
        if (sheets?.View != view) sheets = new BackdropSheets(view);
        Newest.SetTarget(sheets);
        return sheets;
    }

    /// <summary>Paints what is not painted yet, all at once on other threads, in the order of the layers.</summary>
    public Task<Texture>[] Paint() => [.. pictures.Select(picture => Task.Run(() => picture.Value))];

    public Task<Texture> PaintFog() => Task.Run(() => fog.Value);
}
