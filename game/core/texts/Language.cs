using System.Globalization;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>The languages of the interface, of the cards and of cards not yet released, and how each is written.</summary>
public static class Language
{
    public const string English = "en-US";
    public const string Spanish = "es-ES";
    public const string French = "fr-FR";
    public const string German = "de-DE";
    public const string Italian = "it-IT";
    public const string Japanese = "ja-JP";
    public const string Korean = "ko-KR";
    public const string Portuguese = "pt-PT";
    public const string SimplifiedChinese = "zh-CN";
    public const string TraditionalChinese = "zh-TW";
    public const string AetherfallPortuguese = "pt-BR";

    public const string ConfigName = "Language";
    public const string CardConfigName = "CardLanguage";
    public const string PrereleaseName = "PrereleaseLanguage";

    /// <summary>The chosen languages of the interface, of the cards and of cards not yet released.</summary>
    internal static readonly Option<string>[] Chosen = [GameOptions.Language, GameOptions.CardLanguage, GameOptions.PrereleaseLanguage];

    private static readonly string[] Known = [English, Spanish, French, German, Italian, Japanese, Korean, Portuguese, SimplifiedChinese, TraditionalChinese];

    /// <summary>What marks a file of an expansion as one language's: "moths.zh-CN.cdb" has the Chinese texts of "moths.cdb".</summary>
    internal static string FileMark(string language) => $".{language}.";

    internal static IEnumerable<string> FileMarks => Known.Select(FileMark);

    /// <summary>
    /// Has all threads read and write numbers in one way, whatever the system's language is. Swedish, Arabic and others have a minus sign of their own, with
    /// which the game's files and messages could not be read. Each program calls this first.
    /// </summary>
    public static void UseOneNumberFormat()
    {
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat = NumberFormatInfo.InvariantInfo;
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = culture;
    }

    /// <summary>Replaces unknown names of languages, such as from an edited file, with the defaults.</summary>
    public static void Check()
    {
        foreach (var option in Chosen)
        {
            if (Exists(Config.Get(option))) continue;
            Log.Warn($"There is no language \"{Config.Get(option)}\" for {option.Key}.");
            Config.Set(option, option.Default);
        }
    }

    public static string GetConfig() => Config.Get(GameOptions.Language);

    public static void SetConfig(string language) => Config.Set(GameOptions.Language, language);

    public static string GetCardConfig() => Config.Get(GameOptions.CardLanguage);

    [Contract] public static void SetCardConfig(string language) => Config.Set(GameOptions.CardLanguage, language);

    public static string GetPrereleaseConfig() => Config.Get(GameOptions.PrereleaseLanguage);

    [Contract] public static void SetPrereleaseConfig(string language) => Config.Set(GameOptions.PrereleaseLanguage, language);

    public static bool UseLatin(string language) => language is English or Spanish or Portuguese or French or German or Italian;

    [Contract] public static bool UseLatin() => UseLatin(GetConfig());

    [Contract] public static bool CardUseLatin() => UseLatin(GetCardConfig());

    public static bool UseChinese() => IsChinese(GetConfig());

    /// <summary>Whether a text has Chinese characters, whatever language the game speaks.</summary>
    public static bool HasChinese(string text) => text.AsSpan().ContainsAnyInRange('\u4E00', '\u9FFF');

    public static bool NeedBlankToAddWord() => NeedSmallBracket();

    public static string GetBlankIfNeed() => NeedBlankToAddWord() ? " " : "";

    public static bool NeedSmallBracket(string language) => UseLatin(language) || language == Korean;

    public static bool NeedSmallBracket() => NeedSmallBracket(GetConfig());

    [Contract] public static bool CardNeedSmallBracket() => NeedSmallBracket(GetCardConfig());

    public static string GetLeftBracket() => NeedSmallBracket() ? "[" : "【";

    public static string GetRightBracket() => NeedSmallBracket() ? "]  " : "】";

    /// <summary>Whether the type line of a card names the special summon.</summary>
    public static bool NeedSpSummonString(string language) => !UseLatin(language);

    /// <summary>Whether races are written with a suffix.</summary>
    public static bool NeedRaceSuffix(string language) => IsChinese(language);

    /// <summary>Whether the attribute's sign on a card carries its reading.</summary>
    [Contract] public static bool AttributeNeedRuby() => !IsChinese(GetCardConfig());

    /// <summary>The code under which the edition's files know a language.</summary>
    [Contract] public static string GetAetherfallLanguage(string language) => language == Portuguese ? AetherfallPortuguese : language;

    /// <summary>Players may bring texts for more languages than the game knows. The name is that of a folder.</summary>
    private static bool Exists(string language) =>
        Known.Contains(language)
            || language.Length > 0 && language.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '-')
                && Directory.Exists(DataFolder.Current.PathOf($"Data/locales/{language}"));

    internal static bool IsChinese(string language) => language is SimplifiedChinese or TraditionalChinese;
}
