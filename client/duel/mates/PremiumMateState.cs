using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using static Corvane3.PremiumMateBehavior;

namespace Corvane3.Duel;

/// <summary>Decides from the events of one game which form a companion takes, and runs one change of form at a time.</summary>
public sealed class PremiumMateState(SideMate side, PremiumMateRule rule) : IDisposable
{
    private const int PreferredBattleForm = 1003103;
    private const double TurnSwapDelay = 0.8;

    private readonly CancellationTokenSource ending = new();
    private int queuedMateId, pendingTurnSwapToken;
    private bool inBattlePhaseSub, pendingDirectAttack;

    public bool IsTransitioning { get; private set; }

    public int ActiveMateId => side.Shown!.code;

    private int SubId => rule.Behavior == BattlePhaseAndDirectAttack && side.Forms.ContainsKey(PreferredBattleForm) ? PreferredBattleForm : rule.SubId;

    /// <param name="turn">1 for the first turn of the game.</param>
    public void OnNewTurn(int turn)
    {
        LeaveBattle();
        if (rule.Behavior == TurnParity) RequestDelayedAsync(turn % 2 == 1 ? rule.BaseId : SubId).Forget();
    }

    public void OnNewPhase(bool isOwnTurn, DuelPhase phase)
    {
        if (isOwnTurn && phase == DuelPhase.BattleStart && rule.Behavior is BattlePhaseRoundTrip or BattlePhaseAndDirectAttack)
        {
            (inBattlePhaseSub, pendingDirectAttack) = (true, false);
            Request(SubId);
        }
        else if (phase is DuelPhase.Main2 or DuelPhase.End || (!isOwnTurn && rule.Behavior == BattlePhaseRoundTrip)) LeaveBattle();
    }

    public void OnSpecialSummonFromExtra()
    {
        if (rule.Behavior is ExtraDeckPermanent or ExtraDeckOrEquipPermanent) Request(SubId);
    }

    public void OnEquipApplied()
    {
        if (rule.Behavior == ExtraDeckOrEquipPermanent) Request(SubId);
    }

    public void OnLifePointsChanged(int lifePoint)
    {
        if (rule.Behavior == LpThresholdPermanent && lifePoint <= rule.LpThreshold) Request(SubId);
    }

    public void OnDirectAttack() => pendingDirectAttack |= rule.Behavior == BattlePhaseAndDirectAttack && ActiveMateId == SubId;

    public void OnOpponentDamaged()
    {
        if (!pendingDirectAttack) return;
        pendingDirectAttack = inBattlePhaseSub = false;
        Request(rule.BaseId);
    }

    public void Dispose() => ending.Cancel();

    /// <summary>The battle form of a direct attacker is only taken while the battle lasts.</summary>
    internal int ResolveTarget(int mateId) => rule.Behavior == BattlePhaseAndDirectAttack && !inBattlePhaseSub ? rule.BaseId : mateId;

    private void LeaveBattle()
    {
        pendingDirectAttack = inBattlePhaseSub = false;
        if (rule.Behavior == BattlePhaseRoundTrip) Request(rule.BaseId);
    }

    /// <summary>Changes to another form. Of the requests that come during a change, only the last is kept.</summary>
    private void Request(int mateId)
    {
        queuedMateId = ResolveTarget(mateId);
        if (!IsTransitioning) ProcessQueueAsync().Forget();
    }

    private async Task RequestDelayedAsync(int mateId)
    {
        var token = ++pendingTurnSwapToken;
        await Frame.Delay(TurnSwapDelay, ending.Token);
        if (token == pendingTurnSwapToken) Request(mateId);
    }

    private async Task ProcessQueueAsync()
    {
        IsTransitioning = true;
        try
        {
            while (queuedMateId != 0 && ResolveTarget(queuedMateId) is var target && target != ActiveMateId)
            {
                queuedMateId = 0;
                var swap = new MateSwap(side, PremiumMateSwapEffects.GetOrDefault(rule.BaseId), toSub: target == SubId, ending.Token);
                await swap.PlayAsync(() => side.Forms[ResolveTarget(target)]);
            }
        }
        finally
        {
            IsTransitioning = false;
        }
    }
}
