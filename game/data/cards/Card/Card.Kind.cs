using System.Numerics;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    public enum LevelType { Level, Rank, Link }

    private const int ExtraDeckTypes = (int)(CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link);
    private const int MarkerBits = 0x1EF;

    public bool HasType(CardType type) => (Type & (int)type) != 0;

    public bool HasAnyType(CardType type1, CardType type2) => HasType(type1) || HasType(type2);

    public bool HasAllTypes(CardType type1, CardType type2) => HasType(type1) && HasType(type2);

    [Contract] public bool HasLinkMarker(CardLinkMarker dir) => (LinkMarker & (int)dir) != 0;

    public bool IsAttribute(CardAttribute attribute) => (Attribute & (int)attribute) != 0;

    public bool IsExtraCard() => (Type & ExtraDeckTypes) != 0;

    /// <summary>The code that alternative prints share.</summary>
    public int GetOriginalID() => Alias >= 1 ? Alias : Id;

    public bool IsSameCard(Card data) => GetOriginalID() == data.GetOriginalID();

    public int GetLinkCount() => BitOperations.PopCount((uint)(LinkMarker & MarkerBits));

    public LevelType GetLevelType() =>
        HasType(CardType.Link) ? LevelType.Link : HasType(CardType.Xyz) ? LevelType.Rank : LevelType.Level;

    /// <summary>Whether its arrival is worth a grander show.</summary>
    public bool IsHighLevel() =>
        HasType(CardType.Link) && GetLinkCount() > 2 || HasType(CardType.Xyz) && Level > 3 || Level > 6;

    /// <summary>Whether the card has one of the codes that the game leaves to players.</summary>
    public bool IsMadeByPlayer => Id >= 130000000;

    /// <summary>Whether the card belongs to the speed format; its code alone tells.</summary>
    public bool IsBlitzformCard() => Id is >= 120000000 and <= 129999999;
}
