using Corvane3.Engine.Drawing;
using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3.Engine.Packs;

/// <summary>
/// All assets by address, wherever they lie. Sources are asked in their order, the player's own folder first; one that fails
/// lets the next answer. Endings in an address, as old names have them, need not be there in the file. Any thread may ask.
/// </summary>
public sealed partial class AssetCatalog
{
    private readonly IAssetSource[] sources;
    private readonly HashSet<string> reported = [];

    public AssetCatalog(params ReadOnlySpan<IAssetSource> sources)
    {
        this.sources = [.. sources];
        Reads(static (name, data) => Texture.Decode(name, data));
        Reads(SoundClip.Decode, static clip => !clip.IsSilent);
        Reads(static (_, data) => new StreamReader(new MemoryStream(data)).ReadToEnd());
        Reads((_, data) => ListedPack.Read(this, data));
    }

    public bool Has(string address) => Answers(address).Any();

    /// <summary>The sources that have it, each with the name under which it does.</summary>
    private IEnumerable<(IAssetSource Source, string Name)> Answers(string address)
    {
        foreach (var source in sources)
            foreach (var name in NamesOf(address))
            {
                if (Try(source, address, () => source.Has(name) ? name : null) is null) continue;
                yield return (source, name);
                break;
            }
    }

    private static string[] NamesOf(string address) =>
        Path.HasExtension(address) ? [address, Path.ChangeExtension(address, null)] : [address];

    private T? Try<T>(IAssetSource source, string address, Func<T?> ask) where T : class
    {
        try
        {
            return ask();
        }
        catch (Exception failure)
        {
            Report($"{address} cannot be had from {source.GetType().Name}: {failure.Message}");
            return null;
        }
    }

    private void Report(string problem)
    {
        lock (reported)
            if (!reported.Add(problem)) return;
        Log.Warn(problem);
    }
}
