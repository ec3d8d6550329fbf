using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>How a card is named and colored, given what effects have made of it. The printed card is the database's.</summary>
public sealed partial class CardDescription
{
    /// <summary>The first that fits decides.</summary>
    private static readonly (CardType Type, string Band)[] MonsterBands =
    [
        (CardType.Ritual, "bandRitual"),
        (CardType.Fusion, "bandFusion"),
        (CardType.Synchro, "bandSynchro"),
        (CardType.Xyz, "bandXyz"),
        (CardType.Link, "bandLink"),
        (CardType.Token, "bandPlain"),
        (CardType.Effect, "bandEffect"),
        (CardType.Normal, "bandNormal"),
    ];

    /// <summary>Whether an effect makes the card count as another one.</summary>
    public static bool IsRenamedForDisplay(Card card) =>
        card.Alias != 0 && card.Alias != card.Id && CardsManager.Find(card.Id) is { } printed && printed.Alias != card.Alias;

    public static string GetDisplayedCardName(Card card) =>
        (IsRenamedForDisplay(card) ? CardsManager.Find(card.Alias) ?? card : card).Name ?? "";

    public static string GetDisplayedCardIdWithBracket(Card card) => (IsRenamedForDisplay(card) ? CardsManager.Get(card.Id) : card).GetIdWithBracket();

    public static bool CardIsMonster(Card card) =>
        CardsManager.Get(card.Id).HasType(CardType.Monster) ? !card.HasAnyType(CardType.Spell, CardType.Trap) : card.HasType(CardType.Monster);

    /// <summary>The colors of the bands behind the name and behind the type line.</summary>
    public static (Rgba Name, Rgba Type) GetCardFrameColor(Card card)
    {
        var (name, type) = BandsOf(card, CardsManager.Get(card.Id));
        return (ThemeColor(name), ThemeColor(type));
    }

    /// <summary>The attribute icon, or that of spells or traps, and whether an effect has changed it.</summary>
    public static (Sprite Icon, bool IsChanged) GetCardAttribute(Card card)
    {
        var printed = CardsManager.Get(card.Id);
        var icons = TextureManager.container;
        if (!CardIsMonster(card))
        {
            var kept = printed.HasType(CardType.Monster) ? 0 : card.Type & printed.Type & (int)(CardType.Spell | CardType.Trap);
            var isSpell = ((kept != 0 ? kept : card.Type) & (int)CardType.Spell) != 0;
            return (isSpell ? icons.attributeSpell : icons.attributeTrap, kept == 0);
        }
        var wasMonster = printed.HasType(CardType.Monster) && !printed.HasType(CardType.Trap);
        var gained = card.Attribute & ~printed.Attribute;
        var monster = new Card { Id = card.Id, Type = (int)CardType.Monster, Attribute = wasMonster && gained != 0 ? gained : card.Attribute };
        return (icons.GetCardAttributeIcon(monster, render: false), !wasMonster || card.Attribute != printed.Attribute);
    }

    private static (string Name, string Type) BandsOf(Card shown, Card printed)
    {
        var own = shown.Id switch { 10000020 => "bandDivineRed", 10000010 => "bandDivineYellow", 10000000 => "bandDivineBlue", _ => null };
        if (own is not null) return (own, own);
        if (printed.HasType(CardType.Monster))
        {
            var band = MonsterBands.FirstOrDefault(row => printed.HasType(row.Type)).Band ?? "bandPlain";
            return (band, printed.HasType(CardType.Pendulum) && band != "bandPlain" ? "bandSpell" : band);
        }
        var kind = printed.HasType(CardType.Spell) ? "bandSpell" : printed.HasType(CardType.Trap) ? "bandTrap" : "bandPlain";
        return (shown.HasType(CardType.Effect) ? "bandEffect" : shown.HasType(CardType.Normal) ? "bandNormal" : kind, kind);
    }

    private static Rgba ThemeColor(string name) => Program.instance.Library.Theme.Color(name);

    private static string Colored(string text, string color) => text.Length == 0 ? "" : $"<color={ThemeColor(color)}>{text}</color>";
}
