namespace Kestrel.Bot;

/// <summary>
/// A monster's effect that keeps it from attacking this turn, while it could beat all of the opponent's monsters and no set card threatens its attack. It can
/// still use the effect after the battle.
/// </summary>
internal sealed class CostsOwnAttack : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (card, rivals) = (move.Card, now.Enemy.GetMonsters());
        return now.Texts.Of(card.Data).CostsOwnAttack && now.ReadyAttackers.Contains(card) && now.HasAttack(card)
            && now.Enemy.GetSpells().TrueForAll(other => other.IsFaceup())
            && rivals.TrueForAll(rival => now.CanFall(rival) && rival.GetDefensePower() < card.Attack) ? "can attack first" : null;
    }
}
