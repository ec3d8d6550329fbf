using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class WeakUpright : Folly
{
    private const int Weak = 1000, Loss = 1000;

    private readonly HashSet<Card> exposed = [];

    public override string Sentence =>
        $"A monster with {Weak} ATK or less neither attacks nor is turned to defense position, though it could be, and costs {Loss} life points or more in "
        + "the next turn.";

    public override void OnTurnOver(int player)
    {
        exposed.Clear();
        exposed.UnionWith(Watch.MonstersOf(player).Where(card => card is { Position: CardPosition.FaceUpAttack, AttacksThisTurn: 0 }
            && Duel.Values.Attack(card) <= Weak && Duel.Summons.CanChangePosition(card)));
    }

    public override void OnFought(Fight fight)
    {
        if (fight.Target is { } target && exposed.Contains(target) && fight.Damage[1 - fight.Player] is >= Loss and var damage)
            Note(1 - fight.Player, $"{NameOf(target)}, {damage} points");
    }
}
