using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, the events that keep it up to date, and its debug lines.
public sealed partial class ThornvowExecutor
{
    /// <summary>How far the Bower's three prompts have come: whether to search, which card, whether to destroy it.</summary>
    private enum BowerStage { None, Searching, AwaitDestroyPrompt }

    private static readonly int[] Thornvows = [ThornvowBride, ThornvowWidow, ThornvowBetrothed, ThornvowReflection];

    // The deck has two Best Men, but the plan counts on one: the Banns stop once the first has left the deck.
    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [ThornvowBetrothed, Posy, Bower, LychGate, WrenBehindTheChimney, Usher, AFingerOnTheLips]),
        (2, [MothAtTheWindow, StruckFromTheParishBook]),
        (1, [MasterChandler, ChandlersLastOrders, ThornvowBride, ThornvowWidow, FetterlessAgainByMorning, WeHaveOneOfThoseAtHome, BestMan,
            ChandlersStub, ThornvowBanns, AskTheWayToTheFair, ChandlersOrderBook, FetterlessGoat, RingBearer, ChandlersDaughter]));

    // For the duel.
    private bool summonedMoon;
    private bool summonedSnuffer;

    // For one turn.
    private readonly List<int> negatedColumns = [];
    private readonly List<ClientCard> sentToGraveThisTurn = [];
    private int gateRevivalTarget;
    private int gateDiscard;
    private bool gateWantsRecycling;

    // For one chain.
    private readonly List<ClientCard> currentDestroyCardList = [];
    private readonly List<ClientCard> escapeTargetList = [];
    private bool isBowerPending;
    private bool bowerSearched;
    private int wantedFromBower;
    private BowerStage bowerStage;

    // Until the next tribute prompt.
    private bool brideWantsTribute;

    private bool IsBowerResolving => isBowerPending || bowerStage != BowerStage.None;
    private bool IsInHand => Card.Location == CardLocation.Hand;
    private bool IsInGrave => Card.Location == CardLocation.Grave;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        negatedColumns.Clear();
        currentDestroyCardList.Clear();
        sentToGraveThisTurn.Clear();
        isBowerPending = bowerSearched = gateWantsRecycling = false;
        wantedFromBower = gateRevivalTarget = gateDiscard = 0;
        base.OnNewTurn();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null && currentControler == 0 && currentLocation == CardLocation.Grave) sentToGraveThisTurn.Add(card);
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    /// <summary>Records columns that the opponent has negated. Does not call the base, since this deck keeps no record of resolved hand traps.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        var (card, isNegated) = (Duel.GetCurrentSolvingChainCard(), Duel.IsCurrentSolvingChainNegated());
        Logger.DebugWriteLine($"[CHAIN] Solved idx={chainIndex} negated={isNegated} solving={CardStr(card)}");
        if (!isNegated && card is { Controller: 1 } && card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
    }

    public override void OnChainEnd()
    {
        escapeTargetList.Clear();
        currentDestroyCardList.Clear();
        ForgetBower();
        Logger.DebugWriteLine("[CHAIN] OnChainEnd");
        base.OnChainEnd();
    }

    private void ForgetBower()
    {
        Logger.DebugWriteLine($"[BOWER] Reset flow (was stage={bowerStage}, pending={isBowerPending})");
        isBowerPending = bowerSearched = false;
        wantedFromBower = 0;
        bowerStage = BowerStage.None;
    }

    private bool WaitsForBower(string who)
    {
        if (IsBowerResolving) Logger.DebugWriteLine($"[BOWER] BLOCKED {who} while the Bower resolves");
        return IsBowerResolving;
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
            Logger.DebugWriteLine($"[BOWER] desc map i={i} strId={AIUtil.GetStringId(Bower, i)} match={AIUtil.GetStringId(Bower, i) == desc}");
    }
}
