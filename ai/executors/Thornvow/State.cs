using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, the events that keep it up to date, and its debug lines.
public sealed partial class ThornvowExecutor
{
    /// <summary>How far the Bower's three prompts have come: whether to search, which card, whether to destroy it.</summary>
    private enum ThroneStage { None, Searching, AwaitDestroyPrompt }

    private static readonly int[] THORNVOW_SET = [ThornvowBride, ThornvowWidow, ThornvowBetrothed, ThornvowReflection];

    // The deck has two Best Men, but the plan counts on one: the Banns stop once the first has left the deck.
    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [ThornvowBetrothed, Posy, Bower, LychGate, WrenBehindTheChimney, Usher, AFingerOnTheLips]),
        (2, [MothAtTheWindow, StruckFromTheParishBook]),
        (1, [MasterChandler, ChandlersLastOrders, ThornvowBride, ThornvowWidow, FetterlessAgainByMorning, WeHaveOneOfThoseAtHome, BestMan,
            ChandlersStub, ThornvowBanns, AskTheWayToTheFair, ChandlersOrderBook, FetterlessGoat, RingBearer, ChandlersDaughter]));

    // For the duel.
    private bool moonInTheVestryWindowSummoned;
    private bool chandlersSnufferSummoned;

    // For one turn.
    private readonly List<int> aFingerOnTheLipsList = [];
    private readonly List<ClientCard> sendToGYThisTurn = [];
    private int _gateReviveTargetId;
    private int _gateDiscardPreferredId;
    private bool _gateWantsRecycle;

    // For one chain.
    private readonly List<ClientCard> currentDestroyCardList = [];
    private readonly List<ClientCard> escapeTargetList = [];
    private bool thronePending;
    private bool throneSearched;
    private int throneDesiredPick;
    private ThroneStage _throneStage;

    // Until the next tribute prompt.
    private bool thornvowBrideWantsTribute;

    private bool InThroneFlow => thronePending || _throneStage != ThroneStage.None;
    private bool IsInHand => Card.Location == CardLocation.Hand;
    private bool IsInGrave => Card.Location == CardLocation.Grave;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        aFingerOnTheLipsList.Clear();
        currentDestroyCardList.Clear();
        sendToGYThisTurn.Clear();
        thronePending = throneSearched = _gateWantsRecycle = false;
        throneDesiredPick = _gateReviveTargetId = _gateDiscardPreferredId = 0;
        base.OnNewTurn();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null && currentControler == 0 && currentLocation == CardLocation.Grave) sendToGYThisTurn.Add(card);
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    /// <summary>Records columns that the opponent has negated. Does not call the base, since this deck keeps no record of resolved hand traps.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        var (card, isNegated) = (Duel.GetCurrentSolvingChainCard(), Duel.IsCurrentSolvingChainNegated());
        Logger.DebugWriteLine($"[CHAIN] Solved idx={chainIndex} negated={isNegated} solving={CardStr(card)}");
        if (!isNegated && card is { Controller: 1 } && card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, aFingerOnTheLipsList);
    }

    public override void OnChainEnd()
    {
        escapeTargetList.Clear();
        currentDestroyCardList.Clear();
        ResetThroneFlow();
        Logger.DebugWriteLine("[CHAIN] OnChainEnd");
        base.OnChainEnd();
    }

    private void ResetThroneFlow()
    {
        Logger.DebugWriteLine($"[THRONE] Reset flow (was stage={_throneStage}, pending={thronePending})");
        thronePending = throneSearched = false;
        throneDesiredPick = 0;
        _throneStage = ThroneStage.None;
    }

    private bool BlockIfThrone(string who)
    {
        if (InThroneFlow) Logger.DebugWriteLine($"[THRONE] BLOCKED {who} during Throne flow");
        return InThroneFlow;
    }

    /// <summary>Pre-loads a card by its code. False for 0.</summary>
    private bool Pick(int id)
    {
        if (id != 0) AI.SelectCard(id);
        return id != 0;
    }

    /// <summary>Pre-loads the answers of two prompts. False if one of them is 0.</summary>
    private bool Pick(int first, int second)
    {
        if (second == 0 || !Pick(first)) return false;
        AI.SelectNextCard(second);
        return true;
    }

    /// <summary>Returns the first code that passes the test, or 0.</summary>
    private static int First(Func<int, bool> test, params int[] ids) => ids.FirstOrDefault(test);

    [Contract] private static string CardStr(ClientCard? card) =>
        card == null ? "null" : $"{card.Name}#{card.Id} [{card.Location}] P{card.Controller} {(card.IsFaceup() ? "FU" : "FD")}";

    [System.Diagnostics.Conditional("EXECUTOR_DEBUG")]
    [Contract] private void DumpChain(string tag)
    {
        Logger.DebugWriteLine($"[CHAIN] ({tag}) turn={Duel.Turn} player={Duel.Player} phase={Duel.Phase} chainCount={Duel.CurrentChain.Count}");
        foreach (var (index, card) in Duel.CurrentChain.Index()) Logger.DebugWriteLine($"  [{index}] {CardStr(card)}");
        if (Duel.GetCurrentSolvingChainCard() is { } solving)
            Logger.DebugWriteLine($"  -> Solving: {CardStr(solving)}  ActivateDescription={ActivateDescription}");
        if (Duel.ChainTargets.Count > 0) Logger.DebugWriteLine($"  targets: {string.Join(" | ", Duel.ChainTargets.Select(CardStr))}");
    }

    [System.Diagnostics.Conditional("EXECUTOR_DEBUG")]
    [Contract] private static void DebugThroneDescMap(int desc)
    {
        for (var i = 0; i < 5; i++)
            Logger.DebugWriteLine($"[THRONE] desc map i={i} strId={AIUtil.GetStringId(Bower, i)} match={AIUtil.GetStringId(Bower, i) == desc}");
    }
}
