namespace Kestrel.Bot;

/// <summary>A monster whose materials would include another copy of it.</summary>
internal sealed class MadeOfItself : Objection
{
    public override string? To(Move move, Outlook now) =>
        Outlook.EstimateMaterials(move.Card) is > 0 and var materials && now.IsMadeOfItself(move.Card, materials) ? "would be made of itself" : null;
}
