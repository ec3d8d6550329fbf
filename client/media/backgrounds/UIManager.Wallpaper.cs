using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>What hangs behind the screens.</summary>
public sealed partial class UIManager
{
    /// <summary>The code of the wallpaper in use.</summary>
    public string currentWallpaper { get; set; } = "";

    public bool HasWallpaper => currentWallpaper != "" && currentWallpaper != $"{Items.CODE_NONE}";

    /// <summary>
    /// Puts another wallpaper behind the screens; what moves in it goes on forever. No wallpaper, or one that does not exist,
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
        if (currentWallpaper != code)
        {
            made?.Destroy();
            return;
        }
        foreach (var old in Part("Wallpaper").Children.ToList()) old.Destroy();
        if (made is null) return;
        made.SetParent(Part("Wallpaper"));
    }
}
