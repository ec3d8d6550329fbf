using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What everybody at the table can see, and what an effect knows of its own use.</summary>
internal static class DuelFacts
{
    private static readonly CardLocation[] Piles =
        [CardLocation.Deck, CardLocation.Hand, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra];

    public static readonly HostFunction[] All =
    [
        HostFunction.Query("Duel.GetLP", call => call.Return(call.Duel.Table[call.PlayerOf(1)].LifePoints)),
        HostFunction.Query("Duel.GetTurn", call => call.Return(call.Duel.Turn)),
        HostFunction.Query("Duel.GetTurnPlayer", call => call.Return(call.Duel.TurnPlayer)),
        HostFunction.Query("Duel.GetPhase", call => call.Return((int)call.Duel.Phase)),
        HostFunction.Query("Duel.HasBattleAhead", call => call.Return(call.Duel.HasBattleAhead)),
        HostFunction.Query("Duel.IsDamageStep", call => call.Return(call.Duel.IsDamageStep)),
        HostFunction.Query("Duel.GetAttacker", call => call.Return(Fighter(call, call.Duel.Attacker))),
        HostFunction.Query("Duel.GetAttackTarget", call => call.Return(Fighter(call, call.Duel.AttackTarget))),
        HostFunction.Query("Card.GetFoe", GetFoe),
        HostFunction.Query("Duel.GetCards", GetCards).AsGroup(),
        HostFunction.Query("Duel.CountCards", CountCards),
        HostFunction.Query("Duel.GetFieldMaterial", GetFieldMaterial, isChangeable: true).AsGroup(),
        HostFunction.Query("Duel.GetTopCards", GetTopCards).AsGroup(),
        HostFunction.Query("Duel.GetFreeZones", call => call.Return(FreeZones(call))),
        HostFunction.Query("Duel.CountFreeZones", call => call.Return(int.PopCount(FreeZones(call)))),
        HostFunction.Query("Duel.CanTakeZone", CanTakeZone, isChangeable: true),
        HostFunction.Query("Duel.Suppose", Suppose, isChangeable: true),
        HostFunction.Query("Duel.EndSupposition", EndSupposition),

        HostFunction.Query("Duel.GetChainLength", call => call.Return(call.Duel.Chain.Links.Count)),
        Link("Duel.GetChainCard", (call, link) => call.Return(link.Card)),
        Link("Duel.IsChainStopped", (call, link) => call.Return(call.Duel.Chain.IsStopped(link))),
        Link("Duel.HasChainEffect", (call, link) => call.Return(link.Effect.Operation is not null)),
        Link("Duel.IsChainCardThere", (call, link) => call.Return(link.IsCardThere)),
        Link("Duel.GetChainPlayer", (call, link) => call.Return(link.Player)),
        Link("Duel.GetChainCategory", (call, link) => call.Return(link.Category)),
        Link("Duel.IsChainActivation", (call, link) => call.Return(link.Effect.Kind == EffectKind.Activation)),
        HostFunction.Query("Duel.IsChainType", IsChainType),
        Link("Duel.GetChainLevel", (call, link) => call.Return(link.Level)),
        Link("Duel.WasChainSpecialSummoned", (call, link) => call.Return(link.WasSpecialSummoned)),
        Link("Duel.GetChainLocation", (call, link) => call.Return((int)link.From.Location)),
        Link("Duel.GetChainTargets", (call, link) => call.Return(link.Targets)).AsGroup(),

        HostFunction.Query("Effect.GetPlayer", call => call.Return(call.Player)),
        HostFunction.Query("Effect.GetLink", call => call.Return(call.Use?.Link ?? 0)),
        HostFunction.Query("Effect.GetTargets", GetTargets).AsGroup(),
        HostFunction.Query("Effect.IsTurnOfSamePlayer", IsTurnOfSamePlayer),
        HostFunction.Query("Effect.IsRelated", call => call.Return(call.Use is not null && call.Use.Reaches(call.Card(2)))),
        HostFunction.Query("Effect.GetLabel", call => call.Return(call.Use?.Label ?? 0)),
        HostFunction.Query("Effect.SetLabel", SetLabel),
        HostFunction.Query("Effect.AddCategory", AddCategory),
        HostFunction.Query("Effect.SetTargets", SetTargets),
        HostFunction.Query("Effect.GetEventCards", GetEventCards).AsGroup(),
        HostFunction.Query("Effect.GetEventPlayer", call => call.Return(call.Use?.Event?.Player ?? call.Player)),
        HostFunction.Query("Effect.GetEventValue", call => call.Return(call.Use?.Event?.Value ?? 0)),
        HostFunction.Query("Effect.GetEventReason", call => call.Return((int)(call.Use?.Event?.Cause.Reason ?? 0))),
        HostFunction.Query("Effect.GetEventReasonPlayer", call => call.Return(call.Use?.Event?.Cause.Player ?? 0)),
    ];

