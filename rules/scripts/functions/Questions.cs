namespace Corvane3.Rules;

/// <summary>What effects ask players. Every question about cards begins with what they are chosen for.</summary>
internal static class Questions
{
    public static readonly HostFunction[] All =
    [
        HostFunction.Interactive("Duel.SelectFrom", SelectFrom).AsGroup(),
        HostFunction.Interactive("Duel.SelectOneOrStop", SelectOneOrStop),
        HostFunction.Interactive("Duel.SelectSum", SelectSum).AsGroup(),
        HostFunction.Interactive("Duel.SelectYesNo", async call => call.Return(await call.Duel.Ask.YesNo(call.PlayerOf(1), call.Int(2)))),
        HostFunction.Interactive("Duel.SelectEffectYesNo", async call =>
            call.Return(await call.Duel.Ask.UseEffect(call.PlayerOf(1), call.Card(2), call.Int(3)))),
        HostFunction.Interactive("Duel.SelectOption", SelectOption),
        HostFunction.Interactive("Duel.SelectPosition", SelectPosition),
        HostFunction.Interactive("Duel.SortCards", SortCards).AsGroup(),
        HostFunction.Interactive("Duel.SelectCounters", SelectCounters),
        HostFunction.Interactive("Duel.SelectZone", SelectZone),
    ];

    /// <summary>Takes the player, the cards, least, most, what for, and whether they may decline.</summary>
    private static async Step<int> SelectFrom(ScriptCall call)
    {
        using var offered = call.Cards(2);
        using var chosen = call.Duel.Groups.Rent();
        var least = call.Amount(3, 1);
        var (most, why, mayDecline) = (call.Amount(4, least), WhatFor(call, 5), call.Bool(6) && MayTakeBack(call));
        if (call is { Part: ScriptPart.Operation, Use: { } use }) LeaveOutSafe(offered, why, use);
        if (offered.Count > 0 && most > 0) await call.Duel.Ask.Cards(call.PlayerOf(1), offered, least, most, why, chosen, mayDecline);
        return call.Return(chosen);
    }

    /// <summary>Leaves only cards to which something would happen, if there are any: scripts expect a card where they have seen some.</summary>
    private static void LeaveOutSafe(CardGroup offered, SelectFor why, Activation use)
    {
        using var safe = use.Duel.Groups.Rent();
        foreach (var card in offered)
            if (IsSafe(card, why, use.Effect.Source, use.Player, use.Duel.Values)) safe.Add(card);
        if (safe.Count == offered.Count) return;
        foreach (var card in safe) offered.Remove(card);
    }

    /// <summary>True if nothing would happen to the card if it was chosen for that.</summary>
    private static bool IsSafe(Card card, SelectFor why, Card? source, int user, Values values) => why switch
    {
        SelectFor.Destroy => values.IsUnaffected(card, source, user) || values.IsSafe(Change.CannotBeDestroyedByEffect, card, source, user),
        SelectFor.Banish or SelectFor.ToGrave or SelectFor.ReturnToHand or SelectFor.ToDeck or SelectFor.Control or SelectFor.Position
            or SelectFor.Negate or SelectFor.Counter => values.IsUnaffected(card, source, user),
        _ => false,
    };

    private static SelectFor WhatFor(ScriptCall call, int argument) => (SelectFor)call.Int(argument, (int)SelectFor.Any);

    private static bool MayTakeBack(ScriptCall call) => call.Use is not { } use || use.Effect.TakenBackInTurn != call.Duel.Turn;

    /// <summary>
    /// Takes the player, the cards to take, the cards they can give back, whether they may stop or call it off, least, most, and what for.
    /// </summary>
    private static async Step<int> SelectOneOrStop(ScriptCall call)
    {
        using var offered = call.Cards(2);
        using var chosen = call.Cards(3);
        var (mayStop, mayCancel) = (call.Bool(4), call.Bool(5) && MayTakeBack(call));
        foreach (var card in chosen) offered.Remove(card);
        if (offered.Count == 0 && !mayStop && !mayCancel) throw new ScriptUsageException("there is nothing to choose from");
        return call.Return(await call.Duel.Ask.CardOrDone(
            call.PlayerOf(1), offered, chosen, mayStop, mayCancel, call.Int(6), call.Int(7), WhatFor(call, 8)));
    }

    /// <summary>
    /// Takes the player, the cards, the total, least, most, what for, whether more than the total will do, the cards that are in already, and what each card
    /// counts, in the order of both.
    /// </summary>
    private static async Step<int> SelectSum(ScriptCall call)
    {
        using var offered = call.Cards(2);
        using var fixedCards = call.Cards(8);
        using var chosen = call.Duel.Groups.Rent();
        var values = new Dictionary<Card, int>(offered.Count + fixedCards.Count);
        for (var i = 0; i < offered.Count; i++) values[offered[i]] = call.Amount(9 + i);
        for (var i = 0; i < fixedCards.Count; i++) values[fixedCards[i]] = call.Amount(9 + offered.Count + i);
        var most = Math.Min(call.Amount(5), Prompts.MaxChosen);
        var question = new SumQuestion(
            call.PlayerOf(1), (SelectFor)call.Int(6), call.Amount(3), !call.Bool(7), call.Amount(4), most, fixedCards, offered, card => values[card]);
        if (question is { IsExact: true, Target: > SumQuestion.MaxExactTotal }) throw new ScriptUsageException("the total is too large to be met exactly");
        if (question.Target > 0 && question.HasAnswer()) await call.Duel.Ask.Sum(question, chosen);
        return call.Return(chosen);
    }

    private static async Step<int> SelectPosition(ScriptCall call) =>
        call.Return((int)await call.Duel.Ask.Position(call.PlayerOf(1), call.Card(2).CodeFor(call.PlayerOf(1)), call.Positions(3)));

    /// <summary>Returns the number of the chosen text, the first being 1.</summary>
    private static async Step<int> SelectOption(ScriptCall call) =>
        call.Return(1 + await call.Duel.Ask.Option(call.PlayerOf(1), call.Choices(2)));

    private static async Step<int> SortCards(ScriptCall call)
    {
        using var cards = call.Cards(2);
        await call.Duel.Ask.Sort(call.PlayerOf(1), cards);
        return call.Return(cards);
    }

    /// <summary>Takes counters of one kind off the cards, as many as asked for in all.</summary>
    private static async Step<int> SelectCounters(ScriptCall call)
    {
        using var named = call.Cards(2);
        using var cards = call.Duel.Groups.Rent();
        var (type, amount, there) = (call.Int(3), call.Amount(4), 0);
        foreach (var card in named)
            if (card.CountersOf(type) is > 0 and <= short.MaxValue && cards.Count < Answer.MaxLength / sizeof(short)) cards.Add(card);
        foreach (var card in cards) there += card.CountersOf(type);
        if (amount > Math.Min(there, short.MaxValue)) throw new ScriptUsageException("there are not so many counters");
        if (amount > 0) await call.Duel.Ask.Counters(call.PlayerOf(1), type, amount, cards, call.CauseWith(5));
        return call.Return();
    }

    /// <summary>Takes the player, zones and a hint. Returns one of the zones as its bit; see <see cref="Zones"/>.</summary>
    private static async Step<int> SelectZone(ScriptCall call)
    {
        var player = call.PlayerOf(1);
        var zone = await call.Duel.Ask.FieldZone(player, call.Choices(2, Zones.All), call.Int(3, (int)SelectFor.DisableZone));
        return call.Return(Zones.BitOf(player, zone));
    }
}
