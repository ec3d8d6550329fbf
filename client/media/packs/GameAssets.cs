using Corvane3.Data;
using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Media.Looks;
using Corvane3.Media.Map;

namespace Corvane3.Media;

/// <summary>
/// All assets of the game in one catalog: first the player's own files in the platform folder, then the game's packs and
/// what it paints and builds itself.
/// </summary>
public sealed class GameAssets
{
    private readonly PackTable packs;
    private readonly FolderSource own;
    private readonly string platformFolder;

    public GameAssets(ViewLibrary views, string platformFolder)
    {
        this.platformFolder = platformFolder;
        packs = new PackTable(File.ReadLines(Content.PathOf("assets.txt")), views);
        own = new FolderSource(platformFolder, static file => new MemoryStream(DataFile.ReadBytes(file)));
        Catalog = new AssetCatalog(own, packs);
        Scene = new SceneAssets(Catalog, views);
        Views = views;
        Duelists = new Characters(DataFolder.Current, () => FilesIn("").Select(file => Path.GetFileNameWithoutExtension(file)));
        var kept = new PictureDiskCache(DataFolder.Current);
        Catalog.Makes(address =>
            address == MoorMapPainter.Address ? FindMap(kept) : ItemPictures.Find(address) ?? PortraitPainter.Find(PortraitAddress(address)));
        Catalog.Makes(ItemMaterials.Find);
        Catalog.Reads((address, _) => ReadContainer(address));
        ShowPictures(views);
    }

    /// <summary>Lets view files name all that the game paints itself.</summary>
    public static void ShowPictures(ViewLibrary views)
    {
        var files = views.Pictures;
        views.Pictures = address => ItemPictures.Later(address) is { } texture ? new Sprite(texture) : EffectSprites.Find(address) ?? files(address);
    }

    public AssetCatalog Catalog { get; }

    /// <summary>The duelists of the character screen, whose pictures have addresses here.</summary>
    public Characters Duelists { get; }

    public SceneAssets Scene { get; }

    public ViewLibrary Views { get; }

    /// <summary>A template of a pack as an object outside of every tree.</summary>
    public Node Build(IPack pack, PackAsset asset) => Build(Read(pack, asset), asset);

    /// <summary>As <see cref="Build"/>, but read beside the main thread.</summary>
    public async Task<Node> BuildAsync(IPack pack, PackAsset asset) => Build(await Task.Run(() => Read(pack, asset)), asset);

    private static NodeTemplate Read(IPack pack, PackAsset asset) =>
        pack.Load<NodeTemplate>(asset) ?? throw new InvalidDataException($"{asset.Name} cannot be read.");

    private Node Build(NodeTemplate template, PackAsset asset)
    {
        var node = Views.Builder.Build(template, null, isForeign: true);
        node.Name = asset.Name;
        return node;
    }

    /// <summary>The map takes seconds to paint, so each version of the game does that once.</summary>
    private static Texture? FindMap(PictureDiskCache kept)
    {
        var madeFrom = PictureDiskCache.NumberOf($"{typeof(GameAssets).Module.ModuleVersionId}");
        if (kept.Load(MoorMapPainter.Address, madeFrom) is { } known) return known;
        var map = ItemPictures.Find(MoorMapPainter.Address);
        if (map is not null) kept.Save(MoorMapPainter.Address, madeFrom, map.Pixels);
        return map;
    }

    /// <summary>Whether anybody has a pack, a file or a picture of this address.</summary>
    public bool Has(string address) =>
        Catalog.Has(address) || Directory.Exists(PathOf(address)) || ItemPictures.Has(address)
        || PortraitPainter.Has(PortraitAddress(address)) || Views.Has(address);

    /// <summary>Whether the player has a file or folder of this address.</summary>
    public bool HasOwn(string address) => own.Has(address) || Directory.Exists(PathOf(address));

    /// <summary>Whether there are assets whose addresses begin so.</summary>
    public bool HasFamily(string start) => packs.HasFamily(start) || Views.Addresses.Any(view => view.StartsWith(start, StringComparison.Ordinal));

    /// <summary>The files that the player has in a folder, in the order of their names.</summary>
    public IReadOnlyList<string> FilesIn(string path)
    {
        var folder = PathOf(path);
        return Directory.Exists(folder) ? [.. Directory.GetFiles(folder).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)] : [];
    }

    /// <summary>The names of what a folder holds: folders and files of the player's, and packs of the game's own.</summary>
    public IEnumerable<string> NamesIn(string path)
    {
        var folder = PathOf(path);
        var own = Directory.Exists(folder) ? Directory.GetFileSystemEntries(folder).Select(entry => Path.GetFileName(entry)!) : [];
        return own.Union(packs.NamesIn(path)).Order(StringComparer.Ordinal);
    }

    public string PathOf(string path) => Path.Combine(platformFolder, path);

    private string PortraitAddress(string address) => DuelistPictures.PainterAddress(address, Duelists) ?? address;

    /// <summary>A pack of our own can be a container in another one: its assets lie there under their names.</summary>
    private NamedAssetContainer? ReadContainer(string address)
    {
        using var pack = Catalog.Load<IPack>(address);
        if (pack is null) return null;
        var container = new NamedAssetContainer();
        foreach (var asset in pack.Assets)
            container.Set<object>(asset.Name, asset.Kind == AssetKind.Template ? Build(pack, asset) : pack.Load<NamedAssetContainer>(asset));
        return container;
    }
}
