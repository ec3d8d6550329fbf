namespace Kestrel.Bot;

/// <summary>A second copy of a monster that takes tributes.</summary>
internal sealed class SecondCopy : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.TributesFor(move.Card) > 0 && now.IsFaceUp(move.Card) ? "already face-up" : null;
}
