using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

internal sealed partial class Prompts
{
    /// <summary>Chooses cards whose values add up, together with those that are in already.</summary>
    public async Step Sum(SumQuestion question, CardGroup chosen)
    {
        Hint(question.Player, question.Why);
        TellSelectSum(question);
        while (true)
        {
            await Next();
            if (ReadSum(question, chosen)) return;
            Refuse();
        }
    }

    private bool ReadSum(in SumQuestion question, CardGroup chosen)
    {
        chosen.Clear();
        var (fixedCards, offered) = (question.Fixed, question.Offered);
        if (!CardsAnswer.TryRead(answer.Bytes, out var read) || read.IsNone || read.Indexes.Length < fixedCards.Count) return false;
        foreach (var index in read.Indexes[fixedCards.Count..])
        {
            if (index >= offered.Count || chosen.Contains(offered[index])) return false;
            chosen.Add(offered[index]);
        }
        return chosen.Count >= question.Min && chosen.Count <= question.Max && question.IsReachedBy(chosen);
    }

    private void TellSelectSum(in SumQuestion question)
    {
        Span<ListedSummand> fixedEntries = stackalloc ListedSummand[question.Fixed.Count];
        Span<ListedSummand> entries = stackalloc ListedSummand[question.Offered.Count];
        duel.DeckSecrecy.NoteShown(question.Offered);
        List(question.Fixed, question, fixedEntries);
        List(question.Offered, question, entries);
        Messages.Send(new SelectSum(!question.IsExact, question.Player, question.Target, question.Min, question.Max, fixedEntries, entries));
    }

    private static void List(CardGroup cards, in SumQuestion question, Span<ListedSummand> into)
    {
        for (var i = 0; i < into.Length; i++) into[i] = new ListedSummand(cards[i].CodeFor(question.Player), cards[i].Place, question.Value(cards[i]));
    }
}
