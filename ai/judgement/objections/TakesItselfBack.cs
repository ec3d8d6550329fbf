using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A monster that would go back to the hand before it has attacked, or leave nobody behind for the opponent's turn.</summary>
internal sealed class TakesItselfBack : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move.Model != null || !move.Card.InMonsterZone()) return null;
        var text = move.Text;
        if (text.TakesItselfBack && !move.Card.Attacked) return "would take itself back";
        return text.MayLeaveAtEnd && now.Duel.Phase == DuelPhase.End && now.Bot.GetMonsterCount() == 1 ? "would leave the field empty" : null;
    }
}
