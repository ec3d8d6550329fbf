namespace Kestrel.Bot;

/// <summary>An effect that destroys, returns or banishes more own cards than cards of the opponent.</summary>
internal sealed class HitsOwnCards : Objection
{
    private const int DearAttack = 1000;

    public override string? To(Move move, Outlook now)
    {
        if (move.Model != null || now.RemovesLater(move.Card)) return null;
        var text = move.Text;
        if (text.HitsWhereItPoints) return now.Bot.GetMonsters().Exists(own => own != move.Card && own.Attack >= DearAttack) ? "removal: hits us" : null;
        if (!text.HitsBothSides) return null;
        var theirs = now.CountTargets(move.Card);
        var ours = text.CountHits(move.Card, now.Bot) - (text.HitsBackrow && move.Card.InSpellZone() ? 1 : 0);
        return ours < theirs ? null : $"removal: hits us {ours} vs {theirs}";
    }
}
