using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Corvane3.Engine.Drawing;
using Corvane3.Media.Backdrops;
using Corvane3.Media.Map;
using Corvane3.UI;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The pictures of items by their old addresses, such as "ProtectorIcon1070002" or "DeckCase0003_L_HD". Any thread may ask.</summary>
internal static partial class ItemPictures
{
    private const int Small = 256, Large = 512;

    private static readonly Dictionary<string, Action<SKCanvas, int, string>> Painters = new()
    {
        ["ProfileIcon"] = (canvas, code, _) => FacePainter.Paint(canvas, code),
        ["ProfileFrame"] = (canvas, code, _) => ProfileFramePainter.Paint(canvas, Motif.Of(code)),
        ["ProtectorIcon"] = (canvas, code, _) => Upright(canvas, code),
        ["DeckCase"] = (canvas, code, size) => CasePainter.Paint(canvas, Motif.Of(code), size.Contains("Open", StringComparison.Ordinal)),
        ["FieldIcon"] = (canvas, code, _) => MatPainter.PaintIcon(canvas, Motif.Of(code)),
        ["FieldObjIcon"] = (canvas, code, _) => FacePainter.PaintWhole(canvas, code, PortraitSubjects.Grave(code)),
        ["FieldAvatarBaseIcon"] = (canvas, code, _) => StandPainter.PaintIcon(canvas, Motif.Of(code)),
        ["WallPaperIcon"] = (canvas, code, _) => WallpaperPainter.Paint(canvas, code, Large, Large),
        ["Trophy"] = (canvas, code, _) => TrophyPainter.Paint(canvas, code),
        [""] = (canvas, code, _) => FacePainter.PaintWhole(canvas, code, PortraitSubjects.Mate(code)),
        ["Menu-Random"] = (canvas, _, _) => MenuIcons.Random(canvas),
        ["Menu-Same"] = (canvas, _, _) => MenuIcons.Same(canvas),
        ["Menu-NoImage"] = (canvas, _, _) => MenuIcons.Nothing(canvas),
        ["Menu-Spot"] = (canvas, _, _) => MenuIcons.Spot(canvas), // takes any tint, like the shade
        ["Menu-DIY"] = (canvas, _, _) => MenuIcons.Own(canvas),
    };

    /// <summary>Pictures that are no squares, or that things in space wear.</summary>
    private static readonly Dictionary<string, (int Width, int Height, Action<SKCanvas, int> Paint)> Sheets = new()
    {
        ["MatCloth"] = (MatPainter.Width, MatPainter.Height, (canvas, code) => MatPainter.Paint(canvas, Motif.Of(code))),
        ["MatRelief"] = (MatPainter.Width, MatPainter.Height, (canvas, _) => MatPainter.PaintRelief(canvas)),
        ["TableWood"] = (1600, 1000, (canvas, _) => MatPainter.PaintTable(canvas, 1600, 1000, resolution: 10)),
        ["TableBoards"] = (800, 500, (canvas, _) => MatPainter.PaintTable(canvas, 800, 500, resolution: 5, isUnderMats: false)),
        ["InnTable"] = (InnTablePainter.Width, InnTablePainter.Height, (canvas, _) => InnTablePainter.Paint(canvas)),
        [MoorMapPainter.Address] = (MoorMapPainter.Width, MoorMapPainter.Height, (canvas, _) => MoorMapPainter.Paint(canvas)),
        ["StandTop"] = (StandPainter.Size, StandPainter.Size, (canvas, code) => StandPainter.PaintTop(canvas, Motif.Of(code))),
        ["WallpaperView"] = (1920, 1080, (canvas, code) => BackdropPainter.PaintAll(canvas, Backdrop.Of(WallpaperPainter.ViewOf(code)), 1920, 1080)),
        ["WallpaperFront"] = (1150, 1150, (canvas, code) => WallpaperPainter.PaintFront(canvas, code, 1150)),
        ["Figure"] = (FigureSheet.Size, FigureSheet.Size, FigureSheet.PaintItem),
        ["CardFigure"] = (FigureSheet.Size, FigureSheet.Size, FigureSheet.PaintCard),
    };

