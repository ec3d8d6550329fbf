namespace Kestrel.Bot;

/// <summary>An effect that is negated.</summary>
internal sealed class NegatedCard : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        now.IsNegated(move.Card) ? "negated" : null;
}
