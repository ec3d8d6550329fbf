namespace Kestrel.Bot;

/// <summary>An effect that destroys, returns or banishes, and can hit no card of the opponent.</summary>
internal sealed class UselessRemoval : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Model == null && move.Text.RemovesFromField && !now.RemovesLater(move.Card) && now.CountTargets(move.Card) <= 0
            ? "removal: no enemy target" : null;
}
