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
        var isAnswer = Duel.LastChainPlayer == 1 || (Duel.LastChainPlayer == -1 && (Duel.LastSummonPlayer == 1 || Duel.Fields[0].UnderAttack));
        if (!Duel.Fields[0].IsShared || !isAnswer) return -1;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            if (!card.IsOnField() || !IsPartners(card)) continue;
            Executor.SetCard(ExecutorType.Activate, card, descs[i], -1);
            var move = new Move(MoveKind.Activate, card, descs[i], IsChained: true);
            if (Outlook.ObjectionTo(move) == null && Executor.OnPreActivate(card)) return i;
        }
        return -1;
    }

    /// <summary>True if the summon would take a monster that the partner has left, and that is clearly stronger than the new one.</summary>
    private bool SpendsPartners(ClientCard summoned)
    {
        if (!Duel.Fields[0].IsShared) return false;
        var (count, payers) = (Outlook.EstimateMaterials(summoned), SparePartners(Outlook.MaterialFor(summoned)));
        var taken = (m_materialSelector ?? m_selector.LastOrDefault())?.Select(payers, count, count) ?? payers.Take(count);
        return taken.Any(card => IsPartners(card) && Outlook.IsClearlyStronger(card, summoned));
    }

    /// <summary>In a team duel, the cards in the order in which they are taken where nothing better is known.</summary>
    private IList<ClientCard> ForTeam(IList<ClientCard> cards, int hint) => !Duel.Fields[0].IsShared ? cards : hint switch
    {
        HintMsg.FusionMaterial or HintMsg.SynchroMaterial or HintMsg.XyzMaterial or HintMsg.LinkMaterial => SparePartners(cards),
        HintMsg.Release or HintMsg.ToGrave => [.. cards.OrderBy(card => card.InMonsterZone() && card.Controller == 0 ? card.Attack : -1)],
        _ => TheirsFirst(cards, hint),
    };

    /// <summary>The partner's monsters come last, and the strongest of them at the very end.</summary>
    private List<ClientCard> SparePartners(IEnumerable<ClientCard> cards) =>
        [.. cards.OrderBy(card => card.InMonsterZone() && IsPartners(card) ? card.Attack : -1)];

    private bool IsPartners(ClientCard card) => !Executor.Executors.Any(row => row.CardId == card.Id);
}
