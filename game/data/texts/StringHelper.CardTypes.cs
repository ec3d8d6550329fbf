using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

public static partial class StringHelper
{
    private const string ChangedRaceColor = "#FD3E08";

    // Card faces print these two words in small letters.
    private static readonly (string Printed, string Written)[] CardKindSpellings =
    [
        ("SPELL CARD", "Spell Card"),
        ("TRAP CARD", "Trap Card"),
        ("CARTA MÁGICA", "Carta Mágica"),
        ("CARTA TRAMPA", "Carta Trampa"),
    ];

    /// <summary>The type line of a card that may have changed in a duel. With render it is printed on the face.</summary>
    public static string GetType(Card card, bool render, bool blitzform)
    {
        if (card.Id == 0) return "";
        var small = render && Language.NeedSmallBracket(card.isPre ? Language.GetPrereleaseConfig() : Language.GetCardConfig());
        var line = IsMonster(card) ? MonsterLine(card, render) : SpellTrapLine(card, render, blitzform);
        return small ? $"[{line}]" : $"【{line}】";
    }

    private static bool IsMonster(Card card) =>
        CardsManager.GetCardRaw(card.Id)?.HasType(CardType.Monster) == true
            ? !card.HasAnyType(CardType.Spell, CardType.Trap)
            : card.HasType(CardType.Monster);

    private static string MonsterLine(Card card, bool render)
    {
        var printed = render ? CardsManager.GetRenderCard(card.Id) : CardsManager.GetCardRaw(card.Id);
        return printed == null || printed.Race == card.Race
            ? $"{Race(card.Race, TextTables.Prerelease)}/{SecondType(card.Type, TextTables.Prerelease)}"
            : $"<color={ChangedRaceColor}>{Race(card.Race)}</color>/{SecondType(card.Type)}";
    }

    private static string SpellTrapLine(Card card, bool render, bool blitzform)
    {
        if (!blitzform && !render) return MainType(card.Type, TextTables.Prerelease);

        var kind = Loc.TextIn(!render ? TextTables.Ui : card.isPre ? TextTables.Prerelease : TextTables.Render,
            card.HasType(CardType.Spell) ? "Spell Card" : "Trap Card");
        var second = SecondType(card.Type, TextTables.Prerelease);
        var isNormal = second == GetUnsafe(NormalType, TextTables.Prerelease);
        if (!blitzform) return isNormal ? kind : kind + card.GetSpellTrapTypeIconCode();

        foreach (var (printed, written) in CardKindSpellings) kind = kind.Replace(printed, written);
        return isNormal ? kind : $"{kind}/{second}{card.GetSpellTrapTypeIconCode()}";
    }
}
