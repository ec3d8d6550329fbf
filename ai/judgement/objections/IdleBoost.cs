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
        if (!text.BoostsForTurn || now.Bot.Graveyard.Exists(other => now.Texts.Revives(move.Card.Data, other))) return null;
        if (move.Kind == MoveKind.SetSpell) return move.Card.IsSpell() && now.Bot.GetMonsterCount() == 0 ? "nobody to strengthen" : null;
        var isOtherEffect = text.HasSeveralEffects && move.Card.Location == CardLocation.Grave;
        return now.IsOwnTurn && !isOtherEffect && !now.IsAttackAhead ? "nobody to strengthen for an attack" : null;
    }
}
