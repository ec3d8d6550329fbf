using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A spell or trap that would be negated anyway.</summary>
internal sealed class NegatedKind : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        var card = move.Card;
        var isPlayed = card.Location == CardLocation.Hand || (card.Location == CardLocation.SpellZone && card.IsFacedown());
        return isPlayed && now.IsKindNegated(card) ? "would be negated" : null;
    }
}
