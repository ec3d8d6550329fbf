namespace Kestrel.Bot;

/// <summary>More attack for a turn in which nobody attacks any more.</summary>
internal sealed class IdleBoost : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return now.IsOwnTurn && text.BoostsForTurn && !now.IsAttackAhead && !now.Bot.Graveyard.Exists(text.Revives)
            ? "nobody to strengthen for an attack" : null;
    }
}
