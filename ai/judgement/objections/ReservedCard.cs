namespace Kestrel.Bot;

/// <summary>A card that somebody else decides about, such as a row of its own in the action table.</summary>
internal sealed class ReservedCard : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Reservation(move);
}
