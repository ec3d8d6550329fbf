namespace Kestrel.Bot;

/// <summary>A monster that would go back to the hand before it has attacked.</summary>
internal sealed class TakesItselfBack : Objection
{
    public override string? To(Move move, Outlook now) =>
        move is { Model: null, Card.Attacked: false } && move.Card.InMonsterZone() && now.Texts.Of(move.Card.Data).TakesItselfBack
            ? "would take itself back" : null;
}
