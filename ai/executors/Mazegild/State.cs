using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the events that keep it up to date.
public sealed partial class MazegildExecutor
{
    private const int SetcodeHollowguard = 219;
    private const int SetcodeDirgewright = 283;
    private const int SetcodeFetterless = 304;
    private const int SetcodeMazegild = 382;
    private const int SetcodeFalcryne = 413;

    // Entries of activatedCardIdList: a card's code stands for its first effect, the code + 1 for its second.
    private const int DowagerDestroys = MazegildDowager + 1;
    private const int HostessSets = MazegildHostess + 1;
    private const int DinnerBellReturns = MazegildDinnerBell + 1;
    private const int HoundRevives = FetterlessHound + 1;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [MazegildMaid, MazegildChandelier, WrenBehindTheChimney, MothAtTheWindow, MazegildWarmingPan, MazegildDinnerBell, AFingerOnTheLips,
            MazegildChangeOfRooms]),
        (2, [MazegildHostess, MazegildButler, CurtainsDrawnEarly, MazegildInvitation, SecondHandSnare]),
        (1, [MazegildDowager, FetterlessGoat, MazegildFootman, EverybodyOut, FetterlessStampede, OneOfFiveDoors]));

    // Counted down or carried over at each new turn.
    private int fiendOnlyTurns;
    private int sextonOnStrikeCount;
    private int enemySpSummonFromExLastTurn;
    private int enemySpSummonFromExThisTurn;

    // For one turn.
    private readonly List<int> negatedColumns = [];
    private readonly List<int> announcedSummonTypes = [];
    private readonly List<ClientCard> setTrapThisTurn = [];
    private readonly List<ClientCard> summonThisTurn = [];
    private readonly List<ClientCard> enemySetThisTurn = [];
    private bool enemyUsedMothAtTheWindow;
    private bool summoned;

    /// <summary>True after the Dinner Bell has resolved: one trap that was set this turn can still be activated.</summary>
    private bool canUseFreshTrap;

    // For one chain.
    private readonly List<ClientCard> currentNegateMonsterList = [];
    private readonly List<ClientCard> currentDestroyCardList = [];
    private readonly List<ClientCard> summonInChainList = [];
    private readonly List<int> summoningCodes = [];
    private bool isDinnerBellResolving;
    private bool isFurnitureResolving;
    private bool oneOfFiveDoorsAnnouncing;
    private int copiedTrap;

    /// <summary>The bot's cards that effects of this chain will move away.</summary>
    private readonly List<ClientCard> leavingCards = [];

    /// <summary>The targeted monster that Change of Rooms is to rescue.</summary>
    private ClientCard? monsterToRescue;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        if (Duel.Turn < 2) fiendOnlyTurns = sextonOnStrikeCount = enemySpSummonFromExThisTurn = 0;
        (enemySpSummonFromExLastTurn, enemySpSummonFromExThisTurn) = (enemySpSummonFromExThisTurn, 0);
        if (sextonOnStrikeCount > 0) sextonOnStrikeCount--;
        if (fiendOnlyTurns > 0) fiendOnlyTurns--;
        enemyUsedMothAtTheWindow = summoned = canUseFreshTrap = false;
        copiedTrap = 0;
        negatedColumns.Clear();
        setTrapThisTurn.Clear();
        summonThisTurn.Clear();
        enemySetThisTurn.Clear();
        announcedSummonTypes.Clear();
        summonInChainList.Clear();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (player == 1 && card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        base.OnChaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is { } link && !Duel.IsCurrentSolvingChainNegated())
        {
            if (link.ActivatePlayer == 1 && link.IsCode(MothAtTheWindow)) enemyUsedMothAtTheWindow = true;
            if (link.ActivatePlayer == 1 && link.IsCode(SextonOnStrike)) sextonOnStrikeCount = 2;
            if (link.ActivatePlayer == 0 && link.IsCode(MazegildDinnerBell)) canUseFreshTrap = true;
        }
        base.OnChainSolved(chainIndex);
    }

    public override void OnChainEnd()
    {
        copiedTrap = 0;
        currentNegateMonsterList.Clear();
        currentDestroyCardList.Clear();
        leavingCards.Clear();
        summoningCodes.Clear();
        summonInChainList.Clear();
        enemySetThisTurn.RemoveAll(card => card.Location != CardLocation.SpellZone || card.IsFaceup());
        isDinnerBellResolving = isFurnitureResolving = oneOfFiveDoorsAnnouncing = false;
        monsterToRescue = null;
        base.OnChainEnd();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (previousControler == 1) NoteEnemyMove(card, previousLocation, currentLocation);
        if (card != null && previousControler == 0 && previousLocation != currentLocation) NoteDeparture(card, previousLocation);
        if (card != null && currentControler == 0) NoteArrival(card, currentLocation);
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    private void NoteEnemyMove(ClientCard? card, CardLocation from, CardLocation to)
    {
        if (from == CardLocation.Extra && to == CardLocation.MonsterZone) enemySpSummonFromExThisTurn++;
        if (card == null) return;
        if (card.Location == CardLocation.SpellZone && card.IsFacedown()) enemySetThisTurn.Add(card);
    }

    private void NoteDeparture(ClientCard card, CardLocation from)
    {
        if (from == CardLocation.SpellZone) setTrapThisTurn.Remove(card);
        if (from != CardLocation.MonsterZone) return;
        summonThisTurn.Remove(card);
        summonInChainList.Remove(card);
    }

    private void NoteArrival(ClientCard card, CardLocation to)
    {
        var solving = Duel.GetCurrentSolvingChainCard();
        if (to == CardLocation.MonsterZone)
        {
            summonThisTurn.Add(card);
            if (solving != null) summonInChainList.Add(card);
        }
        // What the Butler sets can be used at once.
        else if (to == CardLocation.SpellZone && solving?.IsCode(MazegildButler) != true && (card.IsTrap() || card.IsCode(HouseTraps)))
        {
            setTrapThisTurn.Add(card);
        }
    }

    /// <summary>Activating a trap that was set this turn uses up the Dinner Bell's permission.</summary>
    private void SpendDinnerBell(bool onlyCheck = false)
    {
        if (!onlyCheck && canUseFreshTrap && setTrapThisTurn.Remove(Card)) canUseFreshTrap = false;
    }

    /// <summary>Records the turn's normal summon if the condition holds.</summary>
    private bool SummonIf(bool agrees)
    {
        summoned |= agrees;
        return agrees;
    }

    /// <summary>Pre-loads the targets and records that the first is taken care of. False if there are none.</summary>
    private bool AimAt(List<ClientCard> targets)
    {
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        currentDestroyCardList.Add(targets[0]);
        return true;
    }
}
