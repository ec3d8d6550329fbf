using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>What effects do to cards and players. Each takes further reason bits as its last argument.</summary>
internal static class DuelActions
{
    private const int Bottom = 1, Shuffled = 2;

    public static readonly HostFunction[] All =
    [
        HostFunction.Command("Duel.SetLP", call => call.Duel.Do.SetLife(call.PlayerOf(1), call.Amount(2))),
        HostFunction.Command("Duel.Damage", call => call.Duel.Do.Damage(call.PlayerOf(1), call.Amount(2), call.CauseWith(3))),
        HostFunction.Command("Duel.Recover", call => call.Duel.Do.Recover(call.PlayerOf(1), call.Amount(2), call.CauseWith(3))),
        HostFunction.Command("Duel.PayLife", call => call.Duel.Do.PayLife(call.PlayerOf(1), call.Amount(2), call.CauseWith(3))),
        HostFunction.CommandWithResult("Duel.Draw", Draw),
        OnCards("Duel.SendToGrave", (call, cards) => call.Duel.Do.SendToGrave(cards, call.CauseWith(2)), goal: CardLocation.Grave),
        OnCards("Duel.SendToHand", (call, cards) => call.Duel.Do.SendToHand(cards, call.CauseWith(2)), CardChecks.MayAddToHand,
            CardLocation.Hand | CardLocation.Extra),
        OnCards("Duel.Discard", (call, cards) => call.Duel.Do.Discard(cards, call.CauseWith(2))),
        OnCards("Duel.Release", (call, cards) => call.Duel.Do.Release(cards, call.CauseWith(2))),
        OnCards("Duel.Banish", (call, cards) => call.Duel.Do.Banish(cards, call.CauseWith(3), (CardPosition)call.Int(2, (int)CardPosition.FaceUpAttack)),
            CardChecks.MayBanish),
        OnCards("Duel.SendToDeck", SendToDeck, goal: CardLocation.Deck | CardLocation.Extra),
        OnCards("Duel.SendToExtra", (call, cards) => call.Duel.Do.SendToExtra(cards, call.CauseWith(2)), (_, card) => card.Printed.Is(CardType.Pendulum)),
        HostFunction.Interactive("Duel.Destroy", Destroy),
        HostFunction.Interactive("Duel.TakeControl", async call => call.Return(
            !IsUnaffected(call, call.Card(1)) && await call.Duel.Do.TakeControl(call.Card(1), call.PlayerOf(2), call.CauseWith(3)))),
        HostFunction.Interactive("Duel.Borrow", async call => call.Return(
            !IsUnaffected(call, call.Card(1)) && await call.Duel.Do.Borrow(call.Card(1), call.PlayerOf(2), call.CauseWith(3)))),
        HostFunction.Interactive("Duel.GiveBack", async call =>
        {
            await call.Duel.Do.GiveBack(call.Card(1));
            return call.Return();
        }),
        HostFunction.Interactive("Duel.MoveMonster", async call => call.Return(!IsUnaffected(call, call.Card(1)) &&
            await call.Duel.Do.MoveMonster(call.Card(1), call.Int(2, Zones.MainMonsters), call.CauseWith(3)))),
        HostFunction.Interactive("Duel.ReturnToField", async call => call.Return(await call.Duel.Do.ReturnToField(call.Card(1), call.CauseWith(2)))),
        HostFunction.CommandWithResult("Duel.ChangePosition", ChangePosition),
        HostFunction.Interactive("Duel.Equip", async call => call.Return(!call.HasLost(call.Card(1)) && !call.HasLost(call.Card(2))
            && await call.Duel.Summons.Equip(call.Card(1), call.Card(2), call.CauseWith(3)))),
        HostFunction.Command("Duel.SetCardTarget", call => call.Duel.Do.KeepTarget(call.Card(1), call.Card(2))),
        HostFunction.Command("Duel.CancelCardTarget", call => call.Duel.Do.DropTarget(call.Card(1), call.Card(2))),
        HostFunction.Interactive("Duel.SwapControl", SwapControl),
        HostFunction.Command("Duel.CloseZones", call => call.Duel.Do.CloseZones(call.PlayerOf(1), call.Int(2), call.CardOrNone(3))),
        HostFunction.Command("Duel.ExchangeDeckAndGrave", call => call.Duel.Do.ExchangeDeckAndGrave(call.PlayerOf(1))),
        HostFunction.Command("Card.AddCounter", AddCounter),
        HostFunction.CommandWithResult("Card.RemoveCounter", RemoveCounter),
        HostFunction.CommandWithResult("Duel.Attach", Attach),

        HostFunction.CommandWithResult("Duel.NegateActivation", call => Negate(call, link => link.IsNegated = true)),
        HostFunction.CommandWithResult("Duel.NegateEffect", call => Negate(call, link => link.IsDisabled = true)),
        HostFunction.CommandWithResult("Duel.NegateAttack", NegateAttack),
        HostFunction.CommandWithResult("Duel.NegateSummon", NegateSummon),
        HostFunction.Interactive("Duel.Win", Win),
        HostFunction.Interactive("Duel.WinMatch", WinMatch),
    ];

