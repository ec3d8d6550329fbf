using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using static Kestrel.Characters.VoiceController;

namespace Kestrel.Duel;

/// <summary>Tells which kind of effect a card activates, for the lines that announce it.</summary>
internal static class CardEffectKind
{
    private static readonly (CardType Type, CardEffectSub Sub)[] Spells =
    [
        (CardType.Field, CardEffectSub.FieldMagic), (CardType.Ritual, CardEffectSub.RitualMagic), (CardType.Equip, CardEffectSub.EquipMagic),
        (CardType.Continuous, CardEffectSub.PermanentMagic), (CardType.QuickPlay, CardEffectSub.QuickPlayMagic), (CardType.Spell, CardEffectSub.Magic),
    ];

    private static readonly (CardType Type, CardEffectSub Sub)[] Traps =
        [(CardType.Counter, CardEffectSub.CounterTrap), (CardType.Continuous, CardEffectSub.PermanentTrap), (CardType.Trap, CardEffectSub.Trap)];

    /// <param name="fromHand">The card is being played from the hand.</param>
    public static CardEffectSub Of(DuelState state, int code, GPS place, bool fromHand = false)
    {
        var card = CardsManager.Get(code);
        if (state.InPendulumZoneIf(place, code)) return fromHand ? CardEffectSub.PendulumScale : CardEffectSub.PendulumEffect;
        if (card.HasType(CardType.Monster)) return CardEffectSub.MonsterEffect;
        if (place.InLocation(CardLocation.MonsterZone) || !card.HasType(CardType.Spell | CardType.Trap)) return CardEffectSub.General;
        return (card.HasType(CardType.Spell) ? Spells : Traps).First(kind => card.HasType(kind.Type)).Sub;
    }
}
