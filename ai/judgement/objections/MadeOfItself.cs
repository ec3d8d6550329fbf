namespace Kestrel.Bot;

/// <summary>A monster that would take another copy of it.</summary>
internal sealed class MadeOfItself : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.CostOf(move) is > 0 and var materials && now.IsMadeOfItself(move.Card, materials) ? "would be made of itself" : null;
}
