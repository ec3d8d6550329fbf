namespace Kestrel.Bot;

/// <summary>A summon, or an effect that does nothing but summon, for which the opponent's cards would take the last life points.</summary>
internal sealed class DeadlySummon : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.IsSummonDeadly && (move.Kind != MoveKind.Activate || now.OnlySummons(move.Card)) ? "the summon would cost the duel" : null;
}
