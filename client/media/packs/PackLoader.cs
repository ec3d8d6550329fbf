using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Takes objects, materials and shaders out of packs. A template is an object outside of every tree: it is shared and never
/// shown, only copied. Main thread only.
/// </summary>
internal sealed partial class PackLoader(GameAssets assets)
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
        var template = Make(pack, asset);
        if (cache && !files.TryAdd(path, template)) Log.Warn($"Failed to cache {path}");
        return Give(template, instantiate);
    }

    /// <summary>The pack's first template.</summary>
    public Node? FromFile(string path, bool cache, bool instantiate)
    {
        if (files.TryGetValue(path, out var known)) return Give(known, instantiate);
        using var pack = assets.Catalogue.Load<IPack>(path) ?? throw Missing(path);
        if (TemplatesOf(pack).FirstOrDefault() is not { } asset) return null;
        var template = Make(pack, asset);
        if (cache) files.Add(path, template);
        return Give(template, instantiate);
    }

    /// <summary>A new object with a copy of every template in the folder.</summary>
    public Node AllFromFolder(string path)
    {
        var whole = new Node(path[(path.LastIndexOf('/') + 1)..]);
        foreach (var pack in OpenFolder(path))
        {
            foreach (var asset in TemplatesOf(pack)) Make(pack, asset).SetParent(whole);
            pack.Dispose();
        }
        return whole;
    }

    public Task<IPack?> OpenAsync(string path) => assets.Catalogue.LoadAsync<IPack>(path);

    public async Task<Material?> MaterialAsync(string path, CancellationToken token)
    {
        using var pack = await OpenAsync(path).WaitAsync(token) ?? throw Missing(path);
        return pack.Load<Material>(Path.GetFileName(path));
    }

    public async Task<Shader?> ShaderAsync(string path, CancellationToken token)
    {
        using var pack = await OpenAsync(path).WaitAsync(token) ?? throw Missing(path);
        return pack.Load<Shader>(Path.GetFileNameWithoutExtension(path));
    }

    private static IEnumerable<PackAsset> TemplatesOf(IPack pack) => pack.Assets.Where(asset => asset.Kind == AssetKind.Template);

    private Node Make(IPack pack, PackAsset asset)
    {
        var template = pack.Load<NodeTemplate>(asset) ?? throw new InvalidDataException($"{asset.Name} cannot be read.");
        var node = assets.Views.Builder.Build(template, null, isForeign: true);
        node.Name = asset.Name;
        return node;
    }

    private static Node Give(Node template, bool instantiate) => instantiate ? template.Clone() : template;

    private static FileNotFoundException Missing(string path) => new($"There is no pack {path}.");
}
