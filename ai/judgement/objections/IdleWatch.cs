using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>An effect that watches the opponent until the turn ends, while it is not his turn, or that is ending already.</summary>
internal sealed class IdleWatch : Objection
{
    public override string? To(Move move, Outlook now) =>
        (now.IsOwnTurn || now.Duel.Phase == DuelPhase.End) && move.Text.AwaitsRival ? "better in the opponent's turn" : null;
}
