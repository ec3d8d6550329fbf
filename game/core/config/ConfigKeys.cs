using Corvane3.Utility;
using static Corvane3.ConfigKind;

namespace Corvane3;

/// <summary>Every configuration key with its kind and default, in the one place where a default may stand.</summary>
public static class ConfigKeys
{
    /// <summary>The duel screens read the keys of the mode they are in: "DuelChain", "WatchChain", "ReplayChain".</summary>
    public static readonly IReadOnlyList<string> Modes = ["Duel", "Watch", "Replay"];

    /// <summary>The near player, the far one, and their partners.</summary>
    public static readonly IReadOnlyList<string> Seats = ["0", "1", "0Tag", "1Tag"];

    public static readonly IReadOnlyList<string> AppearanceKinds = ["Face", "Frame", "Protector", "Case", "Field", "Grave", "Stand", "Mate"];

    private static readonly ConfigKey[] Single =
    [
        // the program
        new("Language", Text, "en-US"),
        new("CardLanguage", Text, "en-US"),
        new("PrereleaseLanguage", Text, "zh-CN"),
        new("Version", Text, "Version"),
        new("DataVersion", Text, ""),
        new("Prerelease", Text, "0"),
        new("Expansions", Bool, "1"),
        new("VideoCard", Bool, "1"),
        new("RulesLibrary", Text, ""),

        // screen, sound, controls
        new("UIScale", Fraction, "1500"),
        new("Scale", Fraction, "500"),
        new("Layout", Fraction, "0"),
        new("Resolution", Text, "1920 x 1080"),
        new("ScreenMode", Text, "1"),
        new("Maximized", Bool, "0"),
        new("FPS", Fraction, DeviceInfo.OnMobile ? "30000" : "144000"),
        new("ShowFPS", Bool, "0"),
        new("Quality", Fraction, "2000"),
        new("Shadow", Fraction, "0"),
        new("AAA", Fraction, "0"),
        new("FAA", Fraction, "1000"),
        new("BgmVol", Fraction, "700"),
        new("SEVol", Fraction, "700"),
        new("VoiceVol", Fraction, "700"),
        new("Rumble", Bool, "1"),
        new("SwapConfirm", Bool, "0"),
        new("Confirm", Bool, "0"),
        new("Background", Text, "0"),
        new("Wallpaper", Item, "Wallpaper"),
        new("CardStyle", Text, "KEL_VES"),

        // duels
        new("Timing", Bool, "0"),
        new("AutoRPS", Bool, "1"),
        new("AutoPlace", Bool, "1"),
        new("BGMbyMySide", Bool, "1"),
        new("FieldVfx", Bool, "0"),
        new("KestrelCharacterVoice", Bool, "0"),
        new("OverrideDeckAppearance", Bool, "0"),
        new("DuelAutoAnswer", Bool, "1"),
        new("DuelRecipeHints", Bool, "1"),
        new("DuelRecipeTiles", Bool, "1"),
        new("MateViewTips", Text, "0"),

        // decks and modes
        new("DeckInUse", Text, Config.Nothing),
        new("SoloAIDeck", Text, Config.Nothing),
        new("SyncDeck", Bool, "0"),
        new("ExtraDeckMax", Integer, Config.Nothing),
        new("LastPlayPuzzle", Text, Config.Nothing),
        new("HandTestStartingHand", Integer, "5"),
        new("HandTestLifePoints", Integer, "8000"),
        new("HandTestMasterRule", Integer, "5"),
        new("HandTestNoShuffleDeck", Bool, "0"),
        new("HandTestSaveReplay", Bool, "0"),
        new("LessonsOffered", Bool, "0"),
        new("CardCarried", Bool, "0"),

        // servers
        new("Host", Text, ""),
        new("Port", Text, "233"),
        new("Password", Text, Config.Nothing, IsSecret: true),
        new("KSTRJoinAddress", Text, Config.Nothing),
        new("KSTRJoinPort", Text, Config.Nothing),
        new("QuillnetToken", Text, "0", IsSecret: true),
    ];

    /// <summary>Keys that exist for every mode, with the defaults of playing, watching and replay.</summary>
    private static readonly (string Base, ConfigKind Kind, string Duel, string Watch, string Replay)[] PerMode =
    [
        ("Acc", Fraction, "2000", "2000", "2000"),
        ("AutoAcc", Bool, "0", "0", "0"),
        ("AutoInfo", Bool, "1", "1", "1"),
        ("Chain", Bool, "1", "1", "1"),
        ("Closeup", Bool, "0", "0", "0"),
        ("Coin", Bool, "1", "1", "1"),
        ("Dice", Bool, "1", "1", "1"),
        ("Cutin", Bool, "1", "1", "1"),
        ("Effect", Bool, "1", "1", "1"),
        ("FaceDown", Bool, "1", "1", "1"),
        ("Pendulum", Bool, "1", "1", "1"),
        ("Summon", Bool, "1", "1", "1"),
        ("PlayerMessage", Bool, "0", "0", "0"),
        ("SystemMessage", Bool, "0", "0", "0"),
        ("Voice", Bool, "0", "0", "0"),
        ("Character0", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("Character1", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("Character0Tag", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("Character1Tag", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("PlayerName0", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("PlayerName1", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("PlayerName0Tag", Text, Config.Nothing, Config.Nothing, Config.Nothing),
        ("PlayerName1Tag", Text, Config.Nothing, Config.Nothing, Config.Nothing),
    ];

    /// <summary>Keys that are put together while the program runs, known by how they begin and end.</summary>
    private static readonly (string Start, string End, ConfigKind Kind, string Default)[] Families =
    [
        ("", "_install", Bool, "0"),            // a packaged archive was installed
        ("", "Notified", Bool, "0"),            // the news of a version were shown
        ("Puzzle/", "_Enter", Bool, "0"),
        ("Puzzle/", "_Clear", Bool, "0"),
        ("KSTRBotDeck", "", Text, Config.Nothing),  // the deck of a bot's seat
        ("ETag_", "", Text, Config.Nothing),    // the tag of a cached download
    ];

    private static readonly Dictionary<string, ConfigKey> ByName = Single.Concat(ModeKeys()).Concat(AppearanceKeys()).ToDictionary(key => key.Name);

    /// <summary>All keys that have a fixed name.</summary>
    public static IReadOnlyCollection<ConfigKey> All => ByName.Values;

    public static ConfigKey? Find(string name)
    {
        if (ByName.TryGetValue(name, out var key)) return key;
        foreach (var (start, end, kind, value) in Families)
        {
            if (name.Length > start.Length + end.Length && name.StartsWith(start, StringComparison.Ordinal) && name.EndsWith(end, StringComparison.Ordinal))
                return new ConfigKey(name, kind, value);
        }
        return null;
    }

    private static IEnumerable<ConfigKey> ModeKeys() =>
        from row in PerMode
        from mode in new[] { ("Duel", row.Duel), ("Watch", row.Watch), ("Replay", row.Replay) }
        select new ConfigKey(mode.Item1 + row.Base, row.Kind, mode.Item2);

    private static IEnumerable<ConfigKey> AppearanceKeys() =>
        from mode in Modes
        from kind in AppearanceKinds
        from seat in Seats
        select new ConfigKey(mode + kind + seat, Item, kind);
}
