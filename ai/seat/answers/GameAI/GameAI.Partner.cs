using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Kestrel.Bot;

namespace Auton.Game;

public sealed partial class GameAI
{
    /// <summary>
    /// In a team duel the partner leaves cards that the table has no rows for. The index of one that can answer what the opponent is doing, or -1.
    /// </summary>
    private int PartnersAnswer(IList<ClientCard> cards, IList<int> descs)
    {
        var isAnswer = Duel.LastChainPlayer == 1 || (Duel.LastChainPlayer == -1 && (Duel.LastSummonPlayer == 1 || Duel.Fields[1].BattlingMonster != null));
        if (!Duel.Fields[0].IsShared || !isAnswer) return -1;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            if (!card.IsOnField() || Executor.Executors.Any(row => row.CardId == card.Id)) continue;
            Executor.SetCard(ExecutorType.Activate, card, descs[i], -1);
            var move = new Move(MoveKind.Activate, card, descs[i], IsChained: true);
            if (Executor.Outlook.ObjectionTo(move, Heed.EveryTable) == null && Executor.OnPreActivate(card)) return i;
        }
        return -1;
    }
}
