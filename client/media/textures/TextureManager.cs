using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;
using SkiaSharp;

namespace Corvane3;

/// <summary>The pictures that all screens share, and small services around pictures.</summary>
public sealed class TextureManager : Manager
{
    internal const string FrameTexture = "_ProfileFrameTex";
    private const string Dependencies = "Starfold/Dependency";

    private readonly List<IPack> dependencies = [];

    public static TextureContainer container { get; } = new();

    /// <summary>The sleeves of both players, 0 being the near one. The duel says whose they are; without one a card keeps its back.</summary>
    public static Func<int, Material?> SleeveOf
    {
        get => Program.Current?.Sleeves ?? (static _ => null);
        set => Program.instance.Sleeves = value;
    }

    public override void Initialize() => LoadMaterials().Forget();

    /// <summary>Opens the packs that companions of the other edition need, and keeps them open.</summary>
    public async Task LoadMaterials()
    {
        foreach (var file in Program.instance.Assets.FilesIn(Dependencies).Where(file => file.EndsWith(".bundle", StringComparison.Ordinal)))
            if (await ABLoader.CacheFromFileAsync($"{Dependencies}/{file}") is { } pack) dependencies.Add(pack);
    }

    /// <summary>A picture in the data folder, or none and a line in the log.</summary>
    public static async Task<Texture?> LoadPicFromFileAsync(string path, CancellationToken token = default)
    {
        var place = DataFolder.Current.PathOf(path);
        if (!File.Exists(place)) return null;
        try
        {
            if (await Task.Run(() => Texture.Decode(path, DataFile.ReadBytes(place), mipLevels: true), token) is { } texture) return texture;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn(failure.Message);
        }
        Log.Warn($"Pic File [{path}] not fount.");
        return null;
    }

    /// <summary>
    /// Shows the figure of a card without its ground, as wide as it has to be. Nothing is seen before it is there, nor of a card without one.
    /// </summary>
    public static Task LoadCloseupAsync(int code, MeshRenderer renderer)
    {
        renderer.Enabled = false;
        return Lend(renderer, gone => CardImageLoader.LoadCloseupAsync(code, gone), () => CardImageLoader.ReleaseCloseup(code), figure =>
        {
            var (reach, scale) = (renderer.Mesh!.Bounds.Reach, renderer.Transform.Scale);
            renderer.Transform.Scale = scale with { X = scale.Y * reach.Y / reach.X * figure.Width / figure.Height };
            renderer.Picture = figure;
            renderer.Enabled = true;
        });
    }

    /// <summary>Dresses the model of a single card in the player's sleeve and the card's face. Other renderers can show the face too.</summary>
    /// <param name="hide">Until the face is there.</param>
    [Contract] public static async Task LoadDummyCard(ElementObjectManager model, int code, int player, bool hide, params MeshRenderer[] others)
    {
        if (hide) model.Node.Active = false;
        if (SleeveOf(player) is { } sleeve) model.GetElement<MeshRenderer>("DummyCardModel_back")!.Material = sleeve;
        var front = LoadCardToRendererWithMaterialAsync(model.GetElement<MeshRenderer>("DummyCardModel_front")!, code);
        await Task.WhenAll([front, .. others.Select(other => Lend(other, code, false, face => other.Picture = face))]);
        if (hide) model.Node.Active = true;
    }

    /// <summary>Gives a thing in space the finish and the face of a card, and takes the face back when the thing is gone.</summary>
    public static Task LoadCardToRendererWithMaterialAsync(MeshRenderer renderer, int code, bool cache = false)
    {
        renderer.Material = MaterialLoader.GetCardMaterial(code, threeD: true);
        return Lend(renderer, code, cache, face => renderer.Picture = face);
    }

    [Contract] public static Task LoadCardToRawImageWithoutMaterialAsync(Picture picture, int code, bool cache = false) =>
        Lend(picture, code, cache, face => picture.Texture = face);

