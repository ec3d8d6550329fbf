namespace Corvane3;

/// <summary>Where things lie in the data folder, and how their files end.</summary>
[Contract]
public sealed partial class Program
{
    public const string PATH_ART = "Picture/Art/";
    public const string PATH_ALT_ART = "Picture/Art2/";
    public const string PATH_CARD_PIC = "Picture/CardGenerated/";
    public const string PATH_CLOSEUP = "Picture/Closeup/";
    public const string PATH_OVER_FRAME = "Picture/OverFrame/";
    public const string PATH_DIY = "Picture/DIY/";
    public const string PATH_VIDEO_ART = "Video/Art/";
    public const string PATH_DATA = "Data/";
    public const string PATH_LOCALES = "Data/locales/";
    public const string PATH_CONFIG = "Data/config.conf";
    public const string PATH_DECK = "Deck/";
    public const string PATH_EXPANSIONS = "Expansions/";
    public const string PATH_PUZZLE = "Puzzle/";
    public const string PATH_REPLAY = "Replay/";
    public const string PATH_TEMP_FOLDER = "TempFolder/";

    public const string EXPANSION_CONF = ".conf";
    public const string EXPANSION_ZDK = ".zdk";
    public const string EXPANSION_PNG = ".png";
    public const string EXPANSION_JPG = ".jpg";
    public const string EXPANSION_ZRP = ".zrp";
    public const string EXPANSION_ZRP3D = ".zrp3d";
    public const string EXPANSION_LUA = ".lua";
    public const string EXPANSION_MP4 = ".mp4";

    public const string STRING_SLASH = "/";
    public const string STRING_LINE_BREAK = "\r\n";
    public const string SCRIPT_ZIP = "script.zip";

    public const string PATH_ROOT_EDITOR = "Platforms/";
    public const string PATH_ROOT_WINDOWS64 = "StandaloneWindows64/";
    public const string PATH_ROOT_LINUX = "StandaloneLinux64/";
    public const string PATH_ROOT_ANDROID = "Android/";
    public const string PATH_ROOT_IOS = "iOS/";
    public const string PATH_ROOT_MAC = "StandaloneOSX/";
}
