namespace Corvane3.Engine.Packs;

/// <summary>A place that files come from: a folder, an archive. Any thread may ask.</summary>
public interface IAssetSource
{
    bool Has(string address);

    /// <summary>The file's bytes. None, or a failure, lets the next source answer.</summary>
    Stream? Open(string address);
}
