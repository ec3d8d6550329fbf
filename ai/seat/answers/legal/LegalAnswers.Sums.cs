using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

public static partial class LegalAnswers
{
    private const int NoLimit = 99;

    /// <summary>No honest prompt has so many different sums. A server could send one whose sums double with each card.</summary>
    private const int MaxSums = 20_000;

    private static bool Accepts(SelectSum prompt, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var all) || all.IsNone || all.Indexes.Length < prompt.FixedCards.Length) return false;
        var chosen = all.Indexes[prompt.FixedCards.Length..];
        if (!AreDifferent(chosen, prompt.Cards.Length) || chosen.Length < prompt.Min || chosen.Length > MaxOf(prompt)) return false;

        var totals = new HashSet<int> { 0 };
        foreach (var card in prompt.FixedCards) totals = With(totals, card);
        foreach (var index in chosen) totals = With(totals, prompt.Cards[index]);
        return prompt.MayExceed ? totals.Max() >= prompt.Target : totals.Contains(prompt.Target);
    }

    /// <summary>Writes the smallest choice of cards that reaches the sum. For each number of cards and total it keeps only the first choice.</summary>
    private static void WriteOne(SelectSum prompt, ref MessageWriter to)
    {
        var totals = new HashSet<int> { 0 };
        foreach (var card in prompt.FixedCards) totals = With(totals, card);

        // One choice of cards for every number of cards and every total.
        var choices = new Dictionary<(int Count, int Total), byte[]>();
        foreach (var total in totals) choices.TryAdd((0, Capped(prompt, total)), []);
        for (var i = 0; i < prompt.Cards.Length; i++)
        {
            foreach (var ((count, total), cards) in choices.ToArray())
            {
                if (count == MaxOf(prompt) || choices.Count >= MaxSums) continue;
                choices.TryAdd((count + 1, Capped(prompt, total + prompt.Cards[i].First)), [.. cards, (byte)i]);
                choices.TryAdd((count + 1, Capped(prompt, total + prompt.Cards[i].Second)), [.. cards, (byte)i]);
            }
        }

        byte[] chosen = [];
        for (var count = prompt.Min; count <= prompt.Cards.Length; count++)
            if (choices.TryGetValue((count, prompt.Target), out var found)) { chosen = found; break; }
        new CardsAnswer([.. new byte[prompt.FixedCards.Length], .. chosen]).Write(ref to);
    }

    private static int MaxOf(SelectSum prompt) => prompt.Max == 0 ? NoLimit : prompt.Max;

    /// <summary>Treats all totals beyond the target alike: as the target if it may be exceeded, else as one that cannot match.</summary>
    private static int Capped(SelectSum prompt, int total)
    {
        if (total <= prompt.Target) return total;
        return prompt.MayExceed ? prompt.Target : prompt.Target + 1;
    }

    private static HashSet<int> With(HashSet<int> totals, ListedSummand card) =>
        [.. totals.Select(total => total + card.First).Concat(totals.Select(total => total + card.Second)).Take(MaxSums)];
}
