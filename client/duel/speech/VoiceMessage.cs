using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Category = Kestrel.Characters.VoiceController.Category;

namespace Kestrel.Duel;

/// <summary>
/// The recorded voices: each message may queue a few labels, and the duel waits until they are heard or the player goes on.
/// Life, turn and chain come from the state, so the voices can be switched on at any time.
/// </summary>
public sealed partial class VoiceMessage(DuelSession session, KelCoreUI hud) : MessageProcessor(session)
{
    private const int BigDamage = 2000, FirstRulesWithoutOpeningDraw = 3;
    private const float DuelStartDelay = 1;

    private readonly VoicePlayer player = new(session, hud);
    private readonly List<VoicePlayer.VoiceData> voiceData = [];

    public override async Task Process(Package package)
    {
        voiceData.Clear();
        if (!Setup.NeedVoice)
        {
            await ResetState();
            return;
        }
        await player.LoadData();
        await base.Process(package);
        if (voiceData.Count == 0) return;
        var playback = player.PlayVoiceAsync([.. voiceData]);
        playback.Forget();
        do await Frame.Next(Session.Token);
        while (!playback.IsCompleted && !UserInput.WasSkipPressed && !Session.IsJumping);
    }

    public override void Dispose()
    {
        hud.SpeechOf(0).ClearSubtitles();
        hud.SpeechOf(1).ClearSubtitles();
    }

    protected override Task GameMessage_Start(Start message)
    {
        if (Session.JoinsLate) return ResetState();
        QueueForOpponent(0, Category.BeforeDuel);
        QueueForOpponent(1, Category.BeforeDuel);
        Queue(0, player.Table(0).GetRandomVoice(Category.DuelStart), wait: false, DuelStartDelay);
        QueueRandom(1, Category.DuelStart);
        return ResetState();
    }

    protected override Task GameMessage_ReloadField(ReloadField message) => ResetState();

    protected override Task GameMessage_Win(Win message)
    {
        if (message.Winner > 1) return Done;
        QueueForOpponent(Setup.LocalPlayer(message.Winner), Category.Win);
        QueueForOpponent(1 - Setup.LocalPlayer(message.Winner), Category.Lose);
        return Done;
    }

    protected override Task GameMessage_NewTurn(NewTurn message) =>
        State.turns > 0 ? QueueBySituation(Setup.LocalPlayer(message.Player), Category.TurnStart) : Done;

    protected override Task GameMessage_NewPhase(NewPhase message)
    {
        if (message.Phase == DuelPhase.BattleStart) QueueRandom(State.TurnSide, Category.BattleStart);
        return message.Phase == DuelPhase.End ? QueueBySituation(State.TurnSide, Category.TurnEnd) : Done;
    }

    protected override Task GameMessage_Draw(Draw message) =>
        State.duelPhase == DuelPhase.Draw && State.turns > (Setup.MasterRule < FirstRulesWithoutOpeningDraw ? 0 : 1)
            ? QueueBySituation(Setup.LocalPlayer(message.Player), Category.Draw)
            : Done;

    protected override Task GameMessage_Damage(Damage message) => QueueLoss(Setup.LocalPlayer(message.Player), message.Amount);

    protected override Task GameMessage_PayLpCost(PayLpCost message) => QueueLoss(Setup.LocalPlayer(message.Player), message.Amount, isCost: true);

    protected override Task GameMessage_LpUpdate(LpUpdate message)
    {
        var side = Setup.LocalPlayer(message.Player);
        return message.Total < LifeOf(side) ? QueueLoss(side, LifeOf(side) - message.Total) : Done;
    }

    protected override Task GameMessage_Attack(Attack message)
    {
        if (CardAt(message.Attacker) is not { p.controller: var side } attacker) return Done;
        if (QueueForCard(side, Category.MainMonsterAttack, attacker.data.Id)) return Done;
        var target = CardAt(message.Target);
        QueueRandom(side, State.IsDeadly(attacker, target) ? Category.BeforeAttackFinish : Category.BeforeAttackNormal);
        QueueRandom(side, target is null ? Category.DirectAttack : Category.Attack);
        return Done;
    }

    private int LifeOf(int side) => State.Sides[side].Life;

    private Task QueueLoss(int side, int amount, bool isCost = false)
    {
        var table = player.Table(side);
        var label = amount >= LifeOf(side)
            ? table.GetRandomVoice(Category.FinishDamage)
            : (isCost ? table.GetRandomVoice(Category.CostDamage) : null)
                ?? (amount >= BigDamage ? table.GetRandomVoice(Category.BigDamage) : null)
                ?? table.GetRandomVoice(Category.Damage);
        Queue(side, label, wait: false);
        return Done;
    }

    private Task QueueBySituation(int side, Category category)
    {
        Queue(side, player.Table(side).GetVoiceBySituation(category, VoicePlayer.LeadingState(LifeOf(side), LifeOf(1 - side), Setup.lpLimit)));
        return Done;
    }

    private void QueueForOpponent(int side, Category category) => Queue(side, player.Table(side).GetVoiceByDuelist(category, player.NumberOf(1 - side)));

    private void QueueRandom(int side, Category category) => Queue(side, player.Table(side).GetRandomVoice(category));

    private bool QueueForCard(int side, Category category, int code) => Queue(side, CardVoice(side, category, code));

    private string? CardVoice(int side, Category category, int code) => player.Table(side).GetVoiceByCard(category, VoicePlayer.CidOf(code));

    /// <summary>False without a label.</summary>
    private bool Queue(int side, string? label, bool wait = true, float delay = 0)
    {
        if (label is not null) voiceData.Add(new VoicePlayer.VoiceData(side, label, wait, delay));
        return label is not null;
    }
}
