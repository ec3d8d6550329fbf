using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class WeakFinish : Folly
{
    private const int Loss = 500;

    private NamedCard? used;
    private (int Player, int Turn, string What)? finish;

    public override string Sentence =>
        $"The last monster of a turn comes from the extra deck, and is weaker by {Loss} or more than one of the field that was used up for it.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        used = null;
        if (answer.Idle is IdleCommand.Summon or IdleCommand.SpecialSummon or IdleCommand.SetMonster) finish = null;
        if (answer.Idle == IdleCommand.EndTurn && finish is { } last && (last.Player, last.Turn) == (offered.Player, Duel.Turn)) Note(last.Player, last.What);
    }

    public override void OnMove(in Move move)
    {
        if ((move.Reason & (int)(MoveReason.Material | MoveReason.Release)) == 0 || move.From.Location != CardLocation.MonsterZone) return;
        if (NamedCard.Get(move.Code) is { } card && card.Attack > (used?.Attack ?? 0)) used = card;
    }

    public override void OnSummon(int player, NamedCard monster, bool isSpecial)
    {
        finish = monster.IsExtraCard() && used is not null && WorthOf(monster) is > 0 and var worth && used.Attack >= worth + Loss
            ? (player, Duel.Turn, $"{used.Name} {used.Attack} for {monster.Name} {worth}") : null;
        used = null;
    }
}
