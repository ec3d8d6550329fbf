using Auton.Game.AI;
using Kestrel.Bot;

namespace Auton.Game;

public sealed partial class GameAI
{
    // Three activations of a negated card, or nine of any other, are enough for one turn: the rest would be a loop.
    private const int MaxActivations = 8;
    private const int CostOfNegated = 3;

    private readonly Dictionary<int, int> _activatedCards = [];

    /// <summary>True if a row of the action table agrees to act with a card. An accepted activation is counted.</summary>
    public bool ShouldExecute(CardExecutor exec, ClientCard card, ExecutorType type, int desc = -1, int timing = -1)
    {
        Executor.SetCard(type, card, desc, timing);
        _askedCard = card.Id;
        var activates = type == ExecutorType.Activate && card.Id != 0;
        if (activates && (_activatedCards.GetValueOrDefault(card.Id) > MaxActivations || !Executor.OnPreActivate(card))) return false;
        if (exec.Type != type || (exec.CardId != CardExecutor.AnyCard && exec.CardId != card.Id)) return false;
        if (activates && Outlook.ObjectionTo(new Move(MoveKind.Activate, card, desc, timing >= 0), Heed.EveryTable) != null)
        {
            exec.Overrule();
            return false;
        }
        if (!exec.Holds()) return false;
        if (activates) _activatedCards[card.Id] = _activatedCards.GetValueOrDefault(card.Id) + (card.IsDisabled() ? CostOfNegated : 1);
        return true;
    }

    /// <summary>The index of the card to chain, or -1 for none.</summary>
    public int OnSelectChain(IList<ClientCard> cards, IList<int> descs, IList<bool> forces, int timing)
    {
        Executor.OnSelectChain(cards);
        foreach (var exec in Executor.Executors)
        {
            for (var i = 0; i < cards.Count; i++)
                if (ShouldExecute(exec, cards[i], ExecutorType.Activate, descs[i], timing)) return Chain(i);
        }
        var rest = forces.IndexOf(true);
        if (rest < 0) rest = Rescue(cards);
        if (rest < 0) rest = PartnersAnswer(cards, descs);
        return rest < 0 ? -1 : Chain(rest);

        int Chain(int i)
        {
            _dialogs.SendChaining(cards[i].Name);
            return i;
        }
    }

    public bool OnSelectEffectYn(ClientCard card, int desc) =>
        Executor.Executors.Any(exec => ShouldExecute(exec, card, ExecutorType.Activate, desc));
}
