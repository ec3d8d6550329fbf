namespace Kestrel.Bot;

/// <summary>A monster that takes tributes only to be set.</summary>
internal sealed class TributeSet : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.TributesFor(move.Card) > 0 ? "tribute set" : null;
}
