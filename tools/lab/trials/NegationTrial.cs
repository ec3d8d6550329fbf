/*
 * Compares the main-phase commands of a face-up card's player before and after that card is
 * disabled, on one board over many seeds. Stage supplies both lists as sets, and each difference
 * is tallied by the command's first word. The tallies are summed over all seeds, so at most two
 * faults come out, one for losses and one for gains.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>What a card at work takes away from its player's commands and adds to them, compared with the same card negated.</summary>
internal sealed class NegationTrial(TrialCards cards, Board board, int count) : ITrial
{
    public IEnumerable<Fault> FaultsOf(int card)
    {
        var (lost, gained) = (new SortedDictionary<string, int>(), new SortedDictionary<string, int>());
        for (var seed = 1u; seed <= count; seed++)
        {
            using var stage = new Stage(cards, cards.Lay(board, seed, card, CardLocation.Onfield), seed);
            // Lay puts the tested card down before the board, so it comes first.
            var tested = stage.Duel.AllCards[0];
            if (!tested.IsOnField) continue;
            var bound = stage.Commands(without: card);
            if (!stage.Do(_ => Negate(tested))) continue;
            var free = stage.Commands(without: card);
            foreach (var command in free.Except(bound)) Count(lost, command);
            foreach (var command in bound.Except(free)) Count(gained, command);
        }
        if (lost.Count > 0) yield return new Fault($"takes away {Text(lost)}");
        if (gained.Count > 0) yield return new Fault($"adds {Text(gained)}");

        static void Count(SortedDictionary<string, int> kinds, string command)
        {
            // "special summon X" is tallied as "special", "set X" as "set".
            var kind = command.Split(' ')[0];
            kinds[kind] = kinds.GetValueOrDefault(kind) + 1;
        }

        static string Text(SortedDictionary<string, int> kinds) => string.Join(", ", kinds.Select(kind => $"{kind.Key} {kind.Value}"));
    }

    private static Step Negate(Card card)
    {
        card.Set(CardStatus.Disabled);
        return default;
    }
}
