using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>
/// More attack for a turn in which nobody attacks any more. A card with several effects does something else from the graveyard. A spell is not even set for
/// it while there is no monster.
/// </summary>
internal sealed class IdleBoost : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        if (move.Kind == MoveKind.SetSpell)
            return text.BoostsForTurn && move.Card.IsSpell() && now.Bot.GetMonsterCount() == 0 ? "nobody to strengthen" : null;
        var isBoost = text.BoostsForTurn && !(text.HasSeveralEffects && move.Card.Location == CardLocation.Grave);
        return now.IsOwnTurn && isBoost && !now.IsAttackAhead && !now.Bot.Graveyard.Exists(other => now.Texts.Revives(move.Card.Data, other))
            ? "nobody to strengthen for an attack" : null;
    }
}
