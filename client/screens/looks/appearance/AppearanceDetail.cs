using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Shows the chosen item large, with its name and description.</summary>
public sealed class AppearanceDetail : Component
{
    private AppearanceOption? shown;
    private bool hasLargePicture;

    public Label TextSetting { get; set; } = null!;

    public Label TextDescription { get; set; } = null!;

    public Picture Image { get; set; } = null!;

    /// <summary>Shows the tile's own picture until the large one has loaded. Null empties the panel.</summary>
    public void SetItem(AppearanceOption? option, ItemPreview? preloaded = null)
    {
        (TextSetting.Text, TextDescription.Text) = (option?.Name ?? "", option?.Description ?? "");
        (shown, hasLargePicture) = (option, false);
        ItemPreview.Show(Image, preloaded);
        if (option is not null) Node.GetInParents<ChooserUI>()!.Track(LoadLargeAsync(option));
    }

    /// <summary>Takes a picture that a tile has loaded late, if it belongs to the item shown.</summary>
    public void ApplyLoadedPreview(AppearanceOption option, ItemPreview? preview)
    {
        if (option == shown && !hasLargePicture) ItemPreview.Show(Image, preview);
    }

    private async Task LoadLargeAsync(AppearanceOption option)
    {
        var seat = Appearance.player;
        if (await ItemPreview.LoadAsync(option, isLarge: true, Destroyed) is not { } large || option != shown || seat != Appearance.player) return;
        hasLargePicture = true;
        ItemPreview.Show(Image, large);
    }
}
