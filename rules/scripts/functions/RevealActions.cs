using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>What players are shown, what is shuffled, and what chance decides.</summary>
internal static class RevealActions
{
    public static readonly HostFunction[] All =
    [
        HostFunction.Command("Duel.Reveal", Reveal),
        HostFunction.CommandWithResult("Duel.RevealTop", RevealTop).AsGroup(),
        HostFunction.Command("Duel.ShuffleDeck", call => call.Duel.Do.ShuffleDeck(call.PlayerOf(1))),
        HostFunction.Interactive("Duel.ShuffleHand", ShuffleHand),
        HostFunction.Command("Duel.ShuffleExtra", call => call.Duel.Do.ShuffleExtra(call.PlayerOf(1))),
        HostFunction.Command("Duel.ShuffleSetCards", ShuffleSetCards),
        HostFunction.CommandWithResult("Duel.PickAtRandom", PickAtRandom).AsGroup(),
        HostFunction.CommandWithResult("Duel.TossCoin", call => call.Return(call.Duel.Do.TossCoins(call.PlayerOf(1), call.Amount(2, 1)))),
        HostFunction.CommandWithResult("Duel.TossDice", call => call.Return(call.Duel.Do.TossDice(call.PlayerOf(1), call.Amount(2, 1)))),
        HostFunction.Command("Duel.Hint", call => call.Duel.Messages.Send(new Hint((HintKind)call.Int(1), call.PlayerOf(2), call.Int(3)))),
        HostFunction.Command("Duel.AddPlayerHint", call => call.Duel.Do.AddPlayerHint(call.PlayerOf(1), call.Int(2), call.Amount(3, 1))),
        HostFunction.Command("Duel.RemovePlayerHint", call => call.Duel.Do.RemovePlayerHint(call.PlayerOf(1), call.Int(2))),
        HostFunction.Command("Card.SetHint", call => call.Duel.Messages.Send(new CardHint(call.Card(1).Place, call.Int(2), call.Int(3)))),
    ];

    /// <summary>Takes who sees them, and the cards.</summary>
    private static void Reveal(ScriptCall call)
    {
        using var cards = call.Cards(2);
        call.Duel.Do.Reveal(cards, call.PlayerOf(1));
    }

    private static int RevealTop(ScriptCall call)
    {
        using var cards = call.Duel.Groups.Rent();
        call.Duel.Do.RevealTop(call.PlayerOf(1), call.Int(2, 1), cards);
        return call.Return(cards);
    }

    private static async Step<int> ShuffleHand(ScriptCall call)
    {
        await call.Duel.Do.ShuffleHand(call.PlayerOf(1));
        return call.Return();
    }

    /// <summary>
    /// Shuffles face-down cards of one player in zones of one kind. Those with something on or under them could be followed, and stay where they are.
    /// </summary>
    private static void ShuffleSetCards(ScriptCall call)
    {
        using var cards = call.Cards(1);
        using var mixed = call.Duel.Groups.Rent();
        foreach (var card in cards)
            if (card is { IsOnField: true, IsFaceDown: true, Counters.Count: 0, Materials.Count: 0, Equipment.Count: 0 }
                && card.Location == cards[0].Location && card.Controller == cards[0].Controller) mixed.Add(card);
        if (mixed.Count > 1) call.Duel.Do.ShuffleSetCards(mixed);
    }

    private static int PickAtRandom(ScriptCall call)
    {
        using var cards = call.Cards(2);
        using var picked = call.Duel.Groups.Rent();
        call.Duel.Do.PickAtRandom(call.PlayerOf(1), cards, call.Int(3, 1), picked);
        return call.Return(picked);
    }
}
