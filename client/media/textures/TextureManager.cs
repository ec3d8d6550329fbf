using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.IO;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3;

/// <summary>The pictures that everybody shares, and small services around pictures.</summary>
public static class TextureManager
{
    public static TextureContainer container { get; } = new();

    /// <summary>A picture in the data folder, or none and a line in the log.</summary>
    public static async Task<Texture?> LoadPicFromFileAsync(string path, CancellationToken token = default)
    {
        var place = DataFolder.Current.PathOf(path);
        if (!File.Exists(place)) return null;
        try
        {
            var bytes = await File.ReadAllBytesAsync(place, token);
            if (await Task.Run(() => Texture.Decode(path, bytes, mipLevels: true), token) is { } texture) return texture;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn(failure.Message);
        }
        Log.Warn($"Pic File [{path}] not fount.");
        return null;
    }

    /// <summary>The picture of a card without its ground, which players add themselves; none for most.</summary>
    public static async Task<Texture?> LoadCloseupAsync(int code, CancellationToken token = default) =>
        await ResourceManager.GetCardCloseupAsync(code, token) is { } bytes ? await Task.Run(() => Texture.Decode($"Closeup_{code}", bytes, mipLevels: true), token) : null;

    /// <summary>Gives a thing in space the finish and the face of a card, and takes the face back when the thing is gone.</summary>
    public static Task LoadCardToRendererWithMaterialAsync(MeshRenderer renderer, int code, bool cache = false)
    {
        renderer.Material = MaterialLoader.GetCardMaterial(code, threeD: true);
        return Lend(renderer, code, cache, face => renderer.Picture = face);
    }

    public static Task LoadCardToRawImageWithoutMaterialAsync(Picture picture, int code, bool cache = false) =>
        Lend(picture, code, cache, face => picture.Texture = face);

    public static Sprite GetCardRaceIcon(long race) => container.GetRaceIcon(race);

    public static Sprite GetCardLevelIcon(Card card) => card.GetLevelType() switch
    {
        Card.LevelType.Link => container.GetKelLinkCount(card.GetLinkCount()) ?? container.typeNone,
        Card.LevelType.Rank => container.typeRank,
        _ => container.typeLevel,
    };

    public static Sprite GetSpellTrapTypeIcon(Card card) => container.GetCardSpellTrapTypeIcon(card) ?? container.typeNone;

    public static Sprite GetCardCounterIcon(int type) => container.GetCounterIcon(type);

    public static Sprite? Texture2Sprite(Texture? texture) => texture == null ? null : new Sprite(texture);

    /// <summary>A square with the texture in its middle, shifted right and up.</summary>
    public static Texture CreateCenteredTexture(Texture texture, int size, int offsetX, int offsetY) => Texture.Paint(texture.Name, size, size, canvas =>
        canvas.DrawBitmap(texture.Pixels, (size - texture.Width) / 2 + offsetX, (size - texture.Height) / 2 - offsetY, SKSamplingOptions.Default));

    /// <summary>The last two numbers are the column and the row behind the part's end.</summary>
    public static Texture GetCroppingTex(Texture texture, int startX, int startY, int endX, int endY) =>
        TextureProcessor.GetCroppingTex(texture, startX, startY, endX, endY);

    /// <summary>Gives the wholly clear pixels of the texture a colour.</summary>
    public static void ReplaceTransparentPixelsWithColor(Texture texture, byte r, byte g, byte b, byte a)
    {
        var pixels = texture.Pixels.GetPixelSpan();
        var factor = a / 255f;
        for (var at = 0; at < pixels.Length; at += 4)
        {
            if (pixels[at + 3] != 0) continue;
            (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = ((byte)(b * factor + 0.5f), (byte)(g * factor + 0.5f), (byte)(r * factor + 0.5f), a);
        }
        texture.Touch();
    }

    private static async Task Lend(Component user, int code, bool keep, Action<Texture> show)
    {
        var gone = user.Destroyed;
        if (await CardImageLoader.LoadCardAsync(code, keep, gone) is not { } face) return;
        gone.Register(() => CardImageLoader.ReleaseCard(code));
        if (!gone.IsCancellationRequested) show(face);
    }
}
