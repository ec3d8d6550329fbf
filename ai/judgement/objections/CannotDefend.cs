using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A Link Monster in place of those that would let less damage through in the opponent's turn. What it brings is worth a little of it.</summary>
internal sealed class CannotDefend : Objection
{
    private const int LittleDamage = 300;

    public override string? To(Move move, Outlook now)
    {
        var card = move.Card;
        if (!card.Is(CardType.Link)) return null;
        var spent = now.PayersFor(card, Outlook.EstimateMaterials(card));
        if (spent.Count == 0) return null;
        var (attack, others) = (now.AttackOnField(card), now.Bot.GetMonsterCount() - spent.Count);
        var brought = now.BringsMonster(card) ? 1 : 0;
        var exposed = spent.Where(own => !now.CanDefend(own)).Min(own => (int?)own.Attack);
        var damage = now.DamageAfterAttacks(spent, attack, others + 1 + brought);
        var more = damage - now.DamageAfterAttacks(spent, exposed, others + spent.Count);
        return more >= LittleDamage || (more > 0 && damage >= now.Bot.LifePoints) ? "could not defend itself" : null;
    }
}
