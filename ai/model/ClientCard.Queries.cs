using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

public sealed partial class ClientCard
{
    private const CardType ExtraDeckTypes = CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link;

    /// <summary>True if the card has this code or counts as the card with it.</summary>
    public bool IsCode(int id) => Id == id || (Alias != 0 && Alias == id);

    public bool IsCode(IList<int> ids) => ids.Contains(Id) || (Alias != 0 && ids.Contains(Alias));

    public bool IsCode(params int[] ids) => IsCode((IList<int>)ids);

    /// <summary>True if it is the card with this code or an alternative print of it, which has a code close by.</summary>
    public bool IsOriginalCode(int id) => Id == id || (Alias == id && Alias - Id < 20);

    public int GetOriginCode()
    {
        if (Data == null) return Id;
        return Data.Alias > 0 ? Data.Alias : Data.Id;
    }

    public bool HasType(CardType type) => (Type & type) != 0;

    public bool HasPosition(CardPosition position) => (Position & position) != 0;

    public bool HasAttribute(CardAttribute attribute) => (Attribute & attribute) != 0;

    public bool HasRace(CardRace race) => (Race & race) != 0;

    public bool HasLinkMarker(int dir) => ((int)LinkMarker & dir) != 0;

    public bool HasLinkMarker(CardLinkMarker dir) => (LinkMarker & dir) != 0;

    public bool HasSetcode(int setcode) => Data != null && Data.HasSetcode(setcode);

    public bool IsMonster() => HasType(CardType.Monster);

    public bool IsSpell() => HasType(CardType.Spell);

    public bool IsTrap() => HasType(CardType.Trap);

    public bool IsTuner() => HasType(CardType.Tuner);

    public bool IsExtraCard() => HasType(ExtraDeckTypes);

    public bool IsFaceup() => HasPosition(CardPosition.FaceUp);

    public bool IsFacedown() => HasPosition(CardPosition.FaceDown);

    public bool IsAttack() => HasPosition(CardPosition.Attack);

    public bool IsDefense() => HasPosition(CardPosition.Defence);

    public bool IsDisabled() => Disabled != 0;

    /// <summary>True if an effect can special summon the card from the graveyard.</summary>
    public bool IsCanRevive() =>
        ProcCompleted != 0 || !HasType(ExtraDeckTypes | CardType.Ritual | CardType.SpSummon);

    public bool IsOnField() =>
        Location is CardLocation.MonsterZone or CardLocation.SpellZone or CardLocation.FieldZone or CardLocation.PendulumZone;

    public bool HasXyzMaterial() => Overlays.Count > 0;

    public bool HasXyzMaterial(int count) => Overlays.Count >= count;

    /// <summary>The value that counts when the card is attacked: its attack or its defense, by position.</summary>
    public int GetDefensePower() => IsAttack() ? Attack : Defense;

    /// <summary>The zones that the card's link arrows point to: its own side from bit 0, the other side from bit 16.</summary>
    public int GetLinkedZones() =>
        HasType(CardType.Link) && Location == CardLocation.MonsterZone ? LinkArrows.ZonesFrom(Sequence, LinkMarker) : 0;
}
