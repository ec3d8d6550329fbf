using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A Link Monster in place of one that would let less damage through in the opponent's turn. What it brings is worth a little of it.</summary>
internal sealed class CannotDefend : Objection
{
    private const int LittleDamage = 300;

    public override string? To(Move move, Outlook now)
    {
        if (!move.Card.Is(CardType.Link) || Outlook.EstimateMaterials(move.Card) != 1
            || now.MaterialFor(move.Card).MinBy(own => own.Attack) is not { } spent) return null;
        var threat = now.ThreatAfterAttacks(except: spent);
        var damage = threat - now.AttackOnField(move.Card);
        var more = damage - (now.CanDefend(spent) ? 0 : Math.Max(0, threat - spent.Attack));
        return more >= LittleDamage || (more > 0 && damage >= now.Bot.LifePoints) ? "could not defend itself" : null;
    }
}
