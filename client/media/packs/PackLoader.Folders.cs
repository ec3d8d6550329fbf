using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Media;

internal sealed partial class PackLoader
{
    /// <summary>A new object with a copy of every template in the folder.</summary>
    public Node AllFromFolder(string path) => Use(Filled(path), packs =>
    {
        var whole = new Node(path[(path.LastIndexOf('/') + 1)..]);
        foreach (var template in TemplatesIn(packs)) template.SetParent(whole);
        return whole;
    });

    /// <summary>The folder's first template whose top has a component of the type, or else its first one.</summary>
    /// <param name="found">Called with what was picked before it is kept, with all packs of the folder still open.</param>
    public async Task<Node?> FromFolderAsync<T>(string path, bool cache, bool instantiate, Action<Node, IReadOnlyList<IPack>>? found) where T : class
    {
        if (folders.TryGetValue(path, out var known)) return Give(known, instantiate);
        var packs = await Task.Run(() => OpenFolder(path));
        if (packs.Count > 0)
        {
            var template = Use(packs, open => Pick<T>(path, open, cache, found, "[ABLoader]: LoadFromFolderAsync get no Scenenode: "));
            return Give(await Painted(template), instantiate);
        }
        Log.Error($"[LoadFromFolderAsync]: Path [{assets.PathOf(path)}] does not exist.");
        return null;
    }

    public Node FromFolder<T>(string path, bool cache, bool instantiate) where T : class =>
        Give(folders.GetValueOrDefault(path) ?? Use(Filled(path), open => Pick<T>(path, open, cache, null, "LoadFromFolderAsync get null: ")), instantiate);

    /// <summary>All templates of the folder whose top has a component of the type.</summary>
    public async Task<List<Node>> ManyFromFolderAsync<T>(string path) where T : class =>
        Use(await Task.Run(() => Filled(path)), packs => TemplatesIn(packs).Where(template => template.Get<T>() is not null).ToList());

    private static TResult Use<TResult>(List<IPack> packs, Func<List<IPack>, TResult> take)
    {
        try
        {
            return take(packs);
        }
        finally
        {
            foreach (var pack in packs) pack.Dispose();
        }
    }

    private List<IPack> Filled(string path) => OpenFolder(path) is { Count: > 0 } packs ? packs : throw Missing(path);

    /// <summary>The packs of a folder in the order of their names. Where none of the player's can be read, the game's own serves.</summary>
    private List<IPack> OpenFolder(string path)
    {
        var packs = assets.FilesIn(path).Select(file => assets.Catalog.Load<IPack>($"{path}/{file}")).OfType<IPack>().ToList();
        if (packs.Count == 0 && assets.Catalog.Has(path) && assets.Catalog.Load<IPack>(path) is { } own) packs.Add(own);
        return packs;
    }

    private Node Pick<T>(string path, List<IPack> packs, bool cache, Action<Node, IReadOnlyList<IPack>>? found, string complaint) where T : class
    {
        Node? first = null;
        foreach (var template in TemplatesIn(packs))
        {
            first ??= template;
            if (template.Get<T>() is null) continue;
            found?.Invoke(template, packs);
            if (cache) folders.TryAdd(path, template);
            return template;
        }
        Log.Info(complaint + path);
        return first ?? throw new InvalidDataException($"{path} has nothing to show.");
    }

    private IEnumerable<Node> TemplatesIn(List<IPack> packs) => packs.SelectMany(pack => TemplatesOf(pack).Select(asset => assets.Build(pack, asset)));
}
