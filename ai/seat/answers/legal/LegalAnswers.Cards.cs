using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

public static partial class LegalAnswers
{
    private static bool Accepts(SelectCard prompt, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var chosen)) return false;
        if (chosen.IsNone) return prompt.Cancelable;
        return chosen.Indexes.Length >= prompt.Min && chosen.Indexes.Length <= prompt.Max
            && AreDifferent(chosen.Indexes, prompt.Cards.Length);
    }

    private static void WriteOne(SelectCard prompt, ref MessageWriter to) =>
        WriteFirst(Math.Min(prompt.Min, prompt.Cards.Length), ref to);

    private static bool Accepts(SelectTribute prompt, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var chosen)) return false;
        if (chosen.IsNone) return prompt.Cancelable;
        if (chosen.Indexes.Length > prompt.Max || !AreDifferent(chosen.Indexes, prompt.Cards.Length)) return false;
        var value = 0;
        foreach (var index in chosen.Indexes) value += prompt.Cards[index].Value;
        return value >= prompt.Min;
    }

    /// <summary>Chooses the cards with the highest tribute values until they are enough.</summary>
    private static void WriteOne(SelectTribute prompt, ref MessageWriter to)
    {
        var values = new int[prompt.Cards.Length];
        for (var i = 0; i < values.Length; i++) values[i] = prompt.Cards[i].Value;

        var chosen = new List<byte>();
        var missing = prompt.Min;
        foreach (var i in Enumerable.Range(0, values.Length).OrderByDescending(i => values[i]))
        {
            if (missing <= 0) break;
            chosen.Add((byte)i);
            missing -= values[i];
        }
        new CardsAnswer([.. chosen]).Write(ref to);
    }

    /// <summary>True if the answer is a single card, to select or to deselect, or a permitted end of the selection.</summary>
    private static bool Accepts(SelectUnselect prompt, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var chosen)) return false;
        if (chosen.IsNone) return prompt.Finishable || prompt.Cancelable;
        return chosen.Indexes.Length == 1 && chosen.Indexes[0] < prompt.Cards.Length + prompt.Chosen.Length;
    }

    private static void WriteOne(SelectUnselect prompt, ref MessageWriter to)
    {
        if (prompt.Finishable || prompt.Cancelable) to.Int(CardsAnswer.None);
        else WriteFirst(1, ref to);
    }

    private static bool Accepts(SelectCounter prompt, ReadOnlySpan<byte> answer)
    {
        if (!CountersAnswer.TryRead(answer, prompt.Cards.Length, out var taken)) return false;
        var sum = 0;
        for (var i = 0; i < taken.Counts.Length; i++)
        {
            if (taken.Counts[i] < 0 || taken.Counts[i] > prompt.Cards[i].Count) return false;
            sum += taken.Counts[i];
        }
        return sum == prompt.Amount;
    }

    private static void WriteOne(SelectCounter prompt, ref MessageWriter to)
    {
        var missing = prompt.Amount;
        foreach (var card in prompt.Cards)
        {
            var taken = Math.Min(missing, card.Count);
            to.Short(taken);
            missing -= taken;
        }
    }

    private static void WriteFirst(int count, ref MessageWriter to)
    {
        to.Byte(count);
        for (var index = 0; index < count; index++) to.Byte(index);
    }

    private static bool AreDifferent(ReadOnlySpan<byte> indexes, int count)
    {
        Span<bool> seen = stackalloc bool[count];
        foreach (var index in indexes)
        {
            if (index >= count || seen[index]) return false;
            seen[index] = true;
        }
        return true;
    }
}
