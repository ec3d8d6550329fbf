using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game;

public sealed partial class ClientField
{
    public int GetMonsterCount() => GetCount(MonsterZone);

    public int GetSpellCount() => GetCount(SpellZone);

    public int GetHandCount() => Hand.Count;

    public int GetSpellCountWithoutField() => GetCount(SpellZone.AsSpan(0, MainZones));

    public int GetMonstersExtraZoneCount() => GetCount(MonsterZone.AsSpan(MainZones));

    public int GetFieldCount() => GetSpellCount() + GetMonsterCount();

    public int GetFieldHandCount() => GetFieldCount() + GetHandCount();

    [Contract] public int GetColumnCount(int zone, bool IncludeExtraMonsterZone = true)
    {
        var count = (MonsterZone[zone] == null ? 0 : 1) + (SpellZone[zone] == null ? 0 : 1);
        if (!IncludeExtraMonsterZone) return count;
        if (zone == 1 && MonsterZone[5] != null) count++;
        if (zone == 3 && MonsterZone[6] != null) count++;
        return count;
    }

    public int GetCountCardInZone(IEnumerable<ClientCard?> cards, int cardId) =>
        cards.Count(card => card != null && card.IsCode(cardId));

    public int GetCountCardInZone(IEnumerable<ClientCard?> cards, IList<int> cardIds) =>
        cards.Count(card => card != null && card.IsCode(cardIds));

    /// <summary>How many copies of a card have not been seen outside the decks, given the number that the deck started with.</summary>
    public int GetRemainingCount(int cardId, int initialCount)
    {
        var attached = GetMonsters().Sum(card => card.Overlays.Count(code => code == cardId));
        var seen = Copies(Hand) + Copies(SpellZone) + Copies(MonsterZone) + attached + Copies(Graveyard) + Copies(Banished);
        return Math.Max(initialCount - seen, 0);

        int Copies(IEnumerable<ClientCard?> cards) => cards.Count(card => card != null && card.IsOriginalCode(cardId));
    }

    public bool IsFieldEmpty() => GetFieldCount() == 0;

    public bool HasAttackingMonster() => MonsterZone.Any(card => card != null && card.IsAttack());

    public bool HasDefendingMonster() => MonsterZone.Any(card => card != null && card.IsDefense());

    public bool HasInHand(int cardId) => HasIn(Hand, cardId);

    public bool HasInHand(IList<int> cardId) => HasIn(Hand, cardId);

    public bool HasInGraveyard(int cardId) => HasIn(Graveyard, cardId);

    public bool HasInGraveyard(IList<int> cardId) => HasIn(Graveyard, cardId);

    public bool HasInBanished(int cardId) => HasIn(Banished, cardId);

    public bool HasInBanished(IList<int> cardId) => HasIn(Banished, cardId);

    public bool HasInExtra(int cardId) => HasIn(ExtraDeck, cardId);

    public bool HasInExtra(IList<int> cardId) => HasIn(ExtraDeck, cardId);

    public bool HasInMonstersZone(int cardId, bool notDisabled = false, bool hasXyzMaterial = false, bool faceUp = false) =>
        HasIn(MonsterZone, cardId, notDisabled, hasXyzMaterial, faceUp);

    public bool HasInMonstersZone(IList<int> cardId, bool notDisabled = false, bool hasXyzMaterial = false, bool faceUp = false) =>
        HasIn(MonsterZone, cardId, notDisabled, hasXyzMaterial, faceUp);

    public bool HasInSpellZone(int cardId, bool notDisabled = false, bool faceUp = false) =>
        HasIn(SpellZone, cardId, notDisabled, false, faceUp);

    public bool HasInSpellZone(IList<int> cardId, bool notDisabled = false, bool faceUp = false) =>
        HasIn(SpellZone, cardId, notDisabled, false, faceUp);

    public bool HasInHandOrInSpellZone(int cardId) => HasInHand(cardId) || HasInSpellZone(cardId);

    public bool HasInHandOrInSpellZone(IList<int> cardId) => HasInHand(cardId) || HasInSpellZone(cardId);

    public bool HasInHandOrHasInMonstersZone(int cardId) => HasInHand(cardId) || HasInMonstersZone(cardId);

    public bool HasInHandOrHasInMonstersZone(IList<int> cardId) => HasInHand(cardId) || HasInMonstersZone(cardId);

