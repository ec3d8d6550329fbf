namespace Kestrel.Bot;

/// <summary>An attack in which a monster would fall that a summon to a stronger one waits for.</summary>
internal sealed class TradesMaterial : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Attack is { Outcome.AttackerDies: true } && now.IsAwaited(move.Card) ? "a stronger monster needs it" : null;
}