    /// <summary>Returns how many cards it did this to. With a goal, only those count that arrived there and were not banished on the way.</summary>
    private static HostFunction OnCards(
        string name, Action<ScriptCall, CardGroup> run, Func<ScriptCall, Card, bool>? isAllowed = null, CardLocation goal = 0) =>
        HostFunction.CommandWithResult(name, call =>
        {
            using var cards = Affected(call);
            for (var i = cards.Count - 1; i >= 0 && isAllowed is not null; i--)
                if (!isAllowed(call, cards[i])) cards.Remove(cards[i]);
            if (cards.Count > 0) run(call, cards);
            for (var i = cards.Count - 1; i >= 0 && goal != 0; i--)
                if (!cards[i].IsIn(goal)) cards.Remove(cards[i]);
            return call.Return(cards.Count);
        });

    /// <summary>Cards that an effect cannot touch stay as they are. Costs are no effects.</summary>
    private static CardGroup Affected(ScriptCall call)
    {
        var cards = call.Cards(1);
        for (var i = cards.Count - 1; i >= 0; i--)
            if (IsUnaffected(call, cards[i])) cards.Remove(cards[i]);
        return cards;
    }

    private static bool IsUnaffected(ScriptCall call, Card card) => call.HasLost(card)
        || call is { Part: ScriptPart.Operation, Use: { } use } && call.Duel.Values.IsUnaffected(card, use.Effect.Source, use.Player);

    private static int Draw(ScriptCall call)
    {
        var hand = call.Duel.Table[call.PlayerOf(1)].Hand;
        var before = hand.Count;
        call.Duel.Do.Draw(call.PlayerOf(1), call.Amount(2, 1), call.CauseWith(3));
        return call.Return(hand.Count - before);
    }

    private static async Step<int> Destroy(ScriptCall call)
    {
        using var cards = Affected(call);
        return call.Return(cards.Count == 0 ? 0 : await call.Duel.Do.Destroy(cards, call.CauseWith(2)));
    }

    private static void SendToDeck(ScriptCall call, CardGroup cards)
    {
        var place = call.Int(2, Shuffled);
        if (place != Shuffled) call.Duel.DeckSecrecy.ShuffleSearched(); // or the cards would lose their place afterwards
        call.Duel.Do.SendToDeck(cards, call.CauseWith(3), atBottom: place == Bottom);
        if (place != Shuffled) return;
        for (var player = 0; player < 2; player++)
            if (IsIn(cards, call.Duel.Table[player].Deck)) call.Duel.Do.ShuffleDeck(player);
    }

    private static bool IsIn(CardGroup cards, List<Card> deck)
    {
        foreach (var card in cards)
            if (deck.Contains(card)) return true;
        return false;
    }

