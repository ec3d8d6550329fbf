using Auton.Game;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Bot;

/// <summary>
/// A monster of the extra deck that is no stronger than the best of those that it takes, while they outnumber the opponent's monsters and can attack, or that
/// has nobody to beat, while one of them can attack past all. It can still come after the battle, so only one that brings others hurries.
/// </summary>
internal sealed class AttacksLess : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (card, cost, ready) = (move.Card, Outlook.EstimateMaterials(move.Card), now.ReadyAttackers);
        if (cost < 2 || !now.CanStillAttack) return null;
        if (card.Data is not { } data || data.HasVariableAtk() || (data.Category & CardDeeds.SpecialSummons) != 0) return null;
        var spent = now.PayersFor(card, cost);
        if (!now.HasAttack(card) && spent.Exists(own => ready.Contains(own) && now.WillPassMonsters(own)))
            return "its materials attack first";
        return ready.Count > now.Enemy.GetMonsterCount() && spent.TrueForAll(ready.Contains)
            && spent.Exists(own => own.Attack >= now.AttackOnField(card)) && now.Enemy.GetMonsters().TrueForAll(IsPrey)
            ? "its materials attack first" : null;

        bool IsPrey(ClientCard rival) => !rival.IsSeen() || ready[0].Attack > rival.GetDefensePower();
    }
}
