using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A small card picture with the badges of the chosen card-info type.</summary>
public sealed class CardTile : Component, IFlat
{
    private Card? card;

    public CardRawImageHandler Face { get; set; } = null!;

    public Picture IconLimit { get; set; } = null!;

    public Picture IconPool { get; set; } = null!;

    public Node Details { get; set; } = null!;

    public Picture IconAttribute { get; set; } = null!;

    /// <summary>The race of a monster, or the kind of a spell or trap.</summary>
    public Picture IconKind { get; set; } = null!;

    public Picture IconTuner { get; set; } = null!;

    /// <summary>Level, rank or link rating.</summary>
    public Picture IconLevel { get; set; } = null!;

    public Label TextLevel { get; set; } = null!;

    public Label TextPendulumScale { get; set; } = null!;

    public Label TextCardPointValue { get; set; } = null!;

    public void Show(Card shown, DeckEditor.CardInfoType type)
    {
        if (shown == card) return;
        card = shown;
        Face.SetCard(shown);
        ShowBadges(type);
    }

    public void ShowBadges(DeckEditor.CardInfoType type)
    {
        if (card is null) return;
        var (icons, showsCredit) = (TextureManager.container, type == DeckEditor.CardInfoType.Vexillum);
        SetIcon(IconLimit, showsCredit ? null : icons.GetCardRegulationIcon(card.Id, BanlistManager.MarkingBanlist));
        SetIcon(IconPool, type == DeckEditor.CardInfoType.Pool ? icons.GetCardPoolIcon(card) : null);
        SetNumber(TextCardPointValue, showsCredit ? card.GetCreditString() : null);
        if (showsCredit) TextCardPointValue.Tint = ToColor(BanlistManager.currentVexillumBanList.GetCreditColor(card.GetCredit()));
        Details.Active = type == DeckEditor.CardInfoType.Detail;
        if (Details.Active) ShowDetails(card, icons);
    }

    internal static Rgba ToColor(Vector4 color) => new(color.X, color.Y, color.Z, color.W);

    private static void SetIcon(Picture icon, Sprite? sprite) => (icon.Sprite, icon.Node.Active) = (sprite, sprite is not null);

    /// <summary>Sets a number, and hides it with the plate it stands on when the text is null.</summary>
    private static void SetNumber(Label label, string? text) => (label.Text, label.Node.Parent!.Active) = (text ?? "", text is not null);

    private void ShowDetails(Card shown, TextureContainer icons)
    {
        SetIcon(IconAttribute, icons.GetCardAttributeIcon(shown, render: false));
        SetIcon(IconKind, icons.GetCardRaceIcon(shown) ?? icons.GetCardSpellTrapTypeIcon(shown));
        SetIcon(IconTuner, shown.HasType(CardType.Tuner) ? icons.tuner : null);
        var (icon, level) = shown.GetLevelType() switch
        {
            Card.LevelType.Link => (icons.linkRating, shown.GetLinkCount()),
            Card.LevelType.Rank => (icons.typeRank, shown.Level),
            _ => (icons.typeLevel, shown.Level),
        };
        SetIcon(IconLevel, icon);
        SetNumber(TextLevel, shown.HasType(CardType.Monster) ? $"{level}" : null);
        SetNumber(TextPendulumScale, shown.HasType(CardType.Pendulum) ? $"◆{shown.LScale}" : null);
    }
}