    /// <summary>Changes battle positions. Without a given one, attack becomes defense and the other way round. Returns how many cards were turned.</summary>
    private static int ChangePosition(ScriptCall call)
    {
        using var cards = Affected(call);
        var count = 0;
        foreach (var card in cards)
        {
            if (!card.IsIn(CardLocation.MonsterZone) || card.Printed.Is(CardType.Link)) continue;
            var turned = card.IsInAttackPosition ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack;
            if (call.Duel.Do.ChangePosition(card, (CardPosition)call.Int(2, (int)turned), call.CauseWith(3), withLast: count > 0)) count++;
        }
        return call.Return(count);
    }

    /// <summary>Swaps the control of two monsters, if they have different controllers.</summary>
    private static async Step<int> SwapControl(ScriptCall call)
    {
        var (first, second) = (call.Card(1), call.Card(2));
        if (!first.IsIn(CardLocation.MonsterZone) || !second.IsIn(CardLocation.MonsterZone) || first.Controller == second.Controller) return call.Return(false);
        if (IsUnaffected(call, first) || IsUnaffected(call, second)) return call.Return(false);
        return call.Return(await call.Duel.Do.SwapControl(first, second, call.CauseWith(3)));
    }

    private static void AddCounter(ScriptCall call)
    {
        var card = call.Card(1);
        if (!IsUnaffected(call, card)) call.Duel.Do.AddCounters(card, call.Int(2), call.Amount(3, 1), call.CauseWith(4));
    }

    private static int RemoveCounter(ScriptCall call)
    {
        var (card, type, count) = (call.Card(1), call.Int(2), call.Amount(3, 1));
        if (card.CountersOf(type) < count) return call.Return(false);
        call.Duel.Do.RemoveCounters(card, type, count, call.CauseWith(4));
        return call.Return(true);
    }

    /// <summary>Puts cards under a monster. Returns how many.</summary>
    private static int Attach(ScriptCall call)
    {
        using var cards = call.Cards(2);
        var (holder, count) = (call.Card(1), 0);
        if (!holder.IsIn(CardLocation.MonsterZone) || call.HasLost(holder)) return call.Return(0);
        foreach (var card in cards)
        {
            if (card == holder || card.Printed.Is(CardType.Token) || IsUnaffected(call, card)) continue;
            call.Duel.Do.MoveUnder(card, holder, call.CauseWith(3));
            count++;
        }
        return call.Return(count);
    }

    private static int Negate(ScriptCall call, Action<Activation> how)
    {
        var links = call.Duel.Chain.Links;
        var number = call.Int(1, call.OtherLink);
        if (number < 1 || number > links.Count) return call.Return(false);
        if (call.Duel.Values.Is(Change.LinksCannotBeNegated, links[number - 1].Card)) return call.Return(false);
        call.Duel.Events.NextMoment();
        how(links[number - 1]);
        return call.Return(true);
    }

    /// <summary>Returns whether there still was an attack, and by a monster that this can stop.</summary>
    private static int NegateAttack(ScriptCall call)
    {
        if (call.Duel.AttackIsNegated || call.Duel.Attacker is not { } attacker) return call.Return(false);
        if (!BattlePhase.CanGoOn(attacker, call.Duel.TurnPlayer) || IsUnaffected(call, attacker)) return call.Return(false);
        call.Duel.Events.NextMoment();
        call.Duel.AttackIsNegated = true;
        return call.Return(true);
    }

    /// <summary>Negates a summon: the monsters go to the graveyard instead.</summary>
    private static int NegateSummon(ScriptCall call) =>
        call.Return(call.Use?.Event is { Event: DuelEvent.Summoning } happening && call.Duel.Summons.Negate(happening.Cards, call.CauseWith(1)));

    /// <summary>No further duel of the match is played.</summary>
    private static async Step<int> WinMatch(ScriptCall call)
    {
        call.Duel.Messages.Send(new MatchKill(call.Use?.Card.Code ?? 0));
        return await Win(call);
    }

    private static async Step<int> Win(ScriptCall call)
    {
        await call.Duel.Win(call.PlayerOf(1), (WinReason)call.Int(2, (int)WinReason.Effect));
        return call.Return();
    }
}
