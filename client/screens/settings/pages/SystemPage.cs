using System.Globalization;
using Corvane3.Engine.Video;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The rows of the System tab.</summary>
internal static class SystemPage
{
    private const string MisnamedLanguageFolder = "ko-KRIDS";
    private const float NoFrameCap = 29, MaxFrameCap = 240;

    private static readonly string[] LevelNames = ["Very Low", "Low", "Medium", "High", "Very High"];

    private static Program Game => Program.instance;

    public static SettingSection[] Sections() => [Languages(), Sound(), Display(), Graphics(), Cards(), Interface(), DeckCloud()];

    private static SettingSection Languages() => new("Language",
        new ChoiceSetting(GameOptions.Language, "Language", "Menus, messages and card descriptions", LanguageFolders, Translated)
        {
            Guard = SettingGuards.Option, Apply = ChangeLanguage,
        },
        new ChoiceSetting(GameOptions.CardLanguage, "Card Language", "The words printed on the card faces", LanguageFolders, Translated)
        {
            Guard = SettingGuards.Option, Apply = ReloadTexts,
        });

    private static SettingSection Sound() => new("Sound",
        Volume(ClientOptions.BgmVol, "Music", "") with { Label = "BGM" },
        new SwitchSetting(ClientOptions.BGMbyMySide, "Duel Music", "Whose field sets the music")
        {
            Label = "BgmBy", Words = ("My Side", "Opponent"), IsEitherOr = true,
        },
        Volume(ClientOptions.SEVol, "Sound Effects", "Press to hear a sample") with { Label = "SE", Pressed = () => AudioManager.PlaySE("SE_DUEL_DECIDE") },
        Volume(ClientOptions.VoiceVol, "Voices", "Press to hear a sample") with
        {
            Label = "Voice", Pressed = () => AudioManager.PlayVoiceByResourcePath("VOICE/VoiceSample"),
        });

    private static SettingSection Display() => new("Display",
        new ChoiceSetting(ClientOptions.ScreenMode, "Display Mode", "", () => ["0", "1", "2"], ScreenModeName)
        {
            Leave = () => StoredWindow.Keep(Game.Display), Apply = DisplaySettings.ApplyWindow,
        },
        new ChoiceSetting(ClientOptions.Resolution, "Resolution", "The size of the window, or of exclusive full screen",
            () => StoredWindow.SizeChoices(Game.Display.Resolutions), size => size)
        {
            Current = () => StoredWindow.SizeText((int)Game.Screen.Size.X, (int)Game.Screen.Size.Y),
            Guard = () => StoredWindow.Read().Mode == WindowMode.Borderless ? Loc.Text("A borderless window has the desktop's resolution.") : null,
            Apply = DisplaySettings.ApplySize,
        },
        new SliderSetting(ClientOptions.FPS, "Frame Rate Limit", "", NoFrameCap, MaxFrameCap, 1)
        {
            MinMeansNone = true, Format = FrameCap, Apply = DisplaySettings.ApplyFrameRate,
        },
        new SwitchSetting(ClientOptions.ShowFPS, "Show Frame Rate") { Apply = DisplaySettings.ApplyFrameCounter },
        new ChoiceSetting(ClientOptions.Background, "Change Background", "The scenery behind the menus", Backgrounds, BackgroundName)
        {
            Current = () => $"{BackgroundManager.Chosen}", Apply = () => Game.background_?.ShowChosen(),
        });

    private static SettingSection Graphics() => new("Graphics",
        Level(ClientOptions.Quality, "Quality", "Lighting, textures and particles", level => Loc.Text(LevelNames[level])),
        Level(ClientOptions.Shadow, "Shadows", "", level => Loc.Text(LevelNames[level])),
        Level(ClientOptions.AAA, "Anti-aliasing", "Smooths the edges on the table",
            level => level switch { 0 => Loc.Text("Off"), 1 => "FAA", _ => $"MSAA {1 << (level - 1)}×" }),
        new SliderSetting(ClientOptions.Scale, "Render Scale", "Lower is faster, higher is sharper", DisplaySettings.MinScale, DisplaySettings.MaxScale, 0.05f)
        {
            Format = Percent, Apply = DisplaySettings.ApplyQuality,
        });

