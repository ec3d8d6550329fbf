using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;

namespace Corvane3.Data;

/// <summary>
/// Turns the numbers of the rules engine and of the card databases into words.
/// The types of tables are those of <see cref="TextTables"/>.
/// </summary>
public static partial class StringHelper
{
    public const string Unknown = "???";

    private const int LastSystemText = 9999;

    private static StringTables Tables => DataFolder.Current.GameData.Strings;

    public static void Initialize() => Tables.Initialize();

    [Contract] public static IReadOnlyList<HashedString> GetHashedStrings(int type) => Tables[type].Entries;

    /// <summary>A text of a region such as "victory" or "counter"; empty when there is none.</summary>
    public static string Get(string region, int hashCode, int type = TextTables.Ui) => Tables[type].Get(region, hashCode);

    /// <summary>What a kind of counters is called. Some cards only count with them, and their kind has no name of its own.</summary>
    public static string GetCounterName(int kind) => Get("counter", kind) is { Length: > 0 } name ? name : Loc.Text("Counter@ui");

    /// <summary>Why a duel was won. A pack's card may give a reason that has no text.</summary>
    public static string GetWinReason(int reason) =>
        Get("victory", reason) is { Length: > 0 } text ? text : Get("victory", (int)WinReason.Effect);

    /// <summary>A system text; empty when there is none.</summary>
    public static string GetUnsafe(int hashCode, int type = TextTables.Ui) => Get("system", hashCode, type);

    /// <summary>The text of a description code: a system text, or one of a card's effect texts.</summary>
    public static string Get(int description)
    {
        var text = (uint)description <= LastSystemText
            ? GetUnsafe(description)
            : CardsManager.Find((int)((uint)description / Card.EffectTexts))?.Str[description & (Card.EffectTexts - 1)];
        return string.IsNullOrEmpty(text) ? Unknown : text;
    }

    /// <summary>Returns <see cref="Get(int)"/>, but an empty text if there is none.</summary>
    public static string GetEffectDescription(int description)
    {
        if (description == 0) return "";
        var text = Get(description);
        return text == Unknown ? "" : text;
    }

    /// <summary>The names of the sets in a set code, joined by "|".</summary>
    public static string GetSetName(long setCode) => Tables[TextTables.Ui].GetSetName(setCode);

    /// <summary>Returns the code of a set by its name; 0 for an unknown one.</summary>
    [Contract] public static int GetSetNameCode(string name) => Tables[TextTables.Ui].SetNames.LastOrDefault(set => set.Name == name).Code;

    public static string GetLanguage(int type) => type switch
    {
        TextTables.Prerelease => Language.GetPrereleaseConfig(),
        TextTables.Render => Language.GetCardConfig(),
        _ => Language.GetConfig(),
    };
}
