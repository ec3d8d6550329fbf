using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>The chain.</content>
public sealed partial class DuelMessage
{
    private const double ChainLinkTime = 0.4;

    protected override Task GameMessage_Chaining(Chaining message)
    {
        ShowAutoInfo(Change.Card!);
        return ViewOf(Change.Card!).AnimationActivate();
    }

    protected override Task GameMessage_Chained(Chained message)
    {
        if (Change.Card is not { } card) return Done;
        ViewOf(card).AddChain(State.Chain.Count);
        return ShowChainStack();
    }

    protected override Task GameMessage_ChainSolving(ChainSolving message) => Change.Card is { } card ? ShowChainResolve(card, message.Link) : Done;

    protected override Task GameMessage_ChainSolved(ChainSolved message)
    {
        if (Change.Card is { } card) ViewOf(card).RemoveChain(message.Link);
        return Done;
    }

    protected override Task GameMessage_ChainEnd()
    {
        foreach (var card in Change.Cards)
            if (!card.IsDisposed) ViewOf(card).RemoveAllChain();
        return Done;
    }

    protected override Task GameMessage_ChainNegated(ChainNegated message) => ShowNegation();

    protected override Task GameMessage_ChainDisabled(ChainDisabled message) => ShowNegation();

    private Task ShowNegation() => Change.Card is { } card ? ViewOf(card).AnimationNegate() : Done;

    /// <summary>From the second link on there is time to read the markers.</summary>
    private Task ShowChainStack() => State.Chain.Count > 1 && Setup.IsOn("Chain") ? Session.Delay(ChainLinkTime) : Done;

    private Task ShowChainResolve(GameCard card, int link)
    {
        ViewOf(card).ResolveChain(link);
        return ShowChainStack();
    }
}
