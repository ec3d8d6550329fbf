using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    /// <summary>Opens the line of set names. A view may put a color of its own in its place.</summary>
    public const string SetNameColor = "<color=#FFF000>";

    // The texts of a card face are in the card language, those of an unreleased card in a language of their own.
    private int TextKind(bool render) => !render ? TextTables.Ui : isPre ? TextTables.Prerelease : TextTables.Render;

    private string RenderLanguage => isPre ? Language.GetPrereleaseConfig() : Language.GetCardConfig();

    public string GetAttributeString(bool render) => StringHelper.Attribute(Attribute, TextKind(render));

    public string GetRaceString(bool render) => StringHelper.Race(Race, TextKind(render));

    public string GetMainTypeString(bool render) => StringHelper.MainType(Type, TextKind(render));

    public string GetSecondType(bool render) => StringHelper.SecondType(Type, TextKind(render));

    public string GetSpellTrapType(bool render) => GetSpellTrapType(Type, TextKind(render));

    /// <summary>"Normal Spell", "Counter Trap"; empty for monsters.</summary>
    public static string GetSpellTrapType(int cardType, int type)
    {
        if (Has(CardType.Spell))
        {
            return Loc.TextIn(type,
                Has(CardType.Field) ? "Field Spell"
                : Has(CardType.QuickPlay) ? "Quick-Play Spell"
                : Has(CardType.Continuous) ? "Continuous Spell"
                : Has(CardType.Equip) ? "Equip Spell"
                : Has(CardType.Ritual) ? "Ritual Spell"
                : "Normal Spell");
        }
        if (!Has(CardType.Trap)) return "";
        return Loc.TextIn(type, Has(CardType.Continuous) ? "Continuous Trap" : Has(CardType.Counter) ? "Counter Trap" : "Normal Trap");

        bool Has(CardType bit) => (cardType & (int)bit) != 0;
    }

    /// <summary>The signs behind the words, as places in the sprite sheet of the card faces.</summary>
    public string GetSpellTrapTypeIconCode()
    {
        ReadOnlySpan<CardType> signs = [CardType.Equip, CardType.QuickPlay, CardType.Field, CardType.Ritual, CardType.Continuous, CardType.Counter];
        var code = "";
        for (var sign = 0; sign < signs.Length; sign++)
        {
            if (HasType(signs[sign])) code += $"<Sprite={sign}>";
        }
        return code;
    }

    public string GetTypeForUI()
    {
        if (Id == 0) return "";
        var line = HasType(CardType.Monster) ? $"{GetRaceString(false)}/{GetSecondType(false)}" : GetMainTypeString(false);
        return Language.GetLeftBracket() + line + Language.GetRightBracket();
    }

    /// <summary>The type line on the face of the speed format's style.</summary>
    public string GetTypeForBlitzformRender()
    {
        if (Id == 0) return "";
        var language = RenderLanguage;
        var (open, close) = Language.NeedSmallBracket(language) ? ("[", "] ") : ("【", "】");
        var line = HasType(CardType.Monster) ? $"{GetRaceString(true)}/{GetSecondType(true)}" : SpellTrapWord() + SecondTypeWithSigns();
        return (open + line + close).Replace("/", Language.UseLatin(language) ? " / " : "／");
    }

    /// <summary>The type line of a spell or trap on the face of the standard style.</summary>
    public string GetSpellTypeForKelRender()
    {
        if (Id == 0 || HasType(CardType.Monster)) return "";
        var (open, close) = Language.NeedSmallBracket(RenderLanguage) ? ("[", "]") : ("【", "】");
        return open + SpellTrapWord() + GetSpellTrapTypeIconCode() + close;
    }

    private string SpellTrapWord() => Loc.TextIn(TextKind(true), HasType(CardType.Spell) ? "Spell Card" : "Trap Card");

    private string SecondTypeWithSigns()
    {
        var second = GetSecondType(true);
        return second == StringHelper.GetUnsafe(StringHelper.NormalType, TextKind(true)) ? "" : "/" + second + GetSpellTrapTypeIconCode();
    }

    public string GetSetName() => StringHelper.GetSetName(Setcode);

    /// <summary>The names as a list to be read; <see cref="GetSetName"/> parts them by a sign of its own.</summary>
    private string SetNamesInWords() => GetSetName().Replace("|", Language.UseChinese() ? "、" : ", ", StringComparison.Ordinal);

    public string GetSetNameWithColor() =>
        SetNamesInWords() is { Length: > 0 } name ? $"{SetNameColor}{StringHelper.GetUnsafe(1329)}{Language.GetBlankIfNeed()}{name}</color>\r\n" : "";

    public string GetSetNameWithBracket() =>
        SetNamesInWords() is { Length: > 0 } name ? Language.GetLeftBracket() + name + Language.GetRightBracket() : "";

    public string GetIdWithBracket()
    {
        var codes = Alias != 0 && Alias != Id ? $"{Id}/{Alias}" : $"{Id}";
        return Language.GetLeftBracket() + codes + Language.GetRightBracket();
    }

    /// <summary>What the card costs in the credit format in force.</summary>
    public int GetCredit() => BanlistManager.currentVexillumBanList.GetCredit(Id);

    public string GetCreditString() => BanlistManager.currentVexillumBanList.GetCreditString(Id);
}
