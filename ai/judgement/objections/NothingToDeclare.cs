namespace Kestrel.Bot;

/// <summary>A card that asks for an attribute or a name, while nothing is known that could be named.</summary>
internal sealed class NothingToDeclare : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (text.DeclaresAttribute && !now.Enemy.GetMonsters().Exists(rival => rival.CanAttack())) return "no attribute to name";
        if (text.DeclaresOwnName && !now.EnemyLink) return "no card of the opponent to answer";
        return text.DeclaresName && !now.Enemy.Hand.Exists(card => card.Id != 0) ? "no card of the hand to name" : null;
    }
}
