namespace Kestrel.Bot;

/// <summary>An effect that is known to help the opponent.</summary>
internal sealed class HelpsOpponent : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Model?.selfHarm == true ? "selfHarm" : null;
}
