using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Finds cards on the field that would negate an activation.</summary>
internal static class Negation
{
    private const int OldManOfTheMoss = 99916754;
    private const int ByOrderNoSpelling = 61740673;
    private const int BadgerSleepingItOff = 90590303;
    private const int BadLightForReading = 82732705;
    private const int Card33198837 = 33198837;
    private const int Card37267041 = 37267041;
    private const int ByOrderNoSnares = 51452091;

    /// <summary>Monsters whose effects are not worth negating.</summary>
    private static readonly int[] NotWorthNegating = [81275020, 28985331];

    /// <summary>True if a known card would negate this spell or trap in the bot's hand or zones.</summary>
    public static bool HitsSpellOrTrap(Duel duel, ClientCard card, bool isCounter = false)
    {
        if (card.Location is not (CardLocation.Hand or CardLocation.SpellZone)) return false;
        var enemy = duel.Fields[1];
        if (!isCounter && enemy.HasInMonstersZone(OldManOfTheMoss, notDisabled: true)) return true;
        if (card.IsSpell() && (enemy.HasInMonstersZone(Card33198837, notDisabled: true) || duel.Fields.Any(NegatesAllSpells))) return true;
        return card.IsTrap() && duel.Fields.Any(side => side.HasInSpellZone(ByOrderNoSnares, notDisabled: true));
    }

    /// <summary>True if a known card would negate this spell or trap, or if its column is negated this turn.</summary>
    public static bool HitsSpellOrTrap(Duel duel, ClientCard card, ICollection<int> negatedColumns, bool isCounter = false) =>
        HitsSpellOrTrap(duel, card, isCounter) || ((card.IsSpell() || card.IsTrap()) && negatedColumns.Contains(SpellZones.IndexOf(duel.Fields[0], card)));

    /// <summary>True if a known card negates the effects of this monster while it is on the bot's field.</summary>
    public static bool HitsMonsterOnField(Duel duel, ClientCard card) =>
        (card.IsDefense() && duel.Fields.Any(side => side.MonsterZone.Any(IsSleepingBadger)))
        || duel.Fields[1].HasInSpellZone(BadLightForReading, notDisabled: true, faceUp: true);

    public static bool IsNotWorthNegating(AIUtil util) => util.GetLastChainCard() is { Controller: 1 } last && last.IsCode(NotWorthNegating);

    /// <summary>True if the card is face-up on the field and negated there.</summary>
    public static bool IsNegatedInPlace(Duel duel, ClientCard card) =>
        (card.IsMonster() && card.Location == CardLocation.MonsterZone && HitsMonsterOnField(duel, card))
        || (card.Location is CardLocation.MonsterZone or CardLocation.SpellZone && card.IsDisabled() && card.IsFaceup());

    /// <summary>The code to declare against a card; for an alternative print, that of the original.</summary>
    public static int CodeToDeclare(ClientCard card) => card.Alias != 0 && card.Alias - card.Id <= 9 ? card.Alias : card.Id;

    /// <summary>True if no lasting effect would negate this spell or trap. The monster that negates spells is ignored if the bot can respond to it.</summary>
    public static bool LetsThrough(Duel duel, ClientCard card, bool canAnswer) => card.IsSpell()
        ? (canAnswer || !duel.Fields[1].HasInMonstersZone(Card33198837, notDisabled: true)) && !duel.Fields.Any(NegatesAllSpells)
        : card.IsTrap() && !duel.Fields.Any(side => side.HasInSpellZone(ByOrderNoSnares, notDisabled: true));

    /// <summary>True if the card is the monster that negates all others while it is in defense position.</summary>
    public static bool IsSleepingBadger(ClientCard? card) =>
        card != null && card.IsFaceup() && card.IsCode(BadgerSleepingItOff) && card.IsDefense() && !card.IsDisabled();

    private static bool NegatesAllSpells(ClientField side) =>
        side.HasInSpellZone(ByOrderNoSpelling, notDisabled: true) || side.HasInMonstersZone(Card37267041, notDisabled: true);
}
