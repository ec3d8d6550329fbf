namespace Kestrel.Bot;

/// <summary>A summon for which the opponent's cards would take the last life points.</summary>
internal sealed class DeadlySummon : Objection
{
    public override string? To(Move move, Outlook now) => now.IsSummonDeadly ? "the summon would cost the duel" : null;
}
