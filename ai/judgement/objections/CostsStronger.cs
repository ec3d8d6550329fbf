namespace Kestrel.Bot;

/// <summary>A summon that takes a stronger monster than it brings.</summary>
internal sealed class CostsStronger : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.TakesStronger(move) && !now.Decides(move) ? "costs a stronger monster" : null;
}
