using Corvane3.Engine.Packs;
using Corvane3.Engine.Sound;
using Corvane3.Media.Synth;

namespace Corvane3.Media;

/// <summary>Where sounds come from: the player's own folder, then the game's book of sounds. Any thread may ask.</summary>
public sealed class SoundStore
{
    private readonly AssetCatalog assets;
    private readonly SoundLibrary book;

    public SoundStore(AssetCatalog assets, SoundLibrary book, MusicCache kept)
    {
        (this.assets, this.book) = (assets, book);
        assets.Makes(address => book.Clip(address, kept));
    }

    /// <summary>Callers get a sound in the same frame, however long it takes to make: for clocks that do not wait for other threads.</summary>
    public bool LoadsAtOnce { get; init; }

    public bool Has(string address) => assets.Has(address) || book.Has(address);

    public Task<SoundClip?> LoadAsync(string address) =>
        LoadsAtOnce ? Task.FromResult(assets.Load<SoundClip>(address)) : assets.LoadAsync<SoundClip>(address);
}
