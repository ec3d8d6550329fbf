using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A monster that would go back to the hand as the turn ends, and could not attack before.</summary>
internal sealed class IdleSpirit : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.Is(CardType.Spirit) && !now.Texts.Of(move.Card.Data).RemovesFromField && !now.HasAttack(move.Card) ? "would come and go for nothing" : null;
}
