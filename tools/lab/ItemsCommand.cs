/*
 * Draws the icons of the chosen item kinds into one PNG sheet, in rows of square cells. Run turns
 * the words into kinds, the kinds into item codes, and loads each code's icon through the game's
 * assets while it draws. The order of the words is the order on the sheet.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Media;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Draws all items that players can choose side by side.</summary>
public sealed class ItemsCommand : ILabCommand
{
    private const int Columns = 12, Side = 150;

    public string Name => "items";

    public string Help => "[Wallpaper|Face|Frame|Protector|Mat|Grave|Stand|Mate|Case …] --out SHEET.png  draws the icons of what players can choose";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var items = new Items(File.ReadLines(Engine.Content.PathOf("items.txt")));
        var kinds = arguments.Words.Count > 0 ? arguments.Words.Select(KindCalled) : Enum.GetValues<Items.ItemType>();
        var codes = kinds.SelectMany(items.ListOf).Select(item => $"{item.id}").ToList();
        var assets = new GameAssets(LabViews.Open(), Places.LabData);
        // The row count is rounded up: 30 icons make 12 * 150 = 1800 pixels by (30 + 11) / 12 = 3
        // rows, 450 pixels. Fewer than 12 icons narrow the sheet to a single row of their own
        // width.
        using var sheet = new SKBitmap(Math.Min(Columns, codes.Count) * Side, (codes.Count + Columns - 1) / Columns * Side);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x0F, 0x1A, 0x35));
        for (var i = 0; i < codes.Count; i++)
        {
            var icon = assets.Catalog.Load<Texture>(items.GetIconAddress(codes[i], 0)) ?? Texture.Missing;
            // Each icon keeps 4 pixels free on every side of its cell: number 14 lies in column 2,
            // row 1, so at 304, 154, with a side of 142.
            canvas.DrawBitmap(icon.Pixels, SKRect.Create(i % Columns * Side + 4, i / Columns * Side + 4, Side - 8, Side - 8),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var output = File.Create(file);
        sheet.Encode(output, SKEncodedImageFormat.Png, 100);
        return 0;
    }

    private static Items.ItemType KindCalled(string word) =>
        Enum.TryParse<Items.ItemType>(word, ignoreCase: true, out var kind) ? kind : throw new LabUsageException($"there are no items called {word}");
}
