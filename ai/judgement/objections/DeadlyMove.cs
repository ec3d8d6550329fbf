namespace Kestrel.Bot;

/// <summary>
/// A summon, or an effect that does nothing but summon, for which the opponent's cards would take the last life points; or an effect that takes them itself.
/// </summary>
internal sealed class DeadlyMove : Objection
{
    public override string? To(Move move, Outlook now) =>
        (move.Kind == MoveKind.Activate ? now.IsDeadly(move.Card) : now.IsSummonDeadly) ? "would cost the duel" : null;
}
