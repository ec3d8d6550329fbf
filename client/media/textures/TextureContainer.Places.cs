using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Media;
using Corvane3.Media.Art;
using Corvane3.Rules.Messages;

namespace Corvane3;

public sealed partial class TextureContainer
{
    private const int MonsterZones = 7, SpellZones = 5, FieldZone = 5;

    private readonly Sprite[] sides = [Icons.Number("own side", "▼", Blue), Icons.Number("other side", "▲", Red)];
    private readonly Sprite[][] monsterZones = Zones("monster zone", "M", MonsterZones);
    private readonly Sprite[][] spellZones = Zones("spell zone", "S", SpellZones);

    private Sprite hand { get; } = Icons.Outline("hand", Things.Letters, Slate);
    private Sprite poolKel { get; } = Icons.Number("pool Kel", "K", Slate);
    private Sprite poolVes { get; } = Icons.Number("pool Ves", "V", Slate);

    /// <summary>
    /// Returns the icons of a place: for a pile its sign and its side, for a zone one with its number. Empty for a place that does not exist.
    /// </summary>
    public List<Sprite> GetLocationIcons(CardPlace place)
    {
        var player = place.Controller == 0 ? 0 : 1;
        if (place.IsNowhere) return [sides[player]];
        if ((PileAt(place, player == 0) ?? FieldAt(place)) is { } sign) return [sign, sides[player]];
        var zones = place.IsIn(CardLocation.MonsterZone) ? monsterZones[player] : place.IsIn(CardLocation.SpellZone) ? spellZones[player] : [];
        return place.Sequence < zones.Length ? [zones[place.Sequence]] : [];
    }

    /// <summary>One sign for a pile, and one for all zones of a side.</summary>
    public Sprite GetLocationIcon(CardPlace place) => PileAt(place, place.Controller == 0) ?? sides[place.Controller == 0 ? 0 : 1];

    /// <summary>Returns the sign for cards of one region; null for those of both.</summary>
    public Sprite? GetCardPoolIcon(Card card) => (card.Ot & (int)(CardPool.Kel | CardPool.Ves)) switch
    {
        (int)CardPool.Kel => poolKel,
        (int)CardPool.Ves => poolVes,
        _ => null,
    };

    private Sprite? PileAt(CardPlace place, bool own)
    {
        if (place.IsOverlay) return own ? listMyXyz : listOpXyz;
        if (place.IsIn(CardLocation.Deck)) return own ? listMyDeck : listOpDeck;
        if (place.IsIn(CardLocation.Extra)) return own ? listMyExtra : listOpExtra;
        if (place.IsIn(CardLocation.Grave)) return own ? listMyGrave : listOpGrave;
        if (place.IsIn(CardLocation.Removed)) return own ? listMyRemoved : listOpRemoved;
        return place.IsIn(CardLocation.Hand) ? hand : null;
    }

    private Sprite? FieldAt(CardPlace place) => place.IsIn(CardLocation.SpellZone) && place.Sequence == FieldZone ? typeField : null;

    private static Sprite[][] Zones(string name, string letter, int count) =>
        [.. new[] { Blue, Red }.Select(
            side => Enumerable.Range(1, count).Select(number => Icons.Number($"{name} {number}", $"{letter}{number}", side)).ToArray())];
}