    /// <summary>Lists every card of one side in some places, in a fixed order.</summary>
    public static void List(Side side, int locations, CardGroup into)
    {
        if ((locations & (int)CardLocation.MonsterZone) != 0) ListZones(side.Monsters, into);
        if ((locations & (int)(CardLocation.SpellZone | CardLocation.SpellTrap)) != 0) ListZones(side.Spells, into);
        else if ((locations & (int)(CardLocation.FieldZone | CardLocation.PendulumZone)) != 0)
            foreach (var card in side.Spells)
                if (card is not null && card.IsIn((CardLocation)locations)) into.Add(card);
        if ((locations & (int)CardLocation.SpellTrap) != 0)
            foreach (var card in side.Monsters)
                if (card is { IsTrapMonster: true }) into.Add(card);
        foreach (var location in Piles)
            if ((locations & (int)location) != 0) into.AddNew(side.Pile(location));
        if ((locations & (int)CardLocation.Overlay) == 0) return;
        foreach (var monster in side.Monsters)
            if (monster is not null) into.AddNew(monster.Materials);
    }

    /// <summary>Who attacks, or is attacked. An operation does not get one that has left the field since.</summary>
    private static Card? Fighter(ScriptCall call, Card? card) => call.Part == ScriptPart.Operation && card?.IsInBattle == false ? null : card;

    /// <summary>Returns the monster that a monster fights with, as long as it does. What a fallen one has left to do still finds its foe.</summary>
    private static int GetFoe(ScriptCall call)
    {
        var (card, duel) = (call.Card(1), call.Duel);
        var foe = card == duel.Attacker ? duel.AttackTarget : card == duel.AttackTarget ? duel.Attacker : null;
        return call.Return(foe?.IsInBattle == true && (card.IsInBattle || !card.IsOnField) ? foe : null);
    }

    /// <summary>
    /// Takes a player, their places, the other player's places, and cards to leave out. What saves a card finds none that is
    /// destroyed with it.
    /// </summary>
    private static int GetCards(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        List(call.Duel.Table[call.PlayerOf(1)], call.Int(2), group);
        List(call.Duel.Table[1 - call.PlayerOf(1)], call.Int(3), group);
        if (call.Use?.Effect.Changes == Change.ReplacesDestruction)
            for (var i = group.Count - 1; i >= 0; i--)
                if (group[i].Has(CardStatus.Doomed)) group.Remove(group[i]);
        using var except = call.Cards(4);
        foreach (var card in except) group.Remove(card);
        return call.Return(group);
    }

    /// <summary>A player's face-up monsters that can be used up for a summon. Every procedure begins with them.</summary>
    private static int GetFieldMaterial(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        foreach (var card in call.Duel.Table[call.PlayerOf(1)].Monsters)
            if (card is { IsFaceUp: true } && !card.Has(CardStatus.IsBeingSummoned) && !call.Duel.Values.Is(Change.CannotBeMaterial, card)) group.Add(card);
        return call.Return(group);
    }

    private static int CountCards(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        List(call.Duel.Table[call.PlayerOf(1)], call.Int(2), group);
        List(call.Duel.Table[1 - call.PlayerOf(1)], call.Int(3), group);
        return call.Return(group.Count);
    }

    private static int GetTopCards(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        if (!call.IsQuestion) call.Duel.DeckSecrecy.ShuffleSearched();
        var deck = call.Duel.Table[call.PlayerOf(1)].Deck;
        for (var i = 1; i <= call.Int(2) && i <= deck.Count; i++) group.Add(deck[^i]);
        if (!call.IsQuestion) call.Duel.DeckSecrecy.NoteTopCards(group);
        return call.Return(group);
    }