    private static SettingSection Cards() => new("Card Faces",
        new ChoiceSetting(ClientOptions.CardStyle, "Card Style", "The frame that the cards are drawn in", Enum.GetNames<CardRenderer.CardStyle>, CardStyleName)
        {
            Guard = SettingGuards.Option, Apply = RedrawCards,
        },
        new SwitchSetting(ClientOptions.VideoCard, "Animated Art", "Cards that have a video play it")
        {
            HasEffect = () => DataFolder.Current.GameData.Resources.HasVideos && VideoPlayer.IsSupported,
        });

    private static SettingSection Interface() => new("Controls",
        new ChoiceSetting(ClientOptions.Layout, "Layout", "The mobile layout has larger text and buttons",
            () => [LayoutChoice.Automatic, LayoutChoice.Desktop, LayoutChoice.Mobile], LayoutName)
        {
            Guard = SettingGuards.Option, Apply = () => Game.ui_.ChangeLayout(),
        },
        new SwitchSetting(ClientOptions.Confirm, "Confirm Button", "The side that it takes in dialogs") { Words = ("Left", "Right"), IsEitherOr = true },
        new SwitchSetting(ClientOptions.Rumble, "Gamepad Rumble"),
        new SwitchSetting(ClientOptions.SwapConfirm, "Swap Confirm and Back", "For gamepads on which the right button confirms")
        {
            Apply = () => Game.Input.ApplyPadLayout(),
        });

    private static SettingSection DeckCloud() => new("Deck Cloud", !Game.Quillnet.Decks.IsSetUp ? [] :
    [
        new SwitchSetting(GameOptions.SyncDeck, "Sync Decks", "Keeps your decks in sync while you are signed in")
        {
            Apply = () =>
            {
                if (Config.Get(GameOptions.SyncDeck)) Game.Quillnet.Decks.TurnOn().Forget();
            },
        },
    ]);

    private static SliderSetting Volume(Option<float> option, string title, string note) =>
        new(option, title, note, 0, 1, 0.05f) { Format = Percent, Apply = AudioManager.ApplyStoredVolumes };

    private static SliderSetting Level(Option<float> option, string title, string note, Func<int, string> nameOf) =>
        new(option, title, note, 0, DisplaySettings.MaxLevel, 1)
        {
            Format = _ => nameOf(DisplaySettings.LevelOf(option)), Apply = DisplaySettings.ApplyQuality,
        };

    private static string Percent(float share) => $"{(int)MathF.Round(share * 100)}%";

    private static string FrameCap(float rate) => rate <= 0 ? Loc.Text("No limit") : $"{(int)rate}";

    private static string Translated(string text) => Loc.Text(text);

    private static string ScreenModeName(string mode) => Loc.Text(mode switch { "0" => "Exclusive Full Screen", "1" => "Borderless Window", _ => "Window" });

    private static string CardStyleName(string style) => Loc.Text(style == nameof(CardRenderer.CardStyle.HASTEL_DUEL) ? "Speed Format" : "Standard");

    private static string LayoutName(string layout) =>
        Loc.Text(layout switch { LayoutChoice.Desktop => "Desktop", LayoutChoice.Mobile => "Mobile", _ => "Automatic" });

    private static string[] Backgrounds() => ["0", .. BackgroundManager.backgrounds.Select(known => $"{known.Key}")];

    private static string BackgroundName(string id) =>
        id == "0" ? Loc.Text("Random") : BackgroundManager.TitleOf(int.Parse(id, CultureInfo.InvariantCulture));

    private static string[] LanguageFolders()
    {
        var locales = new DirectoryInfo(DataFolder.Current.PathOf(Program.PATH_LOCALES));
        return locales.Exists
            ? [.. locales.GetDirectories().Where(folder => !HasOnlyVoices(folder)).Select(folder => folder.Name).Except([MisnamedLanguageFolder]).Order()]
            : [];

        // The voice tables of all languages lie in the Japanese folder.
        static bool HasOnlyVoices(DirectoryInfo folder) => folder.GetFileSystemInfos() is [{ Name: "voice" }];
    }

    /// <summary>Changes the language, also that of the cards. Who wants them otherwise chooses their language afterwards.</summary>
    private static void ChangeLanguage()
    {
        Config.Set(GameOptions.CardLanguage, Language.GetConfig());
        ReloadTexts();
    }

    private static void ReloadTexts() => Game.ui_.ChangeLanguage();

    private static void RedrawCards()
    {
        MaterialLoader.ClearCachedOverFrameMasks();
        ReloadTexts();
    }
}
