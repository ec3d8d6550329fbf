namespace Corvane3.UI;

/// <summary>The pictures that all pages of the program share.</summary>
public sealed class ScriptPictures
{
    public ScriptPictures() => Shared = new PictureCache(Recent);

    /// <summary>A picture has been loaded.</summary>
    internal event Action? Arrived;

    /// <summary>Cards look different now.</summary>
    internal event Action? CardsRedrawn;

    public PageSources Sources { get; } = new();

    public CharacterPictures Characters => new(this);

    public bool IsLoading => Shared.IsLoading;

    internal RecentPictures Recent { get; } = new();

    internal PictureCache Shared { get; }

    internal PictureFiles Files { get; } = new(DataFolder.Current.PathOf("TextureCache"));

    internal void ReloadCards()
    {
        Shared.Forget(key => key.StartsWith("card:", StringComparison.Ordinal));
        CardsRedrawn?.Invoke();
    }

    internal void NotifyArrival() => Arrived?.Invoke();
}