    /// <summary>Takes types, and the number of a link as <see cref="Link"/> does.</summary>
    private static int IsChainType(ScriptCall call)
    {
        var links = call.Duel.Chain.Links;
        var number = call.Int(2, call.OtherLink);
        return call.Return(number >= 1 && number <= links.Count && ((int)links[number - 1].Type & call.Int(1)) != 0);
    }

    private static int FreeZones(ScriptCall call)
    {
        var side = call.Duel.Table[call.PlayerOf(1)];
        return (CardLocation)call.Int(2) switch
        {
            CardLocation.SpellZone => Zones.FreeMainSpells(side),
            CardLocation.PendulumZone => Scales.FreeZones(call.Duel, call.PlayerOf(1)),
            _ => Zones.FreeMainMonsters(side),
        };
    }

    /// <summary>Takes the monster, the player on whose side it comes, and cards that will have left the field by then.</summary>
    private static int CanTakeZone(ScriptCall call)
    {
        using var leaving = call.Cards(3);
        return call.Return(call.Duel.Summons.CanTakeZone(call.Card(1), call.PlayerOf(2), call.Player, leaving));
    }

    /// <summary>Lets the checks that follow suppose that cards have gone somewhere. Returns the number that ends it.</summary>
    private static int Suppose(ScriptCall call)
    {
        using var cards = call.Cards(1);
        var (to, depth) = ((CardLocation)call.Int(2), call.Duel.Supposition.Depth);
        foreach (var card in cards) call.Duel.Supposition.Send(card, to);
        if (call.Scripts.MustWait) call.Duel.Supposition.UndoTo(depth); // it comes again
        return call.Return(depth);
    }

    private static int EndSupposition(ScriptCall call)
    {
        call.Duel.Supposition.UndoTo(Math.Max(call.Int(1), call.Supposed));
        return call.Return();
    }

    /// <summary>For an effect that stays on a player: whether this is not a turn of the partner of whoever played for that side when it was made.</summary>
    private static int IsTurnOfSamePlayer(ScriptCall call)
    {
        var player = call.Duel.TurnPlayer;
        return call.Return(call.Use?.Effect is not { Card: null } effect || (effect.Seats >> player & 1) == call.Duel.Table[player].Seat);
    }

    private static int GetTargets(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        if (call.Use is { } use)
            foreach (var target in use.Targets)
                if (call.Part != ScriptPart.Operation || use.Reaches(target)) group.Add(target);
        return call.Return(group);
    }

    private static int SetTargets(ScriptCall call)
    {
        using var targets = call.Cards(2);
        call.Use?.Targets.Clear();
        call.Use?.Targets.AddAll(targets);
        return 0;
    }

    private static int SetLabel(ScriptCall call)
    {
        if (call.Use is { } use) use.Label = call.Int(2);
        return 0;
    }

    /// <summary>Adds a category to the effect, for a cost or target that decides what it will do.</summary>
    private static int AddCategory(ScriptCall call)
    {
        if (call.Use is { } use) use.Category |= call.Int(2);
        return 0;
    }

    /// <summary>An operation gets only those that are still where they were when its effect was activated, as with targets.</summary>
    private static int GetEventCards(ScriptCall call)
    {
        using var group = call.Duel.Groups.Rent();
        call.Use?.ListEventCards(group);
        for (var i = group.Count - 1; i >= 0 && call.Part == ScriptPart.Operation; i--)
            if (call.Use!.HasComeSince(group[i])) group.Remove(group[i]);
        return call.Return(group);
    }

    /// <summary>Lists the cards on the field. A monster whose summon is only declared is none of them yet.</summary>
    private static void ListZones(Card?[] zones, CardGroup into)
    {
        foreach (var card in zones)
            if (card is not null && !card.Has(CardStatus.IsBeingSummoned)) into.Add(card);
    }

    /// <summary>Takes the number of a link; see <see cref="ScriptCall.OtherLink"/> for the default.</summary>
    private static HostFunction Link(string name, Func<ScriptCall, Activation, int> tell) => HostFunction.Query(name, call =>
    {
        var links = call.Duel.Chain.Links;
        var number = call.Int(1, call.OtherLink);
        return number >= 1 && number <= links.Count ? tell(call, links[number - 1]) : 0;
    });
}
