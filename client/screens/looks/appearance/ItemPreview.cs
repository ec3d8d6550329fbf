using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Utility;
using static Corvane3.Items;

namespace Corvane3.UI;

/// <summary>The picture of a cosmetic item, in the form that its kind needs. Faces and frames are shown together with the seat's other half.</summary>
public sealed record ItemPreview(Sprite Sprite, Material? Material = null)
{
    private static Program Game => Program.instance;

    /// <summary>The picture for a tile. Null when there is none.</summary>
    public static Task<ItemPreview?> LoadSmallAsync(AppearanceOption option, CancellationToken token) =>
        LoadAsync(option, size: 0, Task.FromResult<Sprite?>(TextureManager.container.black), Appearance.matForFace, token);

    /// <summary>The picture for the detail panel. Null when there is none.</summary>
    public static Task<ItemPreview?> LoadLargeAsync(AppearanceOption option, CancellationToken token)
    {
        var face = KindOf(option.Code) == ItemType.Frame ? LoadSeatFaceAsync() : Task.FromResult<Sprite?>(null);
        return LoadAsync(option, LargeSize, face, Appearance.Assets.Frame(Appearance.condition, Appearance.player), token);
    }

    /// <summary>The edited seat's face in its frame.</summary>
    public static async Task<ItemPreview> LoadProfileAsync()
    {
        var frame = Appearance.Assets.Frame(Appearance.condition, Appearance.player);
        return new(await LoadSeatFaceAsync() ?? TextureManager.container.black, frame);
    }

    private static int LargeSize => DeviceInfo.OnMobile ? 1 : 2;

    /// <summary>Shows a preview, or hides the picture when there is none.</summary>
    public static void Show(Picture picture, ItemPreview? preview)
    {
        if (picture.Alive()) (picture.Sprite, picture.Material, picture.Node.Active) = (preview?.Sprite, preview?.Material, preview is not null);
    }

    private static async Task<ItemPreview?> LoadAsync(AppearanceOption option, int size, Task<Sprite?> face, Material? frame, CancellationToken token)
    {
        var code = $"{option.Code}";
        if (option.IsCard) return Of(await CardImageLoader.LoadArtAsync(option.Code, persistent: true, token));
        var kind = KindOf(option.Code);
        if (kind == ItemType.Protector) return Of((await ABLoader.LoadProtectorMaterial(code, token))?.GetTexture(Material.Picture));
        if (await Game.items.LoadItemIconAsync(code, size) is not { } icon) return null;
        if (kind != ItemType.Frame) return new(icon, kind == ItemType.Face ? frame : null);
        var material = await ABLoader.LoadFrameMaterial(code); // a copy of our own
        Appearance.ApplyFrameTexture(material, icon);
        return new(await face ?? TextureManager.container.black, material);
    }

    private static ItemPreview? Of(Texture? texture) => texture is null ? null : new(new Sprite(texture));

    /// <summary>For a random or custom face, the one that the cache holds.</summary>
    private static async Task<Sprite?> LoadSeatFaceAsync()
    {
        var (context, seat) = (Appearance.condition, Appearance.player);
        var code = Config.Get($"{context}Face{seat}");
        return KindOf(NumberOf(code)) == ItemType.Face ? await Game.items.LoadItemIconAsync(code, LargeSize) : Appearance.Assets.Face(context, seat);
    }
}
