using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class DearSet : Folly
{
    private (int Player, NamedCard Monster)? coming;

    public override string Sentence => "A monster is tributed to set another that has no more DEF than the better of its own values.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer) =>
        coming = answer.Idle == IdleCommand.SetMonster && NamedCard.Get(offered.MonsterSets[answer.Index].Code) is { } monster
            ? (offered.Player, monster) : null;

    public override void OnMove(in Move move)
    {
        if (move.To.Location == CardLocation.MonsterZone) coming = null;
        if (coming is not var (player, monster) || move.From.Location != CardLocation.MonsterZone || (move.Reason & (int)MoveReason.Release) == 0) return;
        if (NamedCard.Get(move.Code) is { } spent && Math.Max(spent.Attack, spent.Defense) is var worth && worth >= monster.Defense)
            Note(player, $"{spent.Name} {worth} for {monster.Name} {monster.Defense}");
    }
}
