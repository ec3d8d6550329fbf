using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Targets and counters.</content>
public sealed partial class DuelMessage
{
    private const double TargetTime = 0.5;

    protected override Task GameMessage_BecomeTarget(BecomeTarget message) => State.inPendulumSummon && State.Chain.Count == 0
        ? Setup.IsOn(ModeOptions.Pendulum) ? Stage.PlaySummonPendulum() : Done
        : MarkTargets(Change.Cards.FindAll(card => State.Chain.Count > 0 || !State.InPendulumZone(card)));

    protected override Task GameMessage_RandomSelected(RandomSelected message) => MarkTargets(Change.Cards);

    protected override Task GameMessage_AddCounter(AddCounter message) => PlayCounterSound();

    protected override Task GameMessage_RemoveCounter(RemoveCounter message) => PlayCounterSound();

    private Task PlayCounterSound()
    {
        if (Change.Card is not null) AudioManager.PlaySE("SE_CARD_COUNTER");
        return Done;
    }

    private async Task MarkTargets(List<GameCard> cards)
    {
        foreach (var card in cards)
        {
            ViewOf(card).AnimationTarget();
            await Session.Delay(TargetTime);
        }
    }
}
