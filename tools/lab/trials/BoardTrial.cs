/*
 * Plays a card on each board with several seeds and collects, for each effect and board, what its
 * uses did. Only then are the uses compared, because what an effect does on one board decides what
 * counts as wrong on another. A fault carries a function that plays its duel again for the
 * account.
 */
using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab;

/// <summary>Whatever is offered and resolves unhindered does something, is paid for, and leaves alone what is protected.</summary>
internal sealed partial class BoardTrial(TrialCards cards, IReadOnlyList<Board> boards, int count) : ITrial
{
    /// <summary>So many show what an effect always does.</summary>
    private const int EnoughUses = 4;

    public IEnumerable<Fault> FaultsOf(int card)
    {
        // Sorted, so that faults come in the same order at each run; the set also drops a problem
        // that many duels repeat.
        var uses = new SortedDictionary<int, Dictionary<Board, TrialUse>>();
        var problems = new SortedSet<string>();
        foreach (var board in boards)
            for (var seed = 1u; seed <= count; seed++) Play(board, seed, effect => UseOf(effect, board));

        var hasHalves = Then().IsMatch(cards.TextOf(card));
        foreach (var problem in problems) yield return new Fault(problem);
        foreach (var (effect, onBoards) in uses)
        {
            // One board where the effect does something is enough to expect it of the others.
            var isKnownToWork = onBoards.Values.Any(use => use.DidSomething > 0);
            // True if cards were banished as payment nowhere but under the "banished instead"
            // lock, which then must be the reason for it.
            var isPaidToGrave = onBoards.All(use => use.Key.Lock == "banished instead" || use.Value.PaidByBanishing == 0);
            // Judged on the first board alone: the effect must have resolved there unhindered at
            // least four times and moved more than one card each time.
            var movesTwo = hasHalves && onBoards.GetValueOrDefault(boards[0]) is { FewestMoves: > 1, ResolvedAlone: >= EnoughUses };
            // Reported once for the effect, not for each board, and not at all if it was only used
            // on boards that protect.
            if (!isKnownToWork && onBoards.Keys.Any(board => !board.Protects))
                yield return new Fault($"effect {effect} never does anything", () => Play(onBoards.Keys.First(), onBoards.Values.First().Seed));
            foreach (var (board, use) in onBoards)
            {
                if (isKnownToWork && use.DidSomething == 0 && !board.Protects) yield return Of($"does nothing, {use.Resolved} times");
                else if (movesTwo && board.Lock is null && use.FewestMoves == 1) yield return Of("does only a part");
                if (use.Touched > 0) yield return Of($"touches {cards.NameOf(use.Touched)}, which is protected");
                if (use.PaidByBanishing > 0 && isPaidToGrave) yield return Of("is paid with cards that are banished instead");

                // Board and seed together repeat the duel in which the use was seen.
                Fault Of(string what) => new($"effect {effect} {what}: {board.Name}", () => Play(board, use.Seed));
            }
        }

        TrialUse UseOf(int effect, Board board)
        {
            // Entries appear at the first use, so an effect that was never used is missing and
            // gets no fault.
            if (!uses.TryGetValue(effect, out var onBoards)) uses[effect] = onBoards = [];
            return onBoards.TryGetValue(board, out var use) ? use : onBoards[board] = new TrialUse();
        }

        // With no useOf, as in a replay for the account, the uses go to objects that are thrown
        // away and the collected ones stay as they are.
        DuelAccount Play(Board board, uint seed, Func<int, TrialUse>? useOf = null)
        {
            using var duel = new TrialDuel(cards, board, card, seed);
            duel.Duel.Problem = problem => problems.Add(problem);
            _ = new TrialWatch(duel.Duel, card, seed, useOf ?? (_ => new TrialUse())); // also for the account, since it can move the players' windows
            duel.Play();
            return duel.Account;
        }
    }

    /// <summary>Two things that an effect does, the second without "you can" or "if".</summary>
    [GeneratedRegex(@", then (?!you can|if|target)(?![^.]*, if)|, and (send|add|destroy|Special Summon|draw|return) ")]
    private static partial Regex Then();
}
