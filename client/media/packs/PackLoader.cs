using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Takes objects, materials and shaders out of packs. A template is an object outside of every tree: it is shared and never
/// shown, only copied. Main thread only.
/// </summary>
internal sealed partial class PackLoader(GameAssets assets, Items items)
{
    private readonly Dictionary<string, Node> files = [];
    private readonly Dictionary<string, Node> folders = [];

    /// <summary>The template that is named like the file, or else the pack's last one.</summary>
    public async Task<Node?> FromFileAsync(string path, bool cache, bool instantiate)
    {
        if (files.TryGetValue(path, out var known)) return Give(known, instantiate);
        using var pack = await OpenAsync(path) ?? throw Missing(path);
        var templates = TemplatesOf(pack).ToList();
        var name = path[(path.LastIndexOf('/') + 1)..];
        var chosen = name.Length == 0 ? null : templates.Find(asset => asset.Name == name);
        if ((chosen ?? templates.LastOrDefault()) is not { } asset) return null;
        var template = await Painted(await assets.BuildAsync(pack, asset));
        if (cache && !files.TryAdd(path, template)) Log.Warn($"Failed to cache {path}");
        return Give(template, instantiate);
    }

    /// <summary>The pack's first template.</summary>
    public Node? FromFile(string path, bool cache, bool instantiate)
    {
        if (files.TryGetValue(path, out var known)) return Give(known, instantiate);
        using var pack = assets.Catalog.Load<IPack>(path) ?? throw Missing(path);
        if (TemplatesOf(pack).FirstOrDefault() is not { } asset) return null;
        var template = assets.Build(pack, asset);
        if (cache) files.Add(path, template);
        return Give(template, instantiate);
    }

    public Task<IPack?> OpenAsync(string path) => assets.Catalog.LoadAsync<IPack>(path);

    public Task<Material?> MaterialAsync(string path, CancellationToken token) => TakeAsync<Material>(path, Path.GetFileName(path), token);

    public Task<Shader?> ShaderAsync(string path, CancellationToken token) => TakeAsync<Shader>(path, Path.GetFileNameWithoutExtension(path), token);

    /// <summary>Loads one asset of a pack. The pack is closed in any case, also if the load is canceled.</summary>
    private Task<T?> TakeAsync<T>(string path, string name, CancellationToken token) where T : class => Task.Run(() =>
    {
        using var pack = assets.Catalog.Load<IPack>(path) ?? throw Missing(path);
        return pack.Load<T>(name);
    }, token).WaitAsync(token);

    private static IEnumerable<PackAsset> TemplatesOf(IPack pack) => pack.Assets.Where(asset => asset.Kind == AssetKind.Template);

    /// <summary>Paints the pictures of a template on another thread, since large ones take too long for the frame in which they are first seen.</summary>
    internal static async Task<Node> Painted(Node template)
    {
        var pictures = template.GetInChildren<SpriteRenderer>(inactive: true).Select(sprite => sprite.Sprite?.Texture)
            .Concat(template.GetInChildren<MeshRenderer>(inactive: true).SelectMany(mesh => mesh.Pictures))
            .OfType<Texture>().Distinct().ToList();
        await Task.WhenAll(pictures.Select(picture => Task.Run(() => picture.Pixels)));
        return template;
    }

    private static Node Give(Node template, bool instantiate) => instantiate ? template.Clone() : template;

    private static FileNotFoundException Missing(string path) => new($"There is no pack {path}.");
}
