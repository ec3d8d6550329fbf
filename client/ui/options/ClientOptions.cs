using Corvane3.Rules;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>The options that only the client reads. Those that the game floor reads, too, are <see cref="GameOptions"/>.</summary>
public static class ClientOptions
{
    /// <summary>The version of the last run.</summary>
    public static readonly Option<string> Version = new("Version", "Version");

    /// <summary>The tag of the early cards that were downloaded last.</summary>
    public static readonly Option<string> Prerelease = new("Prerelease", "0");

    // sound
    public static readonly Option<float> BgmVol = new("BgmVol", 0.7f);
    public static readonly Option<float> SEVol = new("SEVol", 0.7f);
    public static readonly Option<float> VoiceVol = new("VoiceVol", 0.7f);

    // window and graphics
    public static readonly Option<string> ScreenMode = new("ScreenMode", "1");
    public static readonly Option<string> Resolution = new("Resolution", "1920 x 1080");
    public static readonly Option<bool> Maximized = new("Maximized", false);
    public static readonly Option<string> DrawnSize = new("DrawnSize", "");
    public static readonly Option<float> FPS = new("FPS", DeviceInfo.OnMobile ? 30 : 144);
    public static readonly Option<bool> ShowFPS = new("ShowFPS", false);
    public static readonly Option<float> Quality = new("Quality", 2);
    public static readonly Option<float> Shadow = new("Shadow", 0);

    /// <summary>The level of anti-aliasing.</summary>
    public static readonly Option<float> AAA = new("AAA", 0);
    public static readonly Option<float> Scale = new("Scale", 0.5f);

    // menus and controls
    public static readonly Option<string> Background = new("Background", "0");
    public static readonly ItemOption Wallpaper = new("Wallpaper", "Wallpaper");

    public static readonly Option<string> Layout = new("Layout", "0");

    /// <summary>The confirm button is on the left.</summary>
    public static readonly Option<bool> Confirm = new("Confirm", false);
    public static readonly Option<bool> SwapConfirm = new("SwapConfirm", false);
    public static readonly Option<bool> Rumble = new("Rumble", true);

    // cards and decks
    public static readonly Option<string> CardStyle = new("CardStyle", "KEL_VES");
    public static readonly Option<bool> VideoCard = new("VideoCard", true);

    /// <summary>The player has carried a card into a deck, and needs no hint any more.</summary>
    public static readonly Option<bool> CardCarried = new("CardCarried", false);

    // duels
    public static readonly Option<bool> Timing = new("Timing", false);
    public static readonly Option<bool> AutoRPS = new("AutoRPS", true);
    public static readonly Option<bool> AutoPlace = new("AutoPlace", true);
    public static readonly Option<bool> DuelAutoAnswer = new("DuelAutoAnswer", true);
    public static readonly Option<bool> DuelAdvice = new("DuelAdvice", true);
    public static readonly Option<bool> DuelRecipeHints = new("DuelRecipeHints", true);
    public static readonly Option<bool> DuelRecipeTiles = new("DuelRecipeTiles", true);
    public static readonly Option<bool> BGMbyMySide = new("BGMbyMySide", true);
    public static readonly Option<bool> FieldVfx = new("FieldVfx", false);
    public static readonly Option<bool> KestrelCharacterVoice = new("KestrelCharacterVoice", false);
    public static readonly Option<string> MateViewTips = new("MateViewTips", "0");

    // modes
    public static readonly Option<int> HandTestStartingHand = new("HandTestStartingHand", 5);
    public static readonly Option<int> HandTestLifePoints = new("HandTestLifePoints", 8000);
    public static readonly Option<int> HandTestMasterRule = new("HandTestMasterRule", RuleNumbers.NewestGeneration);
    public static readonly Option<bool> HandTestNoShuffleDeck = new("HandTestNoShuffleDeck", false);
    public static readonly Option<bool> HandTestSaveReplay = new("HandTestSaveReplay", false);
    public static readonly Option<bool> LessonsOffered = new("LessonsOffered", false);

    // the rooms that were joined last
    public static readonly Option<string> Host = new("Host", "");
    public static readonly Option<string> Port = new("Port", "233");
    public static readonly Option<string> KSTRJoinAddress = new("KSTRJoinAddress", Config.Nothing);
    public static readonly Option<string> KSTRJoinPort = new("KSTRJoinPort", Config.Nothing);
}
