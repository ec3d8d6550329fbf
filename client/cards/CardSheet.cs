using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>Fills a view with a card's face, name, values and text. Whatever differs from the printed card is marked.</summary>
public sealed class CardSheet : Component, IFlat
{
    private static readonly string[] TextColors = ["cardRenamed", "cardNotes", "cardInactive"];

    public CardRawImageHandler Face { get; set; } = null!;
    public Picture Limit { get; set; } = null!;
    public Label NameText { get; set; } = null!;
    public Graphic NameBand { get; set; } = null!;
    public Label TypeText { get; set; } = null!;
    public Graphic TypeBand { get; set; } = null!;
    public Label Description { get; set; } = null!;
    public ScrollArea Scroll { get; set; } = null!;
    public CardValue Attribute { get; set; } = null!;
    public CardValue Race { get; set; } = null!;
    public CardValue Level { get; set; } = null!;
    public CardValue Scale { get; set; } = null!;
    public CardValue Attack { get; set; } = null!;
    public CardValue Defense { get; set; } = null!;
    public CardValue SpellType { get; set; } = null!;
    public Label Tuner { get; set; } = null!;

    /// <summary>Shortens the line between the halves of a pendulum card's text, which would wrap in a narrow panel.</summary>
    public static string ForColumn(string text) => text.Replace(Card.PendulumSeparatorLine, "──────────");

    public void Show(Card shown, string text)
    {
        var printed = CardsManager.Get(shown.Id);
        var icons = TextureManager.container;
        var isKnown = shown.Type != 0; // a deck may hold cards of a pack that isn't here
        if (Face.card?.Id != shown.Id) Scroll.VerticalPosition = 1;
        Face.SetCard(printed);
        Limit.Sprite = icons.GetCardRegulationIcon(shown.Id, BanlistManager.MarkingBanlist) ?? icons.typeNone;
        NameText.Text = CardDescription.GetDisplayedCardName(shown);
        NameText.Tint = Node.Theme.Color(CardDescription.IsRenamedForDisplay(shown) ? "cardRenamed" : "ivory");
        (NameBand.Tint, TypeBand.Tint) = CardDescription.GetCardFrameColor(shown);
        TypeText.Text = isKnown ? shown.GetTypeForUI() : "";
        Description.Text = WithOwnColorsOnly(FaceText.WithSmallDots(text).Replace(Card.SetNameColor, $"<color={Node.Theme.Color("cardRenamed")}>"));

        var isMonster = CardDescription.CardIsMonster(shown);
        foreach (var value in (CardValue[])[Attribute, Race, Level, Scale, Attack, Defense, SpellType]) value.Hide();
        Tuner.Node.Active = isMonster && shown.HasType(CardType.Tuner);
        if (!isKnown) return;
        var (icon, isChanged) = CardDescription.GetCardAttribute(shown);
        Attribute.Show(icon, isMonster ? shown.GetAttributeString(false) : shown.GetMainTypeString(false), isChanged);
        if (isMonster) ShowMonster(shown, printed);
        else if (shown.HasType(CardType.Pendulum)) ShowScale(shown, printed);
        else SpellType.Show(TextureManager.GetSpellTrapTypeIcon(shown), shown.GetSpellTrapType(false), isChanged: false);
    }

    /// <summary>Shows what can be said of a card that lies face-down.</summary>
    public void ShowBack(int side, string name, string type, string text)
    {
        Face.SetSleeve(side);
        Limit.Sprite = TextureManager.container.typeNone;
        (NameText.Text, TypeText.Text, Description.Text) = (name, type, text);
        NameText.Tint = Node.Theme.Color("ivory");
        NameBand.Tint = TypeBand.Tint = Node.Theme.Color("bandPlain");
        foreach (var value in (CardValue[])[Attribute, Race, Level, Scale, Attack, Defense, SpellType]) value.Hide();
        Tuner.Node.Active = false;
        Scroll.VerticalPosition = 1;
    }

    /// <summary>Has all other mark-up shown as typed: any card may come from a pack.</summary>
    private string WithOwnColorsOnly(string text) => TextColors.Select(name => $"color={Node.Theme.Color(name)}>").Append("/color>")
        .Aggregate(text.Replace("<", "<lt>"), (shown, mark) => shown.Replace($"<lt>{mark}", $"<{mark}"));

    private void ShowMonster(Card shown, Card printed)
    {
        Race.Show(TextureManager.GetCardRaceIcon(shown.Race), shown.GetRaceString(false), !printed.HasType(CardType.Monster) || printed.Race != shown.Race);
        Tuner.Tint = Node.Theme.Color(printed.HasType(CardType.Tuner) ? "ivory" : "valueAbove");
        ShowBattleValue(Attack, shown.Attack, printed.Attack, shown.rAttack);
        var stars = TextureManager.GetCardLevelIcon(shown);
        if (shown.HasType(CardType.Link))
        {
            Level.Show($"{shown.GetLinkCount()}", 0, stars);
            return;
        }
        Level.Show($"{shown.Level}", shown.Level - printed.Level, stars);
        ShowBattleValue(Defense, shown.Defense, printed.Defense, shown.rDefense);
        if (shown.HasType(CardType.Pendulum)) ShowScale(shown, printed);
    }

    private void ShowScale(Card shown, Card printed) => Scale.Show($"{shown.LScale}", shown.LScale - printed.LScale);

    /// <summary>Where "?" is printed, the card's own text makes the original value, and only what differs from that is marked.</summary>
    private static void ShowBattleValue(CardValue value, int shown, int printed, int original) => value.Show(
        Card.FormatBattleValue(Card.NormalizeBattleValue(shown, keepUnknown: true)),
        Card.NormalizeBattleValue(shown, keepUnknown: false)
            - Card.NormalizeBattleValue(printed == Card.UNKNOWN_BATTLE_VALUE ? original : printed, keepUnknown: false));
}
