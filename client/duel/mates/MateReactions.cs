using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>Tells the companions that have several forms what happens in the duel.</summary>
internal sealed class MateReactions(DuelStage stage)
{
    public void OnMessage(Package package, StateChange change)
    {
        foreach (var (side, own) in stage.Sides.Index())
            if (own.Mate.Premium is { } mate) Tell(mate, side, package.Id, change);
    }

    private void Tell(PremiumMateState mate, int side, GameMessage message, StateChange change)
    {
        var (state, isOwnCard) = (stage.State, change.Card?.p.controller == side);
        switch (message)
        {
            case GameMessage.NewTurn:
                mate.OnNewTurn(state.turns);
                break;
            case GameMessage.NewPhase:
                mate.OnNewPhase(state.TurnSide == side, state.duelPhase);
                break;
            case GameMessage.SpSummoning when isOwnCard && change.Card!.data is var card && card.IsExtraCard() && !card.HasType(CardType.Token):
                mate.OnSpecialSummonFromExtra();
                break;
            case GameMessage.Equip when isOwnCard:
                mate.OnEquipApplied();
                break;
            case GameMessage.Attack when isOwnCard && state.AttackTarget is null:
                mate.OnDirectAttack();
                break;
            case GameMessage.Damage or GameMessage.LpUpdate or GameMessage.PayLpCost or GameMessage.Recover:
                if (message != GameMessage.PayLpCost && change.Side != side && change.LifeChange < 0) mate.OnOpponentDamaged();
                mate.OnLifePointsChanged(state.Sides[side].Life);
                break;
        }
    }
}
