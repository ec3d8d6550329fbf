namespace Corvane3.Engine.Packs;

/// <summary>Assets that were put together, and whose order counts. What was loaded stays valid when the pack is closed.</summary>
public interface IPack : IDisposable
{
    /// <summary>The assets in stored order.</summary>
    IReadOnlyList<PackAsset> Assets { get; }

    /// <summary>The addresses of the packs that assets of this one use.</summary>
    IReadOnlyList<string> References { get; }

    /// <summary>Null if the asset is of another type or cannot be read.</summary>
    T? Load<T>(PackAsset asset) where T : class;
}
