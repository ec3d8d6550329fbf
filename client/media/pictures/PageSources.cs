using Corvane3.Engine.Drawing;

namespace Corvane3.UI;

/// <summary>
/// The services that supply the pages' pictures. Each registers itself here when it starts; until then its pictures are missing, and nobody waits for them.
/// </summary>
public sealed class PageSources
{
    /// <summary>A picture by its address in the asset catalog.</summary>
    public Func<string, Task<Texture?>> Asset { get; set; } = static _ => Task.FromResult<Texture?>(null);

    public Func<string, bool> HasAsset { get; set; } = static _ => false;

    /// <summary>The face of a card, small. The second value says that it is wanted before others.</summary>
    public Func<int, bool, Task<Texture?>> Card { get; set; } = static (_, _) => Task.FromResult<Texture?>(null);

    /// <summary>The face of a card in its full size.</summary>
    public Func<int, Task<Texture?>> WholeCard { get; set; } = static _ => Task.FromResult<Texture?>(null);

    /// <summary>The picture of a deck case, by its code.</summary>
    public Func<int, Task<Texture?>> DeckCase { get; set; } = static _ => Task.FromResult<Texture?>(null);

    /// <summary>The icon of a field mat, by its id.</summary>
    public Func<string, Task<Sprite?>> Mat { get; set; } = static _ => Task.FromResult<Sprite?>(null);

    /// <summary>The first series of duelists, in its order, as far as they are ready.</summary>
    public Func<IEnumerable<(string Id, string Name)>> Duelists { get; set; } = static () => [];
}
