using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>The chain.</content>
public sealed partial class DuelMessage
{
    protected override Task GameMessage_Chaining(Chaining message)
    {
        ShowAutoInfo(Change.Card!);
        return ViewOf(Change.Card!).AnimationActivate(isRepeated: !Session.Pace.IsNew(Change.Side, $"activation {message.Code}"));
    }

    protected override Task GameMessage_Chained(Chained message)
    {
        if (Change.Card is not { } card) return Done;
        ViewOf(card).AddChain(State.Chain.Count);
        return Stage.ShowChainStack();
    }

    protected override async Task GameMessage_ChainSolving(ChainSolving message)
    {
        if (Change.Card is not { } card) return;
        var link = State.ActingLink;
        await Stage.ShowChainResolve();
        if (State.ActingLink != link) return; // a replay has gone to another turn
        ViewOf(card).ResolveChain(message.Link);
        await Stage.ShowCardEffectAnimation();
    }

    protected override Task GameMessage_ChainSolved(ChainSolved message)
    {
        if (Change.Card is { } card) ViewOf(card).RemoveChain(message.Link);
        if (State.HasLostTargets(message.Link))
            Notify.Warn(Loc.Text("“[?]” does nothing: its target is gone.", CardsManager.Get(State.Chain[message.Link - 1].Code).Name ?? ""));
        return Done;
    }

    protected override Task GameMessage_ChainEnd()
    {
        Stage.CardEffects.EndChain();
        foreach (var view in Table.Views) view.RemoveAllChain();
        return Done;
    }

    protected override Task GameMessage_ChainNegated(ChainNegated message) => Change.Card is { } card ? Stage.CardEffects.ShowNegation(card) : Done;

    protected override Task GameMessage_ChainDisabled(ChainDisabled message) => Change.Card is { } card ? Stage.CardEffects.ShowDisabled(card) : Done;
}
