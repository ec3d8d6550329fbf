using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>Applies the stored display settings, at the start and whenever one of them changes.</summary>
public static class DisplaySettings
{
    public const int MaxLevel = 4;
    public const float MinScale = 0.5f, MaxScale = 2;

    /// <summary>The size of the shadow map by shadow level. Without a map, things have a soft dark patch below them.</summary>
    private static readonly int[] ShadowMaps = [0, 512, 1024, 2048, 4096];

    /// <summary>Frames a second; 0 is no limit.</summary>
    public static int FrameRate => Math.Max(0, (int)Config.Get(ClientOptions.FPS));

    private static Program Game => Program.instance;

    /// <summary>Sets the options that the player has never set to the values that suit this machine.</summary>
    public static void ChooseFirstValues(bool drawsInSoftware, int refreshRate)
    {
        var level = drawsInSoftware ? 0 : 2;
        (Option<float>, int)[] values =
        [
            (ClientOptions.Quality, level), (ClientOptions.Shadow, level), (ClientOptions.AAA, level),
            (ClientOptions.Scale, 1), (ClientOptions.FPS, refreshRate),
        ];
        foreach (var (option, value) in values)
            if (!Config.Have(option.Key)) Config.Set(option, value);
    }

    /// <summary>Applies the stored settings, except for the window's mode and size, in which it has opened already.</summary>
    public static void ApplyAtStart()
    {
        ApplyQuality();
        ApplyFrameCounter();
        Game.background_?.Change(BackgroundManager.Chosen);
        if (!Config.Have(ClientOptions.Wallpaper.Key)) Config.Set(ClientOptions.Wallpaper, $"{Items.CODE_NONE}"); // a wallpaper would hide the background
        Game.ui_.ChangeWallpaper(Config.Get(ClientOptions.Wallpaper));
    }

    public static int LevelOf(Option<float> option) => Math.Clamp((int)Config.Get(option), 0, MaxLevel);

    public static void ApplyQuality() => Game.Display.Quality = DrawingQuality.Levels[LevelOf(ClientOptions.Quality)] with
    {
        Antialiasing = (Antialiasing)LevelOf(ClientOptions.AAA),
        ShadowMap = ShadowMaps[LevelOf(ClientOptions.Shadow)],
        HasSoftShadows = LevelOf(ClientOptions.Shadow) >= 3,
        LightsPoints = DrawingQuality.Levels[LevelOf(ClientOptions.Quality)].LightsPoints || LevelOf(ClientOptions.Shadow) > 0, // a shadow map needs it
        Scale = Config.Get(ClientOptions.Scale) is > 0 and var scale ? Math.Clamp(scale, MinScale, MaxScale) : 1,
    };

    public static void ApplyWindow() => Game.Display.Apply(StoredWindow.Read());

    /// <summary>Gives the window the size that was chosen, which a maximized one has only as an ordinary window.</summary>
    public static void ApplySize()
    {
        StoredWindow.KeepMaximized(false);
        if (Config.Have(ClientOptions.DrawnSize.Key)) Config.Set(ClientOptions.DrawnSize, "");
        ApplyWindow();
    }

    /// <summary>Changes between a window and the whole screen, as the row of the settings does.</summary>
    public static void ToggleFullScreen()
    {
        StoredWindow.Keep(Game.Display);
        Config.Set(ClientOptions.ScreenMode, StoredWindow.Read().Mode == WindowMode.Windowed ? "1" : "2");
        ApplyWindow();
        Game.setting.OnSettingChanged(ClientOptions.ScreenMode.Key);
    }

    public static void ApplyFrameRate() => Game.Tree.Loop.FrameRate = FrameRate;

    public static void ApplyFrameCounter()
    {
        if (Config.Get(ClientOptions.ShowFPS)) Game.ui_.ShowFPS();
        else Game.ui_.HideFPS();
    }
}
