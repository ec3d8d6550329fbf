using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The pictures that all pages of the program share, and who has to hear when one arrives.</summary>
public sealed class ScriptPictures
{
    public ScriptPictures() => Shared = new PictureCache(Recent);

    public PageSources Sources { get; } = new();

    public CharacterPictures Characters => new(this);

    /// <summary>Some page waits for a picture.</summary>
    public bool IsLoading => Shared.IsLoading || Hosts.Exists(host => host.IsLoadingPictures);

    internal RecentPictures Recent { get; } = new();

    internal PictureCache Shared { get; }

    internal PictureFiles Files { get; } = new(DataFolder.Current.PathOf("TextureCache"));

    /// <summary>All living views with a page, in the order in which they were made.</summary>
    internal List<ReactServantUI> Hosts { get; } = [];

    internal void ReloadCards()
    {
        Shared.Forget(key => key.StartsWith("card:", StringComparison.Ordinal));
        foreach (var host in Hosts) host.ReloadPictures();
    }

    internal void NotifyArrival()
    {
        foreach (var host in Hosts)
            if (host.Alive()) host.BumpTexDebounced();
    }
}
