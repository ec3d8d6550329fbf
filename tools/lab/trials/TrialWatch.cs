/*
 * Listens to a duel's chain and judges what each link of the tested card changed. Remember takes a
 * snapshot when a link begins to resolve, and Compare sets it against the table when the link is
 * done, entering the result in the TrialUse of that effect. The fields hold the snapshot of one
 * link at a time, and the next link overwrites them. The watch must be made before the duel is
 * played, and needs no further calls.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>Notes what the tested card's links do to the table. Links that have to come, and cards that come to stay, may do nothing at first.</summary>
internal sealed class TrialWatch
{
    private readonly ManagedDuel duel;
    private readonly uint seed;
    /// <summary>
    /// The second player's monsters that the link cannot affect, with their places before it
    /// resolved.
    /// </summary>
    private readonly Dictionary<Card, (int, CardPosition)> protectedCards = [];
    private Card? wrongTarget;
    private bool isHindered;
    private int before, moves;

    public TrialWatch(ManagedDuel duel, int tested, uint seed, Func<int, TrialUse> useOf)
    {
        (this.duel, this.seed) = (duel, seed);
        duel.OnLink(DuelEvent.ChainSolving, (link, _) => Remember(link));
        duel.OnLink(DuelEvent.ChainSolved, (link, _) =>
        {
            // The link may also have been negated since Remember, so this is added to what was
            // found then.
            isHindered |= link.IsNegated || link.IsDisabled || duel.Values.IsNegated(link.Card);
            if (link.Card.Code == tested && !isHindered && !link.Effect.IsMandatory && !link.Effect.CardStays)
                Compare(link, useOf(link.Card.Effects.IndexOf(link.Effect)));
        });
    }

    private void Remember(Activation link)
    {
        before = StateOfAll();
        moves = duel.AllCards.Sum(card => card.Moves);
        // A link that no longer reaches its own card or one of its targets has an excuse for doing
        // nothing, so it is not judged.
        isHindered = !link.Reaches(link.Card) || Array.Exists(link.Targets.Cards.ToArray(), target => !link.Reaches(target));
        // A protected target counts as touched merely by being chosen, even if nothing happens to
        // it.
        wrongTarget = Array.Find(link.Targets.Cards.ToArray(), target => duel.Values.IsSafe(Change.CannotBeTarget, target, link.Card, link.Player));
        protectedCards.Clear();
        foreach (var card in duel.Table[1].Monsters)
            if (card is not null && link.Effect.Event != DuelEvent.Summoning && duel.Values.IsUnaffected(card, link.Card, link.Player))
                protectedCards[card] = PlaceOf(card);
    }

    private void Compare(Activation link, TrialUse use)
    {
        var didSomething = StateOfAll() != before;
        var isBanished = duel.AllCards.Any(card => IsBanishedAsPrice(card, link));
        // A wrong target comes first; otherwise it is the first protected card that has moved or
        // changed position.
        var touched = wrongTarget ?? protectedCards.Keys.FirstOrDefault(card => PlaceOf(card) != protectedCards[card]);
        use.Resolved++;
        if (duel.Chain.Links.Count == 1)
        {
            use.ResolvedAlone++;
            var moved = duel.AllCards.Sum(card => card.Moves) - moves;
            // FewestMoves starts at the highest int, so the first lone resolution enters its count
            // and seed. After that only a smaller count does: of 2, 1 and 1 moves, the second
            // stays.
            if (moved < use.FewestMoves) (use.FewestMoves, use.Seed) = (moved, seed);
        }
        if (didSomething) use.DidSomething++;
        if (isBanished) use.PaidByBanishing++;
        if (touched is not null) use.Touched = touched.Code;
        // A touched card claims the seed. Once one is on record, doing nothing or banishing as a
        // price no longer does so here.
        if (touched is not null || (use.Touched == 0 && (!didSomething || isBanished))) use.Seed = seed;
    }

    /// <summary>Tributes, discards and material are a price wherever they go.</summary>
    private bool IsBanishedAsPrice(Card card, Activation link) =>
        (card.Reason & MoveReason.Cost) != 0 && (card.Reason & (MoveReason.Release | MoveReason.Discard)) == 0 && card.Previous.Location != CardLocation.Overlay
        && card.ReasonCard == link.Card && card.ArrivedInTurn == duel.Turn && card.IsIn(CardLocation.Removed);

    /// <summary>What cannot change by itself, as the values do when equipment leaves.</summary>
    private static (int, CardPosition) PlaceOf(Card card) => (card.Moves, card.Position);

    /// <summary>
    /// HashCode is seeded anew in each process, so these numbers can be compared only within one
    /// run. Equal hashes are taken as an unchanged table.
    /// </summary>
    private int StateOfAll()
    {
        var state = new HashCode();
        foreach (var card in duel.AllCards) state.Add(StateOf(card));
        for (var player = 0; player < 2; player++)
        {
            var side = duel.Table[player];
            state.Add(side.LifePoints);
            state.Add(side.ClosedZones);
            state.Add(side.NormalSummons);
        }
        // An effect that only negates another link thereby counts as doing something.
        foreach (var link in duel.Chain.Links) state.Add(link.IsNegated || link.IsDisabled);
        state.Add(duel.AttackIsNegated);
        state.Add(duel.Effects.Additions);
        return state.ToHashCode();
    }

    private int StateOf(Card card)
    {
        var state = new HashCode();
        state.Add(card.Moves);
        state.Add(card.Controller);
        // The sequence is left out elsewhere, so a mere shift within the hand or a pile is no
        // change.
        state.Add(card.IsOnField ? card.Sequence : 0);
        state.Add(card.Position);
        // A change of Unready alone does not count as something done.
        state.Add(card.Status & ~CardStatus.Unready);
        state.Add(card.IsFollowed);
        state.Add(card.EquippedTo?.Number);
        state.Add(card.Holder?.Number);
        state.Add(card.LastingTargets.Count);
        foreach (var counters in card.Counters) state.Add(counters);
        // Attack, defence, level and negation are compared only for monsters on the field.
        if (!card.IsOnField || !card.IsMonster) return state.ToHashCode();
        state.Add(duel.Values.Attack(card));
        state.Add(duel.Values.Defence(card));
        state.Add(duel.Values.Level(card));
        state.Add(duel.Values.IsNegated(card));
        return state.ToHashCode();
    }
}
