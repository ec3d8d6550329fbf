using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Packs;

public sealed partial class AssetCatalog
{
    private readonly Dictionary<Type, List<AssetReader>> readers = [];
    private readonly Dictionary<Type, Func<string, object?>> makers = [];
    private readonly Dictionary<(Type, string), WeakReference<object>> loaded = [];

    /// <summary>
    /// Adds a reader for files of a type. It gets the address and the bytes, and returns null for other files. An incomplete asset is used only if no other
    /// source has a better one.
    /// </summary>
    public void Reads<T>(Func<string, byte[], T?> read, Func<T, bool>? isWhole = null) where T : class
    {
        var reader = new AssetReader(read, isWhole is null ? _ => true : asset => isWhole((T)asset));
        lock (readers)
        {
            if (readers.TryGetValue(typeof(T), out var known)) known.Add(reader);
            else readers.Add(typeof(T), [reader]);
        }
    }

    /// <summary>Sets what makes assets of a type that have no file. It is asked last.</summary>
    public void Makes<T>(Func<string, T?> make) where T : class
    {
        lock (readers) makers[typeof(T)] = make;
    }

    /// <summary>Loads an asset. All callers get the same object as long as it is used. Null, and one line in the log, if there is none.</summary>
    public T? Load<T>(string address) where T : class
    {
        var key = (typeof(T), address);
        lock (loaded)
            if (loaded.TryGetValue(key, out var known) && known.TryGetTarget(out var there)) return (T)there;
        if (ReadAny(typeof(T), address) is T asset) return Share(key, asset);
        asset = (T)Make(typeof(T), address)!;
        if (asset is null) Report($"There is no {typeof(T).Name} {address}.");
        return asset is Texture ? Share(key, asset) : asset; // other things that are made, such as materials, get changed by who asked
    }

    /// <summary>Loads on the thread pool.</summary>
    public Task<T?> LoadAsync<T>(string address) where T : class => Task.Run(() => Load<T>(address));

    private T Share<T>((Type, string) key, T asset) where T : class
    {
        if (asset is IDisposable) return asset; // it belongs to who asked
        lock (loaded)
        {
            if (loaded.TryGetValue(key, out var known) && known.TryGetTarget(out var other)) return (T)other; // another thread was faster
            loaded[key] = new WeakReference<object>(asset);
        }
        return asset;
    }

    private object? ReadAny(Type type, string address)
    {
        object? secondBest = null;
        foreach (var (source, name) in Answers(address))
        {
            if (Try(source, address, () => Read(type, address, source.Open(name))) is not var (asset, isWhole)) continue;
            if (isWhole) return asset;
            secondBest ??= asset;
        }
        return secondBest;
    }

    private Tuple<object, bool>? Read(Type type, string address, Stream? file)
    {
        if (file is null) return null;
        using var copy = new MemoryStream();
        using (file) file.CopyTo(copy);
        var data = copy.ToArray();
        AssetReader[] able;
        lock (readers) able = [.. readers.GetValueOrDefault(type) ?? []];
        foreach (var reader in able)
            if (reader.Read(address, data) is { } asset) return Tuple.Create(asset, reader.IsWhole(asset));
        Report($"{address} is there, but no {type.Name} that can be read.");
        return null;
    }

    private object? Make(Type type, string address)
    {
        Func<string, object?>? make;
        lock (readers) make = makers.GetValueOrDefault(type);
        return make is null ? null : NamesOf(address).Select(make).FirstOrDefault(asset => asset is not null);
    }

    private sealed record AssetReader(Func<string, byte[], object?> Read, Func<object, bool> IsWhole);
}
