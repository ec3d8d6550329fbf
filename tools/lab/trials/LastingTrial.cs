/*
 * Pairs the tested card with other lasting cards, one for each seed, and compares the tables that
 * different steps lead to. Table builds a new duel for each list of steps, with both cards waiting
 * face down among the banished, and returns the state after the last step. Difference puts the
 * first deviation into words. Leaving is tested for every pair, the order of coming only where it
 * should not matter.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Two lasting cards come in either order to the same table, and when one of them leaves again the table is as if it had never been there.</summary>
internal sealed class LastingTrial(TrialCards cards, Board board, int count) : ITrial
{
    /// <summary>
    /// The codes with at least one continuous effect, found by laying each card once. EffectsOf is
    /// static because a field initializer cannot call an instance method.
    /// </summary>
    private readonly int[] lasting = [.. cards.All.Where(code => EffectsOf(cards, board, code).Count > 0)];

    public IEnumerable<Fault> FaultsOf(int card)
    {
        // Also ends the trial when there are no lasting cards, before the remainder below would
        // divide by zero.
        if (!lasting.Contains(card)) yield break;
        for (var seed = 1u; seed <= count; seed++)
        {
            // Steps through the list in a fixed way, so a seed names the same pair at each run.
            // With 100 lasting cards, card 5000 meets number 12919 % 100 = 19 for seed 1 and
            // number 38 for seed 2.
            var other = lasting[(card + (int)seed * 7919) % lasting.Length];
            if (other == card) continue;
            // The tested card lies banished here too, so a correct leaving ends in this very
            // table.
            var alone = Table(seed, card, other, ["other"]);
            var left = Table(seed, card, other, ["other", "tested", "leave"]);
            if (Difference(alone, left) is { } rest) yield return new Fault($"comes to {cards.NameOf(other)} and leaves ({seed}), and {rest}");
            // For such pairs the order rightly changes the table.
            if (SetTheSame(card, other)) continue;
            var (together, reversed) = (Table(seed, card, other, ["tested", "other"]), Table(seed, card, other, ["other", "tested"]));
            if (Difference(together, reversed) is { } order) yield return new Fault($"comes after {cards.NameOf(other)} ({seed}), and {order}");
        }
    }

    private static string? Difference(List<string> one, List<string> other)
    {
        // Except compares as sets, so neither the order of lines nor repeated ones count. If one
        // table has "a", "b" and the other "a", "c", the text is "b" is "c"; a line that has no
        // counterpart stands beside an empty text.
        var (before, after) = (one.Except(other).FirstOrDefault(), other.Except(one).FirstOrDefault());
        return before is null && after is null ? null : $"\"{before}\" is \"{after}\"";
    }

    private List<string> Table(uint seed, int tested, int other, string[] steps)
    {
        var duel = cards.Lay(board, seed, tested);
        for (var player = 0; player < 2; player++)
            duel.AddCard(player == 0 ? tested : other, player, player, CardLocation.Removed, 0, CardPosition.FaceDownDefence);
        // The cards just added are the last ones, whatever the board has banished before.
        var (own, theirs) = (duel.Table[0].Banished[^1], duel.Table[1].Banished[^1]);
        using var stage = new Stage(cards, duel, seed);
        var state = new List<string>();
        foreach (var step in steps)
        {
            // One Do for each step, so that the table settles before the next card comes.
            stage.Do(_ =>
            {
                if (step == "tested") Enter(duel, own);
                else if (step == "other") Enter(duel, theirs);
                else Leave(duel, own);
                return default;
            });
            state = TableState.Of(duel, cards.NameOf); // a host looks after each step, too
        }
        return state;
    }

    private static void Enter(ManagedDuel duel, Card card)
    {
        // Monsters and spells go to zone 4 of their row, field cards to the field zone.
        var place = card.Printed.Is(CardType.Monster) ? CardLocation.MonsterZone : CardLocation.SpellZone;
        var zone = card.Printed.Is(CardType.Field) ? Side.FieldZone : 4;
        duel.Do.MoveToZone(card, new ShortPlace(card.Controller, place, zone), CardPosition.FaceUpAttack, Cause.Rule(card.Controller));
    }

    private static void Leave(ManagedDuel duel, Card card)
    {
        using var one = duel.Groups.Rent(card);
        // Face down, as the card lay at the start; otherwise the table would differ by its
        // position alone.
        duel.Do.Banish(one, Cause.Rule(card.Controller), CardPosition.FaceDownDefence);
    }

    /// <summary>Of two cards that set the same value the newest counts, and of two that negate each other the first.</summary>
    private bool SetTheSame(int one, int other) => EffectsOf(cards, board, one).Intersect(EffectsOf(cards, board, other))
        .Any(change => change is < Change.AddAttack or Change.SetLevel or Change.SetAttribute or Change.SetRace or Change.EffectsNegated);

    /// <summary>What the card changes without being activated.</summary>
    private static List<Change> EffectsOf(TrialCards cards, Board board, int code)
    {
        using var duel = cards.Lay(board, 1, code, CardLocation.Onfield);
        return [.. duel.AllCards[0].Effects.Where(effect => effect.Kind == EffectKind.Continuous).Select(effect => effect.Changes)];
    }
}
