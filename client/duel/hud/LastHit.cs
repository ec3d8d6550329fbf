using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;

namespace Corvane3.UI;

/// <summary>Shows the opponent's effect that has taken a card of the player: at once, and again when the player can act.</summary>
internal sealed class LastHit(DuelSession session, CardDescription panel)
{
    private ChainLink? culprit;

    public void OnMessage(Package package, StateChange change)
    {
        if (session.Setup.condition != KelCore.Condition.Duel) return;
        if (package.Id == GameMessage.Start) culprit = null;
        if (session.State.ResolvingLink is { Controller: 1 } link && change.Moves.Exists(IsLoss)) Show(culprit = link);
        if (culprit is null || package.Id is not (GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)) return;
        Show(culprit);
        culprit = null;
    }

    private static bool IsLoss(CardMove move) =>
        move.From.InMyControl() && move.From.InLocation(CardLocation.Onfield | CardLocation.Hand) && !(move.To.InMyControl() && move.To.IsOnField);

    private void Show(ChainLink link) => panel.Show(link.Code, link.Card.p);
}
