using System.Globalization;
using Corvane3.Engine.Window;

namespace Corvane3.UI;

/// <summary>The rows of the System tab.</summary>
internal static class SystemPage
{
    private const string MisnamedLanguageFolder = "ko-KRIDS";
    private const float NoFrameCap = 29, MaxFrameCap = 240;

    private static readonly string[] LevelNames = ["非常低", "低", "中等", "高", "非常高"];

    private static Program Game => Program.instance;

    public static SettingSection[] Sections() => [Languages(), Sound(), Display(), Graphics(), Cards(), Interface()];

    private static SettingSection Languages() => new("语言",
        new ChoiceSetting("Language", "语言", "菜单与提示所用的语言", LanguageFolders, Translated) { Guard = SettingGuards.Option, Apply = ReloadTexts },
        new ChoiceSetting("CardLanguage", "卡图语言", "印在卡面上的语言", LanguageFolders, Translated) { Guard = SettingGuards.Option, Apply = ReloadTexts });

    private static SettingSection Sound() => new("声音",
        Volume("BgmVol", "音乐音量", "") with { Label = "BGM" },
        Volume("SEVol", "音效音量", "") with { Label = "SE" },
        Volume("VoiceVol", "语音音量", "按下即可试听") with { Label = "Voice", Pressed = () => AudioManager.PlayVoiceByResourcePath("VOICE/VoiceSample") },
        new SwitchSetting("BGMbyMySide", "决斗音乐", "播放哪一方场地的音乐") { Label = "BgmBy", Words = ("我方", "对方"), IsEitherOr = true });

    private static SettingSection Display() => new("显示",
        new ChoiceSetting("ScreenMode", "显示模式", "", () => ["0", "1", "2"], ScreenModeName) { Apply = DisplaySettings.ApplyWindow },
        new ChoiceSetting("Resolution", "分辨率", "窗口或独占全屏的大小", () => StoredWindow.SizeChoices(Game.Display.Resolutions), size => size)
        {
            Current = () => StoredWindow.SizeText((int)Game.Screen.Size.X, (int)Game.Screen.Size.Y),
            Guard = () => StoredWindow.Read().Mode == WindowMode.Borderless ? InterString.Get("窗口全屏时使用桌面的分辨率。") : null,
            Apply = DisplaySettings.ApplyWindow,
        },
        new SliderSetting("FPS", "帧率上限", "", NoFrameCap, MaxFrameCap, 1) { MinMeansNone = true, Format = FrameCap, Apply = DisplaySettings.ApplyFrameRate },
        new SwitchSetting("ShowFPS", "显示帧率") { Apply = DisplaySettings.ApplyFrameCounter },
        new ChoiceSetting("Background", "更换背景", "菜单后面的风景", Backgrounds, BackgroundName) { Apply = DisplaySettings.ApplyBackground });

    private static SettingSection Graphics() => new("画质",
        Level("Quality", "画面质量", "光照、纹理与粒子", level => InterString.Get(LevelNames[level])),
        Level("Shadow", "阴影", "", level => InterString.Get(LevelNames[level])),
        Level("AAA", "抗锯齿", "使牌桌上的边缘更平滑", level => level switch { 0 => InterString.Get("关"), 1 => "FAA", _ => $"MSAA {1 << (level - 1)}×" }),
        new SliderSetting("Scale", "渲染比例", "越低越流畅，越高越清晰", DisplaySettings.MinScale, DisplaySettings.MaxScale, 0.05f)
        {
            Format = Percent, Apply = DisplaySettings.ApplyQuality,
        });

    private static SettingSection Cards() => new("卡面",
        new ChoiceSetting("CardStyle", "卡图风格", "HASTEL_DUEL以高速赛制的卡框绘制所有卡片", Enum.GetNames<CardRenderer.CardStyle>, name => name)
        {
            Guard = SettingGuards.Option, Apply = RedrawCards,
        },
        new SwitchSetting("VideoCard", "动态卡图", "有视频的卡片播放其视频"));

    private static SettingSection Interface() => new("操作",
        new ChoiceSetting("Layout", "UI布局", "移动布局的文字与按钮更大", () => ["0", "1000", "2000"], LayoutName)
        {
            Guard = SettingGuards.Option, Apply = () => Game.ui_.ChangeLayout(),
        },
        new SwitchSetting("Confirm", "确认按钮位置", "对话框中确认按钮所在的一侧") { Words = ("左", "右"), IsEitherOr = true },
        new SwitchSetting("Rumble", "手柄震动"),
        new SwitchSetting("SyncDeck", "卡组云同步", "登录后与云端同步卡组"));

    private static SliderSetting Volume(string key, string title, string note) =>
        new(key, title, note, 0, 1, 0.05f) { Format = Percent, Apply = AudioManager.ApplyStoredVolumes };

    private static SliderSetting Level(string key, string title, string note, Func<int, string> nameOf) =>
        new(key, title, note, 0, DisplaySettings.MaxLevel, 1) { Format = _ => nameOf(DisplaySettings.LevelOf(key)), Apply = DisplaySettings.ApplyQuality };

    private static string Percent(float share) => $"{(int)MathF.Round(share * 100)}%";

    private static string FrameCap(float rate) => rate <= 0 ? InterString.Get("不限制") : $"{(int)rate}";

    private static string Translated(string text) => InterString.Get(text);

    private static string ScreenModeName(string mode) => InterString.Get(mode switch { "0" => "独占全屏", "1" => "窗口全屏", _ => "窗口化" });

    private static string LayoutName(string layout) => InterString.Get(layout switch { "1000" => "桌面布局", "2000" => "移动布局", _ => "自动判断" });

    private static string[] Backgrounds() => ["0", .. BackgroundManager.backgrounds.Select(known => $"{known.Key}")];

    private static string BackgroundName(string id) => id == "0" ? InterString.Get("随机")
        : BackgroundManager.backgrounds.FirstOrDefault(known => known.Key.ToString(CultureInfo.InvariantCulture) == id).Value ?? "Classic";

    private static string[] LanguageFolders()
    {
        var locales = new DirectoryInfo(DataFolder.Current.PathOf(Program.PATH_LOCALES));
        return locales.Exists
            ? [.. locales.GetDirectories().Where(folder => !HasOnlyVoices(folder)).Select(folder => folder.Name).Except([MisnamedLanguageFolder]).Order()]
            : [];

        // The voice tables of all languages lie in the Japanese folder.
        static bool HasOnlyVoices(DirectoryInfo folder) => folder.GetFileSystemInfos() is [{ Name: "voice" }];
    }

    private static void ReloadTexts() => Game.ui_.ChangeLanguage();

    private static void RedrawCards()
    {
        MaterialLoader.ClearCachedOverFrameMasks();
        ReloadTexts();
    }
}
