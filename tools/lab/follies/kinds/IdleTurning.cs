using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class IdleTurning : Folly
{
    private readonly Dictionary<Card, (int Turn, int Times)> turned = [];

    public override string Sentence => "A monster is turned in the third of its player's turns running, and has not fought since the first.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        if (answer.Idle != IdleCommand.ChangePosition) return;
        var place = offered.PositionChanges[answer.Index].Place;
        if (Duel.Table.At(place.Controller, place.Location, place.Sequence) is not { } card) return;
        var (turn, times) = turned.GetValueOrDefault(card);
        turned[card] = (Duel.Turn, times = turn == Duel.Turn - 2 ? times + 1 : 1);
        if (times >= 3) Note(offered.Player, $"{NameOf(card)}, {times} turns running");
    }

    public override void OnAttack(Fight fight)
    {
        turned.Remove(fight.Attacker);
        if (fight.Target is { } target) turned.Remove(target);
    }
}
