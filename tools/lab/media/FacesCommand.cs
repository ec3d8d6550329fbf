using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.IO;
using Corvane3.Media;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Draws card faces side by side: each card in both styles and in the languages that cards are written in.</summary>
public sealed class FacesCommand : ILabCommand
{
    private const int Gap = 16;

    private static readonly string[] AllLanguages =
        [Language.English, Language.SimplifiedChinese, Language.TraditionalChinese, Language.Japanese, Language.Korean];

    /// <summary>A card of each kind of frame.</summary>
    private static readonly CardType[] Mix =
    [
        CardType.Normal, CardType.Effect, CardType.Tuner, CardType.Ritual, CardType.Fusion, CardType.Synchro, CardType.Xyz, CardType.Link,
        CardType.Pendulum, CardType.Token, CardType.Spell, CardType.Field, CardType.Trap, CardType.Counter, CardType.Maximum, CardType.Legend,
    ];

    public string Name => "faces";

    public string Help =>
        $"[CODE …] --out SHEET.png [--width 352] [--language en-US,ja-JP] [--style standard|speed|table|labeled|list] {LabData.Option}  draws card faces";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var codes =
            arguments.Words.Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out var code)
                ? code
                : throw new LabUsageException("a code is a number")).ToList();
        var styles = arguments.Option("style") switch
        {
            "standard" => new[] { CardRenderer.CardStyle.KEL_VES },
            "speed" or "table" or "labeled" or "list" => [CardRenderer.CardStyle.HASTEL_DUEL],
            null => Enum.GetValues<CardRenderer.CardStyle>(),
            var other => throw new LabUsageException($"there is no style {other}"),
        };
        var languages = arguments.Option("language")?.Split(',') ?? (codes.Count > 0 ? AllLanguages : [Language.English]);
        var size = arguments.Option("style") switch
        {
            "table" => FaceSize.Table,
            "labeled" => FaceSize.Labeled,
            "list" => FaceSize.Thumbnail,
            _ => FaceSize.Whole,
        };
        var faces = new List<SKBitmap>();
        foreach (var language in languages)
        {
            using var data = LabData.Open(arguments, language);
            if (codes.Count == 0) codes = GoodMix();
            foreach (var style in styles) faces.AddRange(Draw(codes, style, size));
        }
        Save(file, faces, codes.Count > 8 ? 8 : codes.Count, arguments.Number("width", 352));
        return faces.Count == codes.Count * styles.Length * languages.Length ? 0 : 1;
    }

    private static List<int> GoodMix()
    {
        var all = CardsManager.GetAllCards().OrderBy(card => card.Id).ToList();
        return [.. Mix.Select((type, i) => all.FindAll(card => card.HasType(type)) is { Count: > 0 } found ? found[i * 7 % found.Count].Id : 0)
            .Where(code => code > 0)];
    }

    private static IEnumerable<SKBitmap> Draw(List<int> codes, CardRenderer.CardStyle style, FaceSize size)
    {
        Config.Set(ClientOptions.CardStyle, style.ToString());
        using var renderer = new CardRenderer();
        foreach (var code in codes)
        {
            var art = ArtOf(code);
            var overFrame = CardImageLoader.LoadOverFrameAsync(code).GetAwaiter().GetResult();
            if (overFrame != null) CardRenderer.SetOverFrameOpaque(code, overFrame.Name == "Opaque");
            if (renderer.RenderCard(code, art, overFrame, size)) yield return renderer.renderTexture.Pixels.Copy();
            else Console.Error.WriteLine($"Nobody knows a card {code}.");
        }
    }

    /// <summary>Returns the picture in the data folder, or one painted just now.</summary>
    private static Texture? ArtOf(int code)
    {
        if (!ResourceManager.CardHasPicture(code)) return Texture.FromBitmap("art", CardArt.Paint(CardsManager.Get(code), 640));
        var art = CardImageLoader.LoadArtAsync(code).GetAwaiter().GetResult();
        CardImageLoader.ReleaseArt(code);
        return art;
    }

    private static void Save(string file, List<SKBitmap> faces, int columns, int width)
    {
        var height = width * 1024 / 704;
        using var sheet = new SKBitmap(columns * (width + Gap) + Gap, (faces.Count + columns - 1) / columns * (height + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x1B, 0x2C, 0x55));
        for (var i = 0; i < faces.Count; i++)
        {
            canvas.DrawBitmap(faces[i], SKRect.Create(Gap + i % columns * (width + Gap), Gap + i / columns * (height + Gap), width, height),
                SkiaConversions.Smooth);
            faces[i].Dispose();
        }
        using var encoded = sheet.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(file, encoded.SaveTo);
    }
}
