using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Media;

namespace Corvane3;

public sealed partial class TextureContainer
{
    private readonly Dictionary<int, Sprite> counters = []; // by hue

    private readonly FrameCache frames = new();

    public TextureContainer()
    {
        // The signs that type lines name by number.
        Sign[] signs = [Sign.Equip, Sign.QuickPlay, Sign.Field, Sign.Ritual, Sign.Continuous, Sign.Counter];
        for (var i = 0; i < signs.Length; i++) Engine.Text.FontLibrary.Shared.SetPicture(i, Icons.Kind(signs[i]));
    }

    public Sprite GetCardFrame(Card card, CardRenderer.CardStyle style) => frames.Get(card, style);

    /// <summary>The frame without anything on it, shown while the face loads.</summary>
    public Texture GetCardLoadingTexture(Card card, bool isSmall = false) => frames.GetNow(card, CardRenderer.GetCardStyleByCode(card.Id, isSmall));

    /// <summary>Returns the mask of the texts. It is opaque where over-frame art has to leave them readable.</summary>
    public Texture GetDescMask(CardRenderer.CardStyle style, bool pendulum, int code, Texture? overFrame) =>
        frames.GetMask(style, pendulum, CardRenderer.OverFrameIsOpaque(code, overFrame));

    /// <param name="render">True for a card face, where the attribute is written across the mark.</param>
    public Sprite GetCardAttributeIcon(Card card, bool render, CardRenderer.CardStyle? style = null) =>
        Attribute(AttributeOf(card), (style ?? CardRenderer.GetCardStyleByCode(card.Id)) == CardRenderer.CardStyle.HASTEL_DUEL, render);

    private static Sign AttributeOf(Card card)
    {
        if (card.HasType(CardType.Spell)) return Sign.Spell;
        if (card.HasType(CardType.Trap)) return Sign.Trap;
        return card.IsAttribute(CardAttribute.Light) ? Sign.Light
            : card.IsAttribute(CardAttribute.Dark) ? Sign.Dark
            : card.IsAttribute(CardAttribute.Water) ? Sign.Water
            : card.IsAttribute(CardAttribute.Fire) ? Sign.Fire
            : card.IsAttribute(CardAttribute.Earth) ? Sign.Earth
            : card.IsAttribute(CardAttribute.Wind) ? Sign.Wind
            : Sign.Divine;
    }

    public Sprite? GetCardSpellTrapTypeIcon(Card card)
    {
        if (card.HasType(CardType.Monster)) return null;
        return card.HasType(CardType.Counter) ? typeCounter
            : card.HasType(CardType.Field) ? typeField
            : card.HasType(CardType.Equip) ? typeEquip
            : card.HasType(CardType.Continuous) ? typeContinuous
            : card.HasType(CardType.QuickPlay) ? typeQuickPlay
            : card.HasType(CardType.Ritual) ? typeRitual
            : typeNone;
    }

    public Sprite? GetCardRaceIcon(Card card) => card.HasType(CardType.Monster) ? GetRaceIcon((uint)card.Race) : null;

    /// <summary>The sign of the lowest race in the mask.</summary>
    public Sprite GetRaceIcon(long mask) => races.GetValueOrDefault((CardRace)(mask & -mask)) ?? typeNone;

    /// <summary>Returns the sign for how many copies a deck may hold; null if there is no limit.</summary>
    public Sprite? GetCardRegulationIcon(int code, Banlist banlist) => banlist.GetQuantity(code) switch { 0 => banned, 1 => limit1, 2 => limit2, _ => null };

    public Sprite? GetKelLinkCount(int count) => count is >= 1 and <= 8 ? linkRatings[count - 1] : null;

    [Contract] public Sprite GetChainNumSprite(int number) => chainCircleNums[number is >= 1 and <= 9 ? number : 0];

    /// <summary>
    /// Counters of one type have one color. Types of the same color share a picture, since a server can name 65,536 of them, and each would stay in memory.
    /// </summary>
    public Sprite GetCounterIcon(int type)
    {
        var hue = type * 47 % 360;
        lock (counters)
        {
            if (!counters.TryGetValue(hue, out var icon))
                counters[hue] = icon = Icons.Round($"counter {hue}", canvas => Icons.Stone(canvas, SkiaSharp.SKColor.FromHsl(hue, 55, 38)));
            return icon;
        }
    }
}
