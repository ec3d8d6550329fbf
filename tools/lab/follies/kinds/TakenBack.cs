using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class TakenBack : Folly
{
    private (int Turn, int Code) summoned;

    public override string Sentence => "A monster that was summoned this turn and has not attacked goes back to the hand by its own effect.";

    public override void OnSummon(int player, NamedCard monster, bool isSpecial)
    {
        if (!isSpecial) summoned = (Duel.Turn, monster.Id);
    }

    public override void OnMove(in Move move)
    {
        if (move.Reason != (int)MoveReason.Effect || move.From.Location != CardLocation.MonsterZone || move.To.Location != CardLocation.Hand) return;
        if (Watch.Standing(move.From) is { AttacksThisTurn: 0 } card && card.Code == move.Code && card.ReasonCard == card && summoned == (Duel.Turn, card.Code))
            Note(move.From.Controller, NameOf(card));
    }
}
