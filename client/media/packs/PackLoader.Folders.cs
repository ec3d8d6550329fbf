using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Media;

internal sealed partial class PackLoader
{
    /// <summary>The folder's first template whose top has a component of the type, or else its first one.</summary>
    /// <param name="found">Gets what was picked before it is kept, with all packs of the folder still open.</param>
    public async Task<Node?> FromFolderAsync<T>(string path, bool cache, bool instantiate, Action<Node, IReadOnlyList<IPack>>? found) where T : class
    {
        if (folders.TryGetValue(path, out var known)) return Give(known, instantiate);
        var packs = await Task.Run(() => OpenFolder(path));
        try
        {
            if (packs.Count > 0) return Give(Pick<T>(path, packs, cache, found), instantiate);
            Log.Error($"[LoadFromFolderAsync]: Path [{assets.PathOf(path)}] does not exist.");
            return null;
        }
        finally
        {
            foreach (var pack in packs) pack.Dispose();
        }
    }

    public Node FromFolder<T>(string path, bool cache, bool instantiate) where T : class
    {
        if (folders.TryGetValue(path, out var known)) return Give(known, instantiate);
        var packs = OpenFolder(path);
        if (packs.Count == 0) throw Missing(path);
        var template = Pick<T>(path, packs, cache, null);
        foreach (var pack in packs) pack.Dispose();
        return Give(template, instantiate);
    }

    /// <summary>All templates of the folder whose top has a component of the type.</summary>
    public async Task<List<Node>> ManyFromFolderAsync<T>(string path) where T : class
    {
        var packs = await Task.Run(() => OpenFolder(path));
        if (packs.Count == 0) throw Missing(path);
        var templates = packs.SelectMany(pack => TemplatesOf(pack).Select(asset => Make(pack, asset))).Where(node => node.Get<T>() is not null).ToList();
        foreach (var pack in packs) pack.Dispose();
        return templates;
    }

    /// <summary>The packs of a folder in the order of their names. Where none of the player's can be read, the game's own serves.</summary>
    private List<IPack> OpenFolder(string path)
    {
        var packs = assets.FilesIn(path).Select(file => assets.Catalogue.Load<IPack>($"{path}/{file}")).OfType<IPack>().ToList();
        if (packs.Count == 0 && assets.Catalogue.Has(path) && assets.Catalogue.Load<IPack>(path) is { } own) packs.Add(own);
        return packs;
    }

    private Node Pick<T>(string path, List<IPack> packs, bool cache, Action<Node, IReadOnlyList<IPack>>? found) where T : class
    {
        Node? first = null, picked = null;
        foreach (var pack in packs)
        {
            foreach (var asset in TemplatesOf(pack))
            {
                var node = Make(pack, asset);
                first ??= node;
                if (node.Get<T>() is null) continue;
                picked = node;
                break;
            }
            if (picked is not null) break;
        }
        if (picked is null)
        {
            Log.Info($"[ABLoader]: LoadFromFolderAsync get no Scenenode: {path}");
            return first ?? throw new InvalidDataException($"{path} has nothing to show.");
        }
        found?.Invoke(picked, packs);
        if (cache) folders.TryAdd(path, picked);
        return picked;
    }
}
