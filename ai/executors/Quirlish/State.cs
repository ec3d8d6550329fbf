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
    private bool PutByInTheTeaCaddyStart, QuirlishBoardStart, madeIt3, resultSuccessFlag, blockBellForThePotboy, avoidLinkedZones;
    private int bellForThePotboyEmzBit, myTurnCount;

    // For the turn. The "ss" flags say that a card's own Special Summon is spent.
    private bool usedNormalSummon, NSQuirlishLatchkey, nsplan, nsPotboyKeepingScorePlan;
    private bool spSummonQuirlishLatchkey, spSummonQuirlishOddDie, spSummonQuirlishCandleEnd, spSummonQuirlishBeetle, ActiveQuirlishBeetle;
    private bool spSummonQuirlishQueenEggcupThisTurn, spSummonQuirlishQueenInkpotThisTurn, spSummonQuirlishQueenSandglassThisTurn;
    private bool ActiveQuirlishBoard, step1Done, step2Done, LandlordCallingTimeEnd;
    private bool didHandDownTheCushionsToQuirlishQueenEggcup, didQuirlishQueenEggcupToBellForThePotboy, quirlishQueenEggcupSelfSSPlacing;
    private bool QuirlishFairSwapSetThisTurn, QuirlishTakeBackSetThisTurn, HandDownTheCushionsNegatedThisTurn;
    private bool enemyActivateKnockThatNobodyMade, enemyActivateOwletCountingVisitors, enemyActivateMothAtTheWindow;
    private int lastRevivedIdByHandDownTheCushions;
    private readonly List<int> AFingerOnTheLipsList = [];

    // For the chain.
    private readonly List<ClientCard> currentNegateCardList = [], currentDestroyCardList = [], escapeTargetList = [];

    // After the opponent has acted, the bot may remove a card without waiting for a threat.
    private bool _oppJustActivatedPersistentSpell, _oppJustSummoned, _oppJustSet;
    private int _prefWindowTTL, _enemyMonsterCountSnap, _enemyFacedownSTSnap;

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
    private bool DescIs(int index) => ActivateDescription == -1 || IsEffect(index);
    private bool HasSpentSummon(int code) => code switch
    {
        QuirlishLatchkey => spSummonQuirlishLatchkey,
        QuirlishOddDie => spSummonQuirlishOddDie,
        QuirlishCandleEnd => spSummonQuirlishCandleEnd,
        QuirlishBeetle => spSummonQuirlishBeetle,
        QuirlishQueenEggcup => spSummonQuirlishQueenEggcupThisTurn,
        QuirlishQueenInkpot => spSummonQuirlishQueenInkpotThisTurn,
        QuirlishQueenSandglass => spSummonQuirlishQueenSandglassThisTurn,
        _ => false,
    };

    /// <summary>True if the card would still come back if it were banished now. The Beetle returns to the hand.</summary>
    private bool HasSelfSSAvailable(int code) => !(code == QuirlishBeetle ? ActiveQuirlishBeetle : HasSpentSummon(code));

    private void NoteTrapSet(int code)
    {
        QuirlishFairSwapSetThisTurn |= code == QuirlishFairSwap;
        QuirlishTakeBackSetThisTurn |= code == QuirlishTakeBack;
    }

    public override bool OnSelectHand() => true;

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainCard() is not { } card) return;
        var isNegated = Duel.IsCurrentSolvingChainNegated();
        if (card.Controller == 0 && isNegated && card.IsCode(HandDownTheCushions)) HandDownTheCushionsNegatedThisTurn = true;
        if (card.Controller != 1 || isNegated) return;

        enemyActivateKnockThatNobodyMade |= card.IsCode(KnockThatNobodyMade);
        enemyActivateMothAtTheWindow |= card.IsCode(MothAtTheWindow);
        enemyActivateOwletCountingVisitors |= card.IsCode(OwletCountingVisitors);
        if (card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, AFingerOnTheLipsList);
        _oppJustActivatedPersistentSpell |= card.IsSpell() && card.HasType(CardType.Field | CardType.Continuous | CardType.Equip);
        OpenWindow();
    }

    public override void OnChainEnd()
    {
        escapeTargetList.Clear();
        currentNegateCardList.Clear();
        currentDestroyCardList.Clear();
        _oppJustActivatedPersistentSpell = false;
        WatchEnemyField();
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        if (IsOwnTurn) myTurnCount++;
        enemyActivateKnockThatNobodyMade = enemyActivateOwletCountingVisitors = enemyActivateMothAtTheWindow = false;
        usedNormalSummon = NSQuirlishLatchkey = nsplan = nsPotboyKeepingScorePlan = false;
        spSummonQuirlishLatchkey = spSummonQuirlishOddDie = spSummonQuirlishCandleEnd = spSummonQuirlishBeetle = ActiveQuirlishBeetle = false;
        spSummonQuirlishQueenEggcupThisTurn = spSummonQuirlishQueenInkpotThisTurn = spSummonQuirlishQueenSandglassThisTurn = false;
        ActiveQuirlishBoard = step1Done = step2Done = LandlordCallingTimeEnd = false;
        didHandDownTheCushionsToQuirlishQueenEggcup = didQuirlishQueenEggcupToBellForThePotboy = quirlishQueenEggcupSelfSSPlacing = false;
        QuirlishFairSwapSetThisTurn = QuirlishTakeBackSetThisTurn = HandDownTheCushionsNegatedThisTurn = false;
        lastRevivedIdByHandDownTheCushions = 0;
        AFingerOnTheLipsList.Clear();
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
        var (summoned, set) = (monsters > _enemyMonsterCountSnap, setCards > _enemyFacedownSTSnap);
        (_enemyMonsterCountSnap, _enemyFacedownSTSnap) = (monsters, setCards);
        _oppJustSummoned |= summoned;
        _oppJustSet |= set;
        return summoned || set;
    }

    private void OpenWindow() => _prefWindowTTL = Math.Max(_prefWindowTTL, 2);

    /// <summary>Updates how long the bot may remove a card without waiting for a threat. Each call shortens that time; it ends with the main phase.</summary>
    private void RefreshNoChainWindows()
    {
        if (WatchEnemyField()) OpenWindow();
        if (!IsEnemyTurn || !IsMainPhase || --_prefWindowTTL <= 0) ConsumePreferredWindow();
    }

    private bool IsPreferredRemovalTiming() => IsEnemyTurn && (_prefWindowTTL > 0 || _oppJustActivatedPersistentSpell || _oppJustSummoned || _oppJustSet);

    private void ConsumePreferredWindow()
    {
        _prefWindowTTL = 0;
        _oppJustActivatedPersistentSpell = _oppJustSummoned = _oppJustSet = false;
    }
}
