using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Utility;
using static Corvane3.Items;

namespace Corvane3.UI;

/// <summary>The picture of a cosmetic item, in the form that its kind needs. Faces and frames are shown together with the seat's other half.</summary>
public sealed record ItemPreview(Sprite Sprite, Material? Material = null)
{
    private static Program Game => Program.instance;

    private static Material? SeatFrame => Appearance.Assets.Frame(Appearance.Mode, Appearance.player);

    private static int LargeSize => DeviceInfo.OnMobile ? 1 : 2;

    /// <summary>The picture for a tile, or the large one for the detail panel. Null when there is none.</summary>
    public static async Task<ItemPreview?> LoadAsync(AppearanceOption option, bool isLarge, CancellationToken token)
    {
        var (code, kind) = ($"{option.Code}", KindOf(option.Code));
        if (option.IsCard) return Of(await CardImageLoader.LoadArtAsync(option.Code, persistent: true, token));
        if (kind == ItemType.Protector) return Of((await ABLoader.LoadProtectorMaterial(code, token))?.GetTexture(Material.Picture));
        if (await Game.items.LoadItemIconAsync(code, isLarge ? LargeSize : 0) is not { } icon) return null;
        if (kind is not (ItemType.Face or ItemType.Frame)) return new(icon);
        await Frame.Until(() => Appearance.loaded, token);
        if (kind == ItemType.Face) return new(icon, isLarge ? SeatFrame : Appearance.matForFace);
        var material = await ABLoader.LoadFrameMaterial(code); // a copy of our own
        Appearance.ApplyFrameTexture(material, icon);
        return new(await LoadSeatFaceAsync(), material);
    }

    /// <summary>The edited seat's face in its frame.</summary>
    public static async Task<ItemPreview> LoadProfileAsync()
    {
        await Frame.Until(() => Appearance.loaded);
        return new(await LoadSeatFaceAsync(), SeatFrame);
    }

    /// <summary>Shows a preview, or hides the picture when there is none.</summary>
    public static void Show(Picture picture, ItemPreview? preview)
    {
        if (picture.Alive()) (picture.Sprite, picture.Material, picture.Node.Active) = (preview?.Sprite, preview?.Material, preview is not null);
    }

    private static ItemPreview? Of(Texture? texture) => texture is null ? null : new(new Sprite(texture));

    /// <summary>Loads the face of a seat. A random or custom one is that which the cache holds; a deck has none, and shows its player's.</summary>
    private static async Task<Sprite> LoadSeatFaceAsync()
    {
        var (mode, seat) = Appearance.IsEditingDeck ? (DuelMode.Duel, "0") : (Appearance.Mode, Appearance.player);
        var code = Config.Get(SeatOptions.Item(mode, "Face", seat));
        var face = KindOf(NumberOf(code)) == ItemType.Face ? await Game.items.LoadItemIconAsync(code, LargeSize) : Appearance.Assets.Face(mode, seat);
        return face ?? TextureManager.container.black;
    }
}