    public bool HasInHandOrInGraveyard(int cardId) => HasInHand(cardId) || HasInGraveyard(cardId);

    public bool HasInHandOrInGraveyard(IList<int> cardId) => HasInHand(cardId) || HasInGraveyard(cardId);

    public bool HasInGraveyardOrInBanished(int cardId) => HasInBanished(cardId) || HasInGraveyard(cardId);

    public bool HasInMonstersZoneOrInGraveyard(int cardId) => HasInMonstersZone(cardId) || HasInGraveyard(cardId);

    public bool HasInMonstersZoneOrInGraveyard(IList<int> cardId) => HasInMonstersZone(cardId) || HasInGraveyard(cardId);

    public bool HasInSpellZoneOrInGraveyard(int cardId) => HasInSpellZone(cardId) || HasInGraveyard(cardId);

    public bool HasInSpellZoneOrInGraveyard(IList<int> cardId) => HasInSpellZone(cardId) || HasInGraveyard(cardId);

    public bool HasInHandOrInMonstersZoneOrInGraveyard(int cardId) =>
        HasInHand(cardId) || HasInMonstersZone(cardId) || HasInGraveyard(cardId);

    public bool HasInHandOrInMonstersZoneOrInGraveyard(IList<int> cardId) =>
        HasInHand(cardId) || HasInMonstersZone(cardId) || HasInGraveyard(cardId);

    public bool HasInHandOrInSpellZoneOrInGraveyard(int cardId) =>
        HasInHand(cardId) || HasInSpellZone(cardId) || HasInGraveyard(cardId);

    public bool HasInHandOrInSpellZoneOrInGraveyard(IList<int> cardId) =>
        HasInHand(cardId) || HasInSpellZone(cardId) || HasInGraveyard(cardId);

    public List<ClientCard> GetMonsters() => GetCards(MonsterZone);

    public List<ClientCard> GetSpells() => GetCards(SpellZone);

    public List<ClientCard> GetMonstersInMainZone() => GetMonsters().FindAll(card => card.Sequence < MainZones);

    public List<ClientCard> GetMonstersInExtraZone() => GetMonsters().FindAll(card => card.Sequence >= MainZones);

    public List<ClientCard> GetGraveyardMonsters() => GetCards(Graveyard, CardType.Monster);

    public List<ClientCard> GetGraveyardSpells() => GetCards(Graveyard, CardType.Spell);

    public List<ClientCard> GetGraveyardTraps() => GetCards(Graveyard, CardType.Trap);

    public ClientCard? GetFieldSpellCard() => SpellZone[FieldZone];

    /// <summary>The zones that this side's link monsters point to, numbered as in <see cref="ClientCard.GetLinkedZones"/>.</summary>
    public int GetLinkedZones()
    {
        var zones = 0;
        foreach (var card in MonsterZone) zones |= card?.GetLinkedZones() ?? 0;
        return zones;
    }

    private static int GetCount(ReadOnlySpan<ClientCard?> cards)
    {
        var count = 0;
        foreach (var card in cards)
            if (card != null) count++;
        return count;
    }

    private static List<ClientCard> GetCards(IEnumerable<ClientCard?> cards) => [.. cards.OfType<ClientCard>()];

    private static List<ClientCard> GetCards(IEnumerable<ClientCard?> cards, CardType type) =>
        [.. cards.OfType<ClientCard>().Where(card => card.HasType(type))];

    private static bool HasIn(IEnumerable<ClientCard?> cards, int cardId, bool notDisabled = false, bool hasXyzMaterial = false, bool faceUp = false) =>
        cards.Any(card => card != null && card.IsCode(cardId) && Qualifies(card, notDisabled, hasXyzMaterial, faceUp));

    private static bool HasIn(IEnumerable<ClientCard?> cards, IList<int> cardIds, bool notDisabled = false, bool hasXyzMaterial = false, bool faceUp = false) =>
        cards.Any(card => card != null && card.IsCode(cardIds) && Qualifies(card, notDisabled, hasXyzMaterial, faceUp));

    private static bool Qualifies(ClientCard card, bool notDisabled, bool hasXyzMaterial, bool faceUp) =>
        !(notDisabled && card.IsDisabled()) && !(hasXyzMaterial && !card.HasXyzMaterial()) && !(faceUp && card.IsFacedown());
}
