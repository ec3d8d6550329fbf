using Corvane3.Engine.Drawing;
using Kestrel.Characters;

namespace Corvane3.UI;

/// <summary>Loads what a character is shown by. Null for an unknown character and for one without pictures.</summary>
public sealed class CharacterPictures(ScriptPictures pictures)
{
    private const int PortraitMaxSize = 512, AvatarMaxSize = 256;

    /// <summary>The game's own portraits are busts without a background.</summary>
    public Task<Texture?> LoadPortraitAsync(string? id) => Load(id, character => character.portrait, PortraitMaxSize);

    /// <summary>Returns a square picture. The portrait stands in for a missing avatar, and one of another shape is cut to the head.</summary>
    public async Task<Texture?> LoadAvatarAsync(string? id) =>
        TextureProcessor.CropToHead(await Load(id, character => character.avatar, AvatarMaxSize) ?? await LoadPortraitAsync(id));

    private async Task<Texture?> Load(string? id, Func<Character, string?> choose, int maxSize)
    {
        if (CharacterRegistry.ById(id) is not { } character || choose(character) is not { Length: > 0 } reference) return null;
        if (reference.StartsWith(Character.AddressPrefix, StringComparison.Ordinal))
            return await pictures.Sources.Asset(reference[Character.AddressPrefix.Length..]);
        var file = character.FileOf(reference);
        return File.Exists(file) ? await pictures.Files.LoadAsync(file, maxSize) : null;
    }
}
