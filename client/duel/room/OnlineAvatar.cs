using Corvane3.Engine.Drawing;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The face and frame that a player has announced to the room. What cannot be loaded is null.</summary>
public readonly record struct OnlineAvatar(Sprite? Face, Material? Frame)
{
    /// <param name="iconSeat">0 the own seat, 1 the opponent's, 2 and 3 their partners'.</param>
    public static async Task<OnlineAvatar> LoadAsync(OnlineAppearanceData look, int iconSeat)
    {
        var items = Program.instance.items;
        var frameIcon = await items.LoadConcreteItemIconAsync($"{look.Frame}", Items.ItemType.Frame, iconSeat);
        var frame = look.Frame == Items.CODE_DIY ? Appearance.matForFace?.Clone() : await ABLoader.LoadFrameMaterial($"{look.Frame}");
        Appearance.ApplyFrameTexture(frame, frameIcon);
        return new OnlineAvatar(await items.LoadConcreteItemIconAsync($"{look.Face}", Items.ItemType.Face, iconSeat), frame);
    }
}
