using System.Text.RegularExpressions;
using Corvane3.Engine.Drawing;
using Corvane3.Media.Backdrops;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The pictures of items by their old addresses, such as "ProtectorIcon1070002" or "DeckCase0003_L_HD". Any thread may ask.</summary>
internal static partial class PictureBook
{
    private const int Small = 256, Large = 512;

    private static readonly Dictionary<string, Action<SKCanvas, int, string>> Painters = new()
    {
        ["ProfileIcon"] = (canvas, code, _) => FacePainter.Paint(canvas, code),
        ["ProfileFrame"] = (canvas, code, _) => ProfileFramePainter.Paint(canvas, Motif.Of(code)),
        ["ProtectorIcon"] = (canvas, code, _) => Upright(canvas, code),
        ["DeckCase"] = (canvas, code, size) => CasePainter.Paint(canvas, Motif.Of(code), size.Contains("Open", StringComparison.Ordinal)),
        ["FieldIcon"] = (canvas, code, _) => MatPainter.PaintIcon(canvas, Motif.Of(code)),
        ["FieldObjIcon"] = (canvas, code, _) => FacePainter.PaintWhole(canvas, code, Sitters.Grave(code)),
        ["FieldAvatarBaseIcon"] = (canvas, code, _) => StandPainter.PaintIcon(canvas, Motif.Of(code)),
        ["WallPaperIcon"] = (canvas, code, _) => WallpaperPainter.Paint(canvas, code, Large, Large),
        [""] = (canvas, code, _) => FacePainter.PaintWhole(canvas, code, Sitters.Mate(code)),
        ["Menu-Random"] = (canvas, _, _) => MenuSigns.Random(canvas),
        ["Menu-Same"] = (canvas, _, _) => MenuSigns.Same(canvas),
        ["Menu-NoImage"] = (canvas, _, _) => MenuSigns.Nothing(canvas),
        ["Menu-DIY"] = (canvas, _, _) => MenuSigns.Own(canvas),
    };

    public static bool Has(string address) => Read(address) is not null;

    /// <summary>None for an address of another kind.</summary>
    public static Texture? Find(string address)
    {
        if (Read(address) is not var (paint, code, size)) return null;
        var pixels = size.Contains("HD", StringComparison.Ordinal) ? Large : Small;
        return Texture.FromBitmap(address, Painted(pixels, canvas => paint(canvas, code, size)), mipLevels: true);
    }

    private static SKBitmap Painted(int pixels, Action<SKCanvas> paint)
    {
        var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(pixels / (float)Large);
        paint(canvas);
        return bitmap;
    }

    private static (Action<SKCanvas, int, string> Paint, int Code, string Size)? Read(string address)
    {
        var match = Form().Match(address);
        if (!match.Success || !Painters.TryGetValue(match.Groups["word"].Value, out var paint)) return null;
        _ = int.TryParse(match.Groups["code"].Value, out var code);
        if (match.Groups["word"].Length == 0 && !Sitters.MateCodes.Contains(code)) return null;
        return (paint, code, match.Groups["size"].Value);
    }

    /// <summary>A card's back as a whole in a square.</summary>
    private static void Upright(SKCanvas canvas, int code)
    {
        var scale = Large / (float)SleevePainter.Height;
        canvas.Translate((Large - SleevePainter.Width * scale) / 2, 0);
        canvas.Scale(scale);
        canvas.ClipRect(new SKRect(0, 0, SleevePainter.Width, SleevePainter.Height));
        SleevePainter.Paint(canvas, Motif.Of(code));
    }

    [GeneratedRegex(@"^(?<word>[A-Za-z-]*)(?<code>\d{4,7})?(?<size>(_Open)?(_L)?(_[SH]D)?)$")]
    private static partial Regex Form();
}
