namespace Kestrel.Bot;

/// <summary>An effect that destroys, returns or banishes, and can hit no card of the opponent.</summary>
internal sealed class UselessRemoval : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move.Model != null) return null;
        var text = now.Texts.Of(move.Card.Data);
        return text.RemovesFromField && text.CountHits(move.Card, now.Enemy) <= (text.HitsBackrow ? now.Enemy.GetSpells().Count(now.Memory.IsSpent) : 0)
            ? "removal: no enemy target" : null;
    }
}
