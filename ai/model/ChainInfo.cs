using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game;

/// <summary>One link of a chain: the card, and its state when it was activated.</summary>
public sealed class ChainInfo
{
    public ChainInfo(ClientCard card) : this(card, card.Controller, 0) { }

    public ChainInfo(ClientCard card, int player, int desc)
    {
        RelatedCard = card;
        ActivatePlayer = player;
        ActivateDescription = desc;
        ActivateId = card.Id;
        ActivateAlias = card.Alias;
        ActivateController = card.Controller;
        ActivatePosition = card.Position;
        ActivateSequence = card.Sequence;
        ActivateLocation = card.Location;
        ActivateLevel = card.Level;
        ActivateRank = card.Rank;
        ActivateType = card.Type;
        ActivateRace = card.Race;
        ActivateAttack = card.Attack;
        ActivateDefense = card.Defense;
        IsSpecialSummoned = card.IsSpecialSummoned;
    }

    /// <summary>The card itself, wherever it is now.</summary>
    public ClientCard RelatedCard { get; }

    public int ActivatePlayer { get; }
    public int ActivateId { get; }
    public int ActivateAlias { get; }
    public int ActivateController { get; }
    public CardPosition ActivatePosition { get; }
    [Contract] public int ActivateSequence { get; }
    public CardLocation ActivateLocation { get; }
    [Contract] public int ActivateLevel { get; }
    [Contract] public int ActivateRank { get; }
    [Contract] public CardType ActivateType { get; }
    [Contract] public CardRace ActivateRace { get; }
    [Contract] public int ActivateAttack { get; }
    [Contract] public int ActivateDefense { get; }
    public bool IsSpecialSummoned { get; }
    public int ActivateDescription { get; }

    public bool HasPosition(CardPosition position) => (ActivatePosition & position) != 0;

    public bool HasLocation(CardLocation location) => (ActivateLocation & location) != 0;

    /// <summary>True if the card was activated as the card with this code or an alternative print of it.</summary>
    public bool IsActivateCode(int id) =>
        ActivateId == id || (ActivateAlias == id && Math.Abs(ActivateAlias - ActivateId) <= 20);

    public bool IsCode(int id) => RelatedCard.IsCode(id);

    public bool IsCode(IList<int> ids) => RelatedCard.IsCode(ids);

    public bool IsCode(params int[] ids) => RelatedCard.IsCode(ids);

    [Contract] public bool HasType(CardType type) => RelatedCard.HasType(type);

    public bool IsSpell() => RelatedCard.IsSpell();

    public bool IsTrap() => RelatedCard.IsTrap();
}
