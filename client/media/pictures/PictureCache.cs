using Corvane3.Engine.Drawing;

namespace Corvane3.UI;

/// <summary>Stores pictures by key, with those that are loading and those that are missing. Older ones last only while a page shows them.</summary>
internal sealed class PictureCache(RecentPictures recent)
{
    private readonly Dictionary<string, WeakReference<Texture>> textures = new(StringComparer.Ordinal);
    private readonly HashSet<string> loading = new(StringComparer.Ordinal);
    private readonly HashSet<string> missing = new(StringComparer.Ordinal);

    /// <summary>Was forgotten while it was loading, and so is out of date when it arrives.</summary>
    private readonly HashSet<string> outdated = new(StringComparer.Ordinal);

    public bool IsLoading => loading.Count > 0;

    /// <summary>The picture if it is there. Else the first who asks has to fetch it.</summary>
    public Texture? Find(string key, out bool hasToLoad)
    {
        Texture? texture = null;
        var isThere = textures.TryGetValue(key, out var reference) && reference.TryGetTarget(out texture);
        if (isThere) recent.Add(texture!);
        hasToLoad = !isThere && !missing.Contains(key) && loading.Add(key);
        return texture;
    }

    /// <summary>Stores a picture. For null, the key is not asked for again until <see cref="ForgetMissing"/>.</summary>
    public void Put(string key, Texture? texture)
    {
        loading.Remove(key);
        var isOutdated = outdated.Remove(key);
        if (texture is null) missing.Add(key);
        else if (!isOutdated) Keep(key, texture);
    }

    public void Forget(Func<string, bool> isStale)
    {
        foreach (var key in textures.Keys.Where(isStale).ToList()) textures.Remove(key);
        outdated.UnionWith(loading.Where(isStale));
    }

    public void ForgetMissing() => missing.Clear();

    private void Keep(string key, Texture texture)
    {
        textures[key] = new WeakReference<Texture>(texture);
        recent.Add(texture);
    }
}