    /// <summary>Shows the face that the card has on the table, which is there in most cases.</summary>
    public static Task LoadCardToSpriteAsync(SpriteRenderer renderer, int code) => Lend(renderer, gone => CardImageLoader.LoadTableCardAsync(code, true, gone),
        () => CardImageLoader.ReleaseTableCard(code), face => renderer.Sprite = new Sprite(face));

    public static Sprite GetCardRaceIcon(long race) => container.GetRaceIcon(race);

    /// <summary>What stands before the card's level, rank or link rating.</summary>
    public static Sprite GetCardLevelIcon(Card card) => card.GetLevelType() switch
    {
        Card.LevelType.Link => container.linkRating,
        Card.LevelType.Rank => container.typeRank,
        _ => container.typeLevel,
    };

    public static Sprite GetSpellTrapTypeIcon(Card card) => container.GetCardSpellTrapTypeIcon(card) ?? container.typeNone;

    public static Sprite GetCardCounterIcon(int type) => container.GetCounterIcon(type);

    /// <summary>The pile that a card lies in, or the side of the field.</summary>
    [Contract] public static Sprite GetCardLocationIcon(Rules.Messages.CardPlace place) => container.GetLocationIcon(place);

    /// <summary>Makes a button's picture gleam while the pointer is over it.</summary>
    [Contract] public static async Task SetCommonShopButtonMaterial(Picture image, bool hover)
    {
        var material = await MaterialLoader.LoadMaterialByNameAsync(hover ? "Gleam" : "Picture");
        if (image.Alive()) image.Material = material;
    }

    /// <summary>Lets all patterns of a profile frame repeat, but neither the frame itself nor the face in it.</summary>
    public static void ChangeProfileFrameMaterialWrapMode(Material? material)
    {
        foreach (var (property, slot) in material?.Textures.ToList() ?? [])
        {
            if (property is FrameTexture or Material.Picture) continue;
            var pattern = slot.Texture;
            material!.Set(property, slot with { Texture = Texture.FromBitmap(pattern.Name, pattern.Pixels, repeats: true, pattern.HasMipLevels) });
        }
    }

    [Contract] public static Sprite? Texture2Sprite(Texture? texture) => texture == null ? null : new Sprite(texture);

    /// <summary>A square with the texture in its middle, shifted right and up.</summary>
    public static Texture CreateCenteredTexture(Texture texture, int size, int offsetX, int offsetY) => Texture.Paint(texture.Name, size, size, canvas =>
        canvas.DrawBitmap(texture.Pixels, (size - texture.Width) / 2 + offsetX, (size - texture.Height) / 2 - offsetY, SKSamplingOptions.Default));

    /// <summary>The last two numbers are the column and the row behind the part's end.</summary>
    public static Texture GetCroppingTex(Texture texture, int startX, int startY, int endX, int endY) =>
        TextureProcessor.GetCroppingTex(texture, startX, startY, endX, endY);

    /// <summary>Gives the wholly clear pixels of the texture a color.</summary>
    public static void ReplaceTransparentPixelsWithColor(Texture texture, byte r, byte g, byte b, byte a)
    {
        var pixels = texture.Pixels.GetPixelSpan();
        var factor = a / 255f;
        for (var at = 0; at < pixels.Length; at += 4)
        {
            if (pixels[at + 3] != 0) continue;
            pixels[at] = (byte)(b * factor + 0.5f);
            pixels[at + 1] = (byte)(g * factor + 0.5f);
            pixels[at + 2] = (byte)(r * factor + 0.5f);
            pixels[at + 3] = a;
        }
        texture.Touch();
    }

    protected override void OnDestroyed()
    {
        foreach (var pack in dependencies) pack.Dispose();
    }

    private static Task Lend(Component user, int code, bool keep, Action<Texture> show) =>
        Lend(user, gone => CardImageLoader.LoadCardAsync(code, keep, gone), () => CardImageLoader.ReleaseCard(code), show);

    private static async Task Lend(Component user, Func<CancellationToken, Task<Texture?>> load, Action release, Action<Texture> show)
    {
        var gone = user.Destroyed;
        if (await load(gone) is not { } picture) return;
        gone.Register(release);
        if (!gone.IsCancellationRequested) show(picture);
    }
}
