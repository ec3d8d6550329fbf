using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>A duel as one seat knows it. Only <see cref="Apply"/> changes it, at once and without a window.</summary>
public sealed partial class DuelState
{
    private static readonly (CardType Type, MoveReason Reason)[] SummonKinds =
    [
        (CardType.Ritual, MoveReason.Ritual),
        (CardType.Fusion, MoveReason.Fusion),
        (CardType.Synchro, MoveReason.Synchro),
        (CardType.Xyz, MoveReason.Xyz),
        (CardType.Link, MoveReason.Link),
    ];

    /// <summary>More different cards than the opponents of a match have. A server can name millions, and the side deck's list has a row for each.</summary>
    private const int MaxSeenCards = 512;

    public DuelState(DuelSetup setup)
    {
        Setup = setup;
        Cards.Identified += RememberForSideDecking;
        Cards.Shrunk += ForgetRemovedCards;
    }

    public DuelSetup Setup { get; }

    public CardRegistry Cards { get; } = new();

    /// <summary>The near side and the far side.</summary>
    public IReadOnlyList<SideState> Sides { get; } = [new(), new()];

    public int life0 => Sides[0].Life;

    public int life1 => Sides[1].Life;

    public int turns { get; private set; }

    public bool myTurn { get; private set; } = true;

    public int TurnSide => myTurn ? 0 : 1;

    public DuelPhase duelPhase { get; private set; } = DuelPhase.Draw;

    public bool duelEnded { get; private set; }

    public KelCore.DuelResult duelResult { get; private set; }

    /// <summary>Why the duel ended, in words.</summary>
    public string winReason { get; private set; } = "";

    /// <summary>The code of the card that decides the whole match; 0 for none.</summary>
    public int cookie_matchKill { get; private set; }

    /// <summary>The decks lie face-up.</summary>
    public bool deckReserved { get; private set; }

    /// <summary>An effect forbids the local player to look into graveyards.</summary>
    public bool cantCheckGrave { get; private set; }

    public bool inPendulumSummon { get; private set; }

    /// <summary>Unusable zones, 16 bits a side with the near side in the low half: monster zones from bit 0, spell zones from bit 8.</summary>
    public int DisabledZones { get; private set; }

    /// <summary>The zones that effects have singled out this turn, such as a column in which they negate all spells. The bits are the same.</summary>
    public int MarkedZones { get; private set; }

    /// <summary>The chain, link 1 first.</summary>
    public List<ChainLink> Chain { get; } = [];

    public List<int> negatedInChain { get; } = [];

    /// <summary>The number of the link that resolves, from 1.</summary>
    public int chainSolvingIndex { get; private set; }

    /// <summary>The link that resolves, or the one whose costs and targets are chosen.</summary>
    public ChainLink? ActingLink => chainSolvingIndex > 0 ? Chain.ElementAtOrDefault(chainSolvingIndex - 1) : Chain.LastOrDefault();

    /// <summary>The link whose effect is being applied; null between two links, when effects react that need no chain.</summary>
    public ChainLink? ResolvingLink { get; private set; }

    public GameCard? chainSolvingCard => ResolvingLink?.Card;

    public List<GameCard> cardsBeTarget { get; } = [];

    public GameCard? attackingCard { get; private set; }

    /// <summary>Null in a direct attack.</summary>
    public GameCard? AttackTarget { get; private set; }

    /// <summary>What most duels are decided by: the last damage, and the name of the card that did it. Null if none is to blame.</summary>
    public (int Side, int Amount, string Card)? LastBlow { get; private set; }

    public GameCard? lastMoveCard { get; private set; }

    /// <summary>How often cards have moved.</summary>
    public int MoveCount { get; private set; }

    /// <summary>The cards that left their places for the summon under way.</summary>
    public List<GameCard> materialCards { get; } = [];

    /// <summary>Why the first of them left. Its own place forgets that when it follows an Xyz monster to the field.</summary>
    public MoveReason MaterialReason { get; private set; }

    /// <summary>Whether a card of this type is summoned in the way that the reason names.</summary>
    public static bool TypeMatchReason(int type, MoveReason reason) =>
        Array.Exists(SummonKinds, kind => (type & (int)kind.Type) != 0 && (reason & kind.Reason) != 0);

    /// <summary>The total attack of a side's face-up monsters in attack position.</summary>
    public long GetAllAtk(bool mySide) => Cards.GCS_GetLocationCards(mySide ? 0 : 1, CardLocation.MonsterZone)
        .Where(card => card.p.InPosition(CardPosition.FaceUpAttack))
        .Sum(card => (long)card.data.Attack);

    /// <summary>True if the attack would take the last life points, as far as one sees. Without a target it is direct.</summary>
    public bool IsDeadly(GameCard attacker, GameCard? target)
    {
        var damage = target is null ? attacker.data.Attack : target.p.InPosition(CardPosition.Attack) ? attacker.data.Attack - target.data.Attack : 0;
        return damage >= Sides[1 - attacker.p.controller].Life;
    }

    /// <summary>True for a face-up pendulum card in a pendulum zone of this duel's rules.</summary>
    public bool InPendulumZone(GameCard card) => InPendulumZoneIf(card.p, card.data.Id);

    /// <summary>Like <see cref="InPendulumZone"/>, for a card that has yet to get there.</summary>
    public bool InPendulumZoneIf(GPS place, int code) =>
        place.location == CardLocation.SpellZone && !place.IsFaceDown
        && (Setup.MasterRule >= 4 ? place.sequence is 0 or 4 : place.sequence is 6 or 7)
        && CardsManager.Find(code)?.HasType(CardType.Pendulum) == true;

    /// <summary>Takes back all that a prompt offered or revealed. Temporary cards stay only while they are in the chain.</summary>
    public void ClosePrompt()
    {
        ES_selectHint = "";
        foreach (var card in Cards.ToArray())
        {
            card.ClearOffers();
            if (card.p.location == CardLocation.Deck && card.data.Id != 0 && !deckReserved && !IsInChain(card)) card.EraseData();
        }
        Cards.RemoveAll(card => card.IsTemporary && !IsInChain(card));
    }

    private bool IsInChain(GameCard card) => Chain.Exists(link => link.Card == card);

    private void RememberForSideDecking(GameCard card)
    {
        var seen = Setup.sideReference.Main;
        if (Setup.condition != KelCore.Condition.Duel || card.p.controller != 1) return;
        if (seen.Count < MaxSeenCards && !seen.Contains(card.data.Id)) seen.Add(card.data.Id);
    }
}
