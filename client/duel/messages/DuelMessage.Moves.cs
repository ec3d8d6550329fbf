using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Cards that move or turn.</content>
public sealed partial class DuelMessage
{
    /// <summary>Real seconds in which the rest of a run of moves may still arrive.</summary>
    private const double RunArrivalTime = 0.1;

    private const double StaggerTime = 0.15;
    private const double PositionIconTime = 0.3;

    protected override Task GameMessage_Move(Move message)
    {
        var move = Change.Moves[0];
        if (Stage.CardEffects.StagesNextMove) return Stage.CardEffects.ShowMove(move);
        return CardView.IsSummon(move.From, move.To) ? ShowSummon(move) : ShowMove(move);
    }

    protected override async Task GameMessage_PosChange(PosChange message)
    {
        if (Change.Moves is not [var turn]) return;
        await Table.MoveAsync(turn);
        if (!turn.To.IsFaceUp || turn.To.location != CardLocation.MonsterZone) return;
        ViewOf(turn.Card).AnimationPosition();
        await Session.Delay(PositionIconTime);
    }

    protected override Task GameMessage_Set(Set message)
    {
        if (State.lastMoveCard is { } card) Table.PlayEffect("fxp_som_mgctrpfld_001", Table.PositionOf(card.p), 3);
        AudioManager.PlaySE("SE_LAND_MT_SET");
        return Done;
    }

    protected override Task GameMessage_Swap(Swap message) => MoveAll(Change.Moves);

    private Task MoveAll(List<CardMove> moves) => Task.WhenAll(moves.ConvertAll(move => Table.MoveAsync(move)));

    /// <summary>Cards that go into a pile one after another overlap; every other move is waited for.</summary>
    private async Task ShowMove(CardMove move)
    {
        var flight = Table.MoveAsync(move);
        if (!flight.IsCompleted && Session.Queue.GetNextPackage() is null && Session.lastMessage != GameMessage.Move)
            await Frame.DelayReal(RunArrivalTime, Session.Token);
        var pacing = Session.Queue.SyncNextMoveState(move.From, move.To);
        if (pacing == MovePacing.Alone) await flight;
        else flight.Forget();
        if (pacing == MovePacing.Staggered) await Session.Delay(StaggerTime);
    }
}
