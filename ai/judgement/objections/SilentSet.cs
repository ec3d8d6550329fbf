namespace Kestrel.Bot;

/// <summary>A monster that could be summoned and would then do something.</summary>
internal sealed class SilentSet : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Duel.MainPhase.SummonableCards.Contains(move.Card) && now.ActsWhenSummoned(move.Card) ? "would act if it were summoned" : null;
}
