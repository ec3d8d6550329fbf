using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class MissedWin : Folly
{
    public override string Sentence => "The opponent has no monster, and those that could still attack have the ATK to win, but the player lets them rest.";

    public override void OnAttacksOver(int player, IReadOnlyList<Card> able)
    {
        if (Watch.MonstersOf(1 - player).Any() || Duel.Values.Is(Change.NoBattleDamage, 1 - player)) return;
        var damage = able.Sum(Duel.Values.Attack);
        if (damage >= Duel.Table[1 - player].LifePoints) Note(player, $"{damage} points");
    }
}
