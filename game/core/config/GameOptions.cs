namespace Corvane3;

/// <summary>The options that this floor reads. What only the client reads is declared there.</summary>
public static class GameOptions
{
    public static readonly Option<string> Language = new(Corvane3.Language.ConfigName, Corvane3.Language.English);
    public static readonly Option<string> CardLanguage = new(Corvane3.Language.CardConfigName, Corvane3.Language.English);
    public static readonly Option<string> PrereleaseLanguage = new(Corvane3.Language.PrereleaseName, Corvane3.Language.SimplifiedChinese);

    public static readonly Option<string> DataVersion = new("DataVersion", "");
    public static readonly Option<bool> Expansions = new("Expansions", true);
    public static readonly Option<string> RulesLibrary = new("RulesLibrary", "");

    public static readonly Option<string> DeckInUse = new("DeckInUse", Config.Nothing);
    public static readonly Option<string> SoloAIDeck = new("SoloAIDeck", Config.Nothing);
    public static readonly Option<bool> SyncDeck = new("SyncDeck", false);
    public static readonly Option<string> ExtraDeckMax = new("ExtraDeckMax", Config.Nothing);
    public static readonly Option<bool> OverrideDeckAppearance = new("OverrideDeckAppearance", false);
    public static readonly Option<string> LastPlayPuzzle = new("LastPlayPuzzle", Config.Nothing);

    public static readonly Option<string> QuillnetToken = new("QuillnetToken", "0");

    /// <summary>The password of the room that was joined last.</summary>
    public static readonly Option<string> Password = new("Password", Config.Nothing);

    /// <summary>Those that are sealed in the file.</summary>
    internal static readonly Dictionary<string, Option<string>> Secrets = new() { [QuillnetToken.Key] = QuillnetToken, [Password.Key] = Password };

    /// <summary>The deck of a bot's seat.</summary>
    public static Option<string> BotDeck(int seat) => new($"KSTRBotDeck{seat}", Config.Nothing);
}