    /// <summary>What code has by field, for views and pages.</summary>
    private static readonly Dictionary<string, Func<TextureContainer, Sprite?>> Signs = new()
    {
        ["Sign-Level"] = signs => signs.typeLevel,
        ["Sign-Rank"] = signs => signs.typeRank,
        ["Sign-Link"] = signs => signs.GetKelLinkCount(1),
        ["Menu-Shade"] = _ => new Sprite(Texture.White),
        ["KestrelUI/logo_alpha"] = _ => new Sprite(Logo.Picture),
    };

    private static readonly ConcurrentDictionary<string, WeakReference<Texture>> Shown = new();

    public static bool Has(string address) => Signs.ContainsKey(address) || Read(address) is not null;

    /// <summary>Returns the picture of an address; null for an address of another kind.</summary>
    public static Texture? Find(string address)
    {
        if (Signs.TryGetValue(address, out var sign)) return sign(TextureManager.container)?.Texture;
        if (Read(address) is not var (word, code, size)) return null;
        if (Sheets.TryGetValue(word, out var sheet))
            return Texture.Paint(address, sheet.Width, sheet.Height, canvas => sheet.Paint(canvas, code), mipLevels: true);
        var pixels = size.Contains("HD", StringComparison.Ordinal) ? Large : Small;
        return Texture.Paint(address, pixels, pixels, canvas =>
        {
            canvas.Scale(pixels / (float)Large);
            Painters[word](canvas, code, size);
        }, mipLevels: true);
    }

    /// <summary>Returns the picture that all views with this address share. It is painted when it is first seen.</summary>
    public static Texture? Later(string address)
    {
        if (Signs.ContainsKey(address)) return Find(address);
        if (Shown.TryGetValue(address, out var known) && known.TryGetTarget(out var there)) return there;
        var read = Read(address);
        // while views are checked, words stand for numbers
        var word = read?.Word ?? Sheets.Keys.FirstOrDefault(key => address.StartsWith(key, StringComparison.Ordinal));
        if (word is null) return null;
        var (code, size) = (read?.Code ?? 1, read?.Size ?? "");
        var made = Sheets.TryGetValue(word, out var sheet)
            ? Texture.PaintLater(address, sheet.Width, sheet.Height, canvas => sheet.Paint(canvas, code), mipLevels: true)
            : Texture.PaintLater(address, Large, Large, canvas => Painters[word](canvas, code, size), mipLevels: true);
        Shown[address] = new WeakReference<Texture>(made);
        return made;
    }

    private static (string Word, int Code, string Size)? Read(string address)
    {
        var match = Form().Match(address);
        var word = match.Groups["word"].Value;
        if (!match.Success || !Painters.ContainsKey(word) && !Sheets.ContainsKey(word)) return null;
        _ = int.TryParse(match.Groups["code"].Value, out var code);
        if (word.Length == 0 && !PortraitSubjects.MateCodes.Contains(code)) return null;
        return (word, code, match.Groups["size"].Value);
    }

    /// <summary>Paints a card's whole back in a square.</summary>
    private static void Upright(SKCanvas canvas, int code)
    {
        var scale = Large / (float)SleevePainter.Height;
        canvas.Translate((Large - SleevePainter.Width * scale) / 2, 0);
        canvas.Scale(scale);
        canvas.ClipRect(new SKRect(0, 0, SleevePainter.Width, SleevePainter.Height));
        SleevePainter.Paint(canvas, Motif.Of(code));
    }

    [GeneratedRegex(@"^(?<word>[A-Za-z-]*)(?<code>\d{3,9})?(?<size>(_Open)?(_L)?(_[SH]D)?)$")]
    private static partial Regex Form();
}
