using Corvane3.Engine.Drawing;
using Corvane3.Media;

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
        LabPictures.SaveSheet([.. codes.Select(code => assets.Catalog.Load<Texture>(items.GetIconAddress(code, 0)) ?? Texture.Missing)], Columns, Side, file);
        return 0;
    }

    private static Items.ItemType KindCalled(string word) =>
        Enum.TryParse<Items.ItemType>(word, ignoreCase: true, out var kind) ? kind : throw new LabUsageException($"there are no items called {word}");
}
