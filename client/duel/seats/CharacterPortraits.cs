using Corvane3.Engine.Drawing;
using Corvane3.UI;
using Kestrel.Characters;

namespace Corvane3.Duel;

/// <summary>Loads the square picture that stands for a character in a duel: its avatar, or the head of its portrait.</summary>
internal static class CharacterPortraits
{
    private const int MaxSize = 256;
    private const double HeadCropTop = 0.06;

    public static async Task<Sprite?> LoadAsync(Character character)
    {
        var isSquare = !string.IsNullOrEmpty(character.avatar);
        if (await LoadTextureAsync(character, isSquare ? character.avatar : character.portrait) is not { } texture) return null;
        return new Sprite(isSquare ? texture : CropToHead(texture));
    }

    private static Texture CropToHead(Texture texture)
    {
        var side = Math.Min(texture.Width, texture.Height);
        var bottom = Math.Max(0, texture.Height - side - (int)Math.Round(side * HeadCropTop));
        return TextureProcessor.GetCroppingTex(texture, (texture.Width - side) / 2, bottom, side, side);
    }

    private static async Task<Texture?> LoadTextureAsync(Character character, string? reference)
    {
        if (string.IsNullOrEmpty(reference)) return null;
        if (reference.StartsWith(Character.AddressPrefix, StringComparison.Ordinal))
        {
            var (assets, address) = (Program.instance.Assets, reference[Character.AddressPrefix.Length..]);
            return assets.Has(address) ? await assets.Catalog.LoadAsync<Texture>(address) : null;
        }
        var path = DataFolder.Current.PathOf(character.FileOf(reference));
        return await Task.Run(() => File.Exists(path) && Texture.Decode(path, File.ReadAllBytes(path)) is { } large
            ? Texture.FromBitmap(path, PictureFiles.Downscale(large.Pixels, MaxSize))
            : null);
    }
}
