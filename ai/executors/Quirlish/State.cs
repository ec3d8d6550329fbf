using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the plan remembers, and the events that keep it up to date.
public sealed partial class QuirlishExecutor
{
    private const int SetcodeQuirlish = 0x1BF;

    private static readonly int[] Pawns = [QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd, QuirlishBeetle];
    private static readonly int[] Queens = [QuirlishQueenInkpot, QuirlishQueenSandglass, QuirlishQueenEggcup];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [.. Pawns, QuirlishBoard, PotboyKeepingScore, WrenBehindTheChimney, AFingerOnTheLips, NotInThisParish]),
        (2, [MothAtTheWindow, StruckFromTheParishBook]),
        (1, [PutByInTheTeaCaddy, AskTheWayToTheFair, QuirlishTakeBack, KnockThatNobodyMade, QuirlishFairSwap, WeHaveOneOfThoseAtHome]),
        (1, [QuirlishTouchMove, OnlookerWhoKnowsBetter, StoneThatFellOnTheFair]));

    // For the duel.
    private bool startedWithTeaCaddy, startedWithBoard, summonedEggcup, usedBoardForPawn, isBellBlocked, avoidLinkedZones;
    private int bellZone, myTurnCount;

    // For the turn. The "Returned" flags say that a banished card has come back, which it can do once.
    private bool usedNormalSummon, summonedLatchkey, summonedHandTrap, summonedPotboy;
    private bool latchkeyReturned, oddDieReturned, candleEndReturned, beetleSummonedItself, beetleReturned;
    private bool eggcupReturned, inkpotReturned, sandglassReturned;
    private bool usedBoard, hasOpened, eggcupHasSearched, summonedLandlord;
    private bool summonedCushions, summonedBell, isEggcupReturning;
    private bool setFairSwap, setTakeBack, wasCushionsNegated;
    private bool enemyUsedKnockThatNobodyMade, enemyUsedOwletCountingVisitors, enemyUsedMothAtTheWindow;
    private int pawnRevivedByCushions;
    private readonly List<int> negatedColumns = [];

    // For the chain.
    private readonly List<ClientCard> currentNegateCardList = [], currentDestroyCardList = [], escapeTargetList = [];

    // After the opponent has acted, the bot may remove a card without waiting for a threat.
    private bool enemyPlayedLastingSpell, enemySummoned, enemySet;
    private int removalWindow, lastEnemyMonsters, lastEnemySetCards;

    private bool IsMainPhase => Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2;
    private bool IsIdNegated => DefaultCheckWhetherCardIdIsNegated(Card.Id);

    private static bool IsQuirlish(ClientCard card) => card.HasSetcode(SetcodeQuirlish);
    private static bool IsLink(ClientCard card) => card.HasType(CardType.Link);
    private static bool IsEffectMonster(ClientCard card) => card.HasType(CardType.Effect);
    private static bool IsCyberse(ClientCard card) => card.IsMonster() && card.HasRace(CardRace.Cyberse);

    private ClientCard? InGrave(params int[] codes) => FirstOf(Bot.Graveyard, codes);
    private ClientCard? OnField(int code) => FirstOf(Bot.GetMonsters(), code);
    private bool Controls(int code) => Bot.HasInMonstersZone(code);
    private bool HoldsAny(params int[] codes) => Bot.HasInHand(codes);
    private bool IsUsableFrom(CardLocation location) => !IsIdNegated && Card.Location == location;
    private bool MayBeEffect(int index) => ActivateDescription == -1 || IsEffect(index);
    private bool HasSpentSummon(int code) => code switch
    {
        QuirlishLatchkey => latchkeyReturned,
        QuirlishOddDie => oddDieReturned,
        QuirlishCandleEnd => candleEndReturned,
        QuirlishBeetle => beetleSummonedItself,
        QuirlishQueenEggcup => eggcupReturned,
        QuirlishQueenInkpot => inkpotReturned,
        QuirlishQueenSandglass => sandglassReturned,
        _ => false,
    };

    /// <summary>True if the card would still come back if it were banished now. The Beetle returns to the hand.</summary>
    private bool WouldReturn(int code) => !(code == QuirlishBeetle ? beetleReturned : HasSpentSummon(code));

    private void NoteTrapSet(int code)
    {
        setFairSwap |= code == QuirlishFairSwap;
        setTakeBack |= code == QuirlishTakeBack;
    }

    public override bool OnSelectHand() => true;

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainCard() is not { } card) return;
        var isNegated = Duel.IsCurrentSolvingChainNegated();
        if (card.Controller == 0 && isNegated && card.IsCode(HandDownTheCushions)) wasCushionsNegated = true;
        if (card.Controller != 1 || isNegated) return;

        enemyUsedKnockThatNobodyMade |= card.IsCode(KnockThatNobodyMade);
        enemyUsedMothAtTheWindow |= card.IsCode(MothAtTheWindow);
        enemyUsedOwletCountingVisitors |= card.IsCode(OwletCountingVisitors);
        if (card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        enemyPlayedLastingSpell |= card.IsSpell() && card.HasType(CardType.Field | CardType.Continuous | CardType.Equip);
        OpenWindow();
    }

    public override void OnChainEnd()
    {
        escapeTargetList.Clear();
        currentNegateCardList.Clear();
        currentDestroyCardList.Clear();
        enemyPlayedLastingSpell = false;
        WatchEnemyField();
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        if (IsOwnTurn) myTurnCount++;
        enemyUsedKnockThatNobodyMade = enemyUsedOwletCountingVisitors = enemyUsedMothAtTheWindow = false;
        usedNormalSummon = summonedLatchkey = summonedHandTrap = summonedPotboy = false;
        latchkeyReturned = oddDieReturned = candleEndReturned = beetleSummonedItself = beetleReturned = false;
        eggcupReturned = inkpotReturned = sandglassReturned = false;
        usedBoard = hasOpened = eggcupHasSearched = summonedLandlord = false;
        summonedCushions = summonedBell = isEggcupReturning = false;
        setFairSwap = setTakeBack = wasCushionsNegated = false;
        pawnRevivedByCushions = 0;
        negatedColumns.Clear();
        currentNegateCardList.Clear();
        currentDestroyCardList.Clear();
        WatchEnemyField();
        ConsumePreferredWindow();
        base.OnNewTurn();
    }

    /// <summary>Compares the opponent's field with the last look at it. True if it has gained a monster or a set card since.</summary>
    private bool WatchEnemyField()
    {
        var (monsters, setCards) = (Enemy.GetMonsterCount(), Enemy.GetSpells().Count(card => card.IsFacedown()));
        var (summoned, set) = (monsters > lastEnemyMonsters, setCards > lastEnemySetCards);
        (lastEnemyMonsters, lastEnemySetCards) = (monsters, setCards);
        enemySummoned |= summoned;
        enemySet |= set;
        return summoned || set;
    }

    private void OpenWindow() => removalWindow = Math.Max(removalWindow, 2);

    /// <summary>Updates how long the bot may remove a card without waiting for a threat. Each call shortens that time; it ends with the main phase.</summary>
    private void RefreshNoChainWindows()
    {
        if (WatchEnemyField()) OpenWindow();
        if (!IsEnemyTurn || !IsMainPhase || --removalWindow <= 0) ConsumePreferredWindow();
    }

    private bool IsPreferredRemovalTiming() => IsEnemyTurn && (removalWindow > 0 || enemyPlayedLastingSpell || enemySummoned || enemySet);

    private void ConsumePreferredWindow()
    {
        removalWindow = 0;
        enemyPlayedLastingSpell = enemySummoned = enemySet = false;
    }
}
