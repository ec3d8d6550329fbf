using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Media.Looks;

namespace Corvane3.UI;

/// <summary>What hangs behind the screens.</summary>
public sealed partial class UIManager
{
    /// <summary>The code of the wallpaper in use.</summary>
    public string currentWallpaper { get; set; } = "";

    public bool HasWallpaper => currentWallpaper != "" && currentWallpaper != $"{Items.CODE_NONE}";

    /// <summary>
    /// Puts another wallpaper behind the screens, once it is painted; what moves in it goes on forever. No wallpaper, or one that does not exist,
    /// leaves what lies behind. Chance draws one.
    /// </summary>
    public void ChangeWallpaper(string code)
    {
        currentWallpaper = code;
        HangWallpaper(code).Forget();
    }

    private async Task HangWallpaper(string code)
    {
        var drawn = code == $"{Items.CODE_RANDOM}" ? $"{Program.instance.items.GetRandomItem(Items.ItemType.Wallpaper).id}" : code;
        var made = code == $"{Items.CODE_NONE}" ? null : await MakeAsync($"Wallpaper/{drawn}.prefab", "The wallpaper");
        if (made is not null) await Task.WhenAll(made.GetInChildren<LoadedPicture>(inactive: true).Select(picture => picture.FillAsync()));
        if (!this.Alive() || currentWallpaper != code)
        {
            made?.Destroy();
            return;
        }
        foreach (var old in Part("Wallpaper").Children.ToList()) old.Destroy(LoadedPicture.SecondsToAppear); // below the new one meanwhile
        if (made is null) return;
        made.SetParent(Part("Wallpaper"));
    }
}
