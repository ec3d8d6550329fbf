/*
 * Finds the pictures that a page names by keys such as "card:123" and loads those that are
 * missing. GetTexture answers at once from the shared cache or the page's own, and starts
 * LoadTextureAsync if the cache asks for it. That picks the source by the part before the colon,
 * stores the result under the same cache key and announces it, so that the elements ask again.
 */
using System.Globalization;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Services;
using SkiaSharp;

namespace Corvane3.UI;

public abstract partial class ReactServantUI
{
    private const string CardHiPrefix = "cardhi:";
    private const string LogoResource = "KestrelUI/logo_alpha";
    private const int CoverMaxSize = 512;
    private const int TrophyMaxSize = 512;
    private const string TrophyFolder = "Data/Kestrel/Trophies";
    /// <summary>
    /// Kinds whose picture does not depend on the screen. Keys that begin so go to the shared
    /// cache, all others but "logo" to the page's own, unless a screen overrides IsSharedKey.
    /// </summary>
    private static readonly string[] SharedPrefixes = ["cover:", "case:", "char:", "portrait:", "avatar:", "trophy:", "map:", "card:"];

    private PictureCache textures => field ??= new PictureCache(Pictures.Recent);

    public override bool IsLoadingPictures => textures.IsLoading;

    private PageSources Sources => Pictures.Sources;

    /// <summary>The picture of a key, or none while it is on its way. Never waits.</summary>
    public Texture? GetTexture(string key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        // Both sizes of a card share one place in the cache: "cardhi:123" is stored as "card:123".
        // The key as asked for still goes to the loader, which tells by it which size to get.
        var storeKey = key.StartsWith(CardHiPrefix, StringComparison.Ordinal) ? "card:" + key[CardHiPrefix.Length..] : key;
        var isShared = IsSharedKey(storeKey);
        var texture = (isShared ? Pictures.Shared : textures).Find(storeKey, out var hasToLoad);
        // Not awaited: the caller gets what the cache has now, and the arrival makes the page ask
        // again.
        if (hasToLoad) LoadTextureAsync(key, storeKey, isShared).Forget();
        return texture;
    }

    /// <summary>Drops the page's own pictures, and has every element ask again for the one that it shows.</summary>
    private void ReloadPictures()
    {
        // Shared pictures stay, since this empties only the cache of this view.
        textures.Forget(_ => true);
        React.RefreshPictures(reload: true);
    }

    /// <summary>Whether all screens see the same picture under this key.</summary>
    protected virtual bool IsSharedKey(string key) => key == "logo" || SharedPrefixes.Any(prefix => key.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>Pictures that only this screen knows.</summary>
    protected virtual Task<Sprite?> LoadSpriteForKeyAsync(string key) => Task.FromResult<Sprite?>(null);

    protected virtual async Task<Texture?> LoadTextureForKeyAsync(string key)
    {
        if (key == "logo") return await Sources.Asset(LogoResource) ?? Logo.Picture;
        // Splits at the first colon only, so "map:a:b" gives "map" and "a:b".
        var parts = key.Split(':', 2);
        var rest = parts.Length > 1 ? parts[1] : "";
        // A key without a colon, even a bare "card", falls to the last case and is left to the
        // screen. A card or case whose code is no number has no picture.
        return parts[0] switch
        {
            "cover" when parts.Length > 1 => await LoadCoverAsync(rest),
            "case" when parts.Length > 1 => Code(rest) is { } code ? await Sources.DeckCase(code) : null,
            "char" when parts.Length > 1 => await Sources.Asset("sn" + rest),
            "portrait" when parts.Length > 1 => await Pictures.Characters.LoadPortraitAsync(rest),
            "avatar" when parts.Length > 1 => await Pictures.Characters.LoadAvatarAsync(rest),
            "trophy" when parts.Length > 1 => await LoadTrophyAsync(rest),
            "map" when parts.Length > 1 => rest.Length > 0 ? SpriteToTexture(await Sources.Mat(rest)) : null,
            "card" or "cardhi" when parts.Length > 1 => Code(rest) is { } code ? await Sources.Card(code, parts[0] == "cardhi") : null,
            _ => SpriteToTexture(await LoadSpriteForKeyAsync(key)),
        };
    }

    /// <summary>A sprite that is a part of a larger picture becomes one of its own.</summary>
    protected static Texture? SpriteToTexture(Sprite? sprite)
    {
        if (sprite is null) return null;
        var (region, source) = (sprite.Region, sprite.Texture);
        // The region is given in fractions of the texture. One that covers it all, give or take
        // rounding, returns the texture itself and not a copy.
        if (MathF.Abs(region.Width - 1) < 1e-6f && MathF.Abs(region.Height - 1) < 1e-6f) return source;
        var (width, height) = ((int)(region.Width * source.Width), (int)(region.Height * source.Height));
        // Regions count upwards from the bottom, bitmaps downwards from the top. In a 400 x 400
        // texture, Left 0.5, Top 0.75, Width 0.25 and Height 0.5 cut out 100 x 200 pixels from
        // left 200, top 100.
        var (left, top) = (region.Left * source.Width, (1 - region.Top) * source.Height);
        return Texture.Paint(source.Name, width, height, canvas =>
            canvas.DrawBitmap(source.Pixels, SKRect.Create(left, top, width, height), SKRect.Create(width, height), SKSamplingOptions.Default));
    }

    private async Task LoadTextureAsync(string key, string storeKey, bool isShared)
    {
        // Stays null if loading fails, and is stored even so: the cache has to learn that this
        // load is over.
        Texture? texture = null;
        try
        {
            texture = await LoadTextureForKeyAsync(key);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"The picture {key} cannot be loaded", failure);
        }
        (isShared ? Pictures.Shared : textures).Put(storeKey, texture);
        if (texture is null) return;
        // A shared picture is announced through Pictures, as other screens may show it too. One of
        // its own concerns this view alone, which may have been destroyed during the wait.
        if (isShared) Pictures.NotifyArrival();
        else if (this.Alive()) BumpTexDebounced();
    }

    /// <summary>
    /// Takes digits with an optional sign in front; spaces, separators or an empty text give null.
    /// </summary>
    private static int? Code(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var code) ? code : null;

    private async Task<Texture?> LoadCoverAsync(string group) =>
        DeckStore.FindGroupCover(group) is { Length: > 0 } cover ? await Pictures.Files.LoadAsync(DataFolder.Current.PathOf(cover), CoverMaxSize) : null;

    private async Task<Texture?> LoadTrophyAsync(string format)
    {
        // Takes the first file that exists, the format's own before "_default". With neither there
        // is no picture.
        var file = new[] { format, "_default" }.Select(name => DataFolder.Current.PathOf($"{TrophyFolder}/{name}.png")).FirstOrDefault(File.Exists);
        return file is null ? null : await Pictures.Files.LoadAsync(file, TrophyMaxSize);
    }
}
