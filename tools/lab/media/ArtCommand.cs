using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Paints the pictures of cards side by side.</summary>
public sealed class ArtCommand : ILabCommand
{
    private const int Columns = 8, NameHeight = 18;

    public string Name => "art";

    public string Help => $"[CODE …] --out SHEET.png [--size 200] [--from N] [--count 48] {LabData.Option}  paints the pictures of cards above their names";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var size = arguments.Number("size", 200);
        using var data = LabData.Open(arguments);
        var cards = arguments.Words.Count > 0
            ? [.. arguments.Words.Select(
                word => CardsManager.Find(
                    int.TryParse(word, CultureInfo.InvariantCulture, out var code) ? code : throw new LabUsageException("a code is a number"))
                    ?? throw new LabUsageException($"nobody knows a card {word}"))]
            : CardsManager.GetAllCards().OrderBy(card => card.Id).Skip(arguments.Number("from", 0)).Take(arguments.Number("count", 48)).ToList();
        if (cards.Count * size == 0) throw new LabUsageException("there is nothing to paint");
        var columns = Math.Min(Columns, cards.Count);
        using var sheet = new SKBitmap(columns * size, (cards.Count + columns - 1) / columns * (size + NameHeight));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Black);
        using var typeface = SKTypeface.FromFile(Engine.Content.PathOf("fonts/Narrow-Regular.ttf"));
        using var font = new SKFont(typeface, NameHeight * 0.75f);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (var i = 0; i < cards.Count; i++)
        {
            using var art = CardArt.Paint(cards[i], 640);
            var (x, y) = (i % columns * size, i / columns * (size + NameHeight));
            canvas.DrawBitmap(art, SKRect.Create(x, y, size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            var name = cards[i].Name ?? "";
            canvas.DrawText(name[..font.BreakText(name, size - 4)], x + 2, y + size + NameHeight * 0.75f, SKTextAlign.Left, font, ink);
        }
        using var encoded = sheet.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(file, encoded.SaveTo);
        return 0;
    }
}
