namespace Corvane3.Engine.Packs;

public static class PackExtensions
{
    /// <summary>The first asset of this name that is of the type.</summary>
    public static T? Load<T>(this IPack pack, string name) where T : class
    {
        foreach (var asset in pack.Assets)
            if (asset.Name == name && pack.Load<T>(asset) is { } loaded) return loaded;
        return null;
    }

    /// <summary>All assets of the type, in stored order.</summary>
    public static IEnumerable<T> LoadAll<T>(this IPack pack) where T : class => pack.Assets.Select(pack.Load<T>).OfType<T>();
}
