namespace Kestrel.Bot;

/// <summary>A card that its player never uses so, and the parts of a set that wins the duel in the hand.</summary>
internal sealed class ForbiddenCard : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Rules.IsForbidden(move.Card.Id) || Outlook.WinningSet.Contains(move.Card.Id) ? "never" : null;
}
