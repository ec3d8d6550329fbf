using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>A limit counts copies as its card says: "only use each effect ..." all that a player has, "once per turn" each for itself.</summary>
internal sealed class LimitTrial(TrialCards cards, Board board, int count) : ITrial
{
    public IEnumerable<Fault> FaultsOf(int card)
    {
        var text = cards.TextOf(card);
        var isShared = text.Contains("only use each effect of", StringComparison.Ordinal);
        var isForEach = text.Contains("nce per turn", StringComparison.Ordinal) && !text.Contains("You can only", StringComparison.Ordinal);
        if (!isShared && !isForEach) yield break;
        var wrong = new SortedSet<int>();
        for (var seed = 1u; seed <= count; seed++)
        {
            using var trial = new TrialDuel(cards, board, card, seed, copies: 2);
            trial.Duel.OnLink(DuelEvent.ChainSolving, (link, _) =>
            {
                if (link.Card.Code != card || link.Player != 0 || link.Effect is { UsesPerTurn: 0 } or { IsMandatory: true }) return;
                var number = link.Card.Effects.IndexOf(link.Effect);
                if (CanFollow(trial.Duel, link.Card, number) is { } canFollow && canFollow == isShared) wrong.Add(number);
            });
            trial.Play();
        }
        foreach (var effect in wrong) yield return new Fault($"effect {effect} {(isShared ? "is left to" : "is lost for")} a second copy in the same turn");
    }

    /// <summary>Whether the limit leaves the effect to another copy, which has not used it yet; null if there is none.</summary>
    private static bool? CanFollow(ManagedDuel duel, Card used, int effect)
    {
        var copy = duel.AllCards.FirstOrDefault(other => other != used && other.Code == used.Code && other.Owner == 0 && IsUnused(other.Effects[effect]));
        return copy is null ? null : duel.Effects.HasUsesLeft(copy.Effects[effect], 0, duel.Turn);

        bool IsUnused(Effect its) => its.UsedInTurn != duel.Turn;
    }
}
