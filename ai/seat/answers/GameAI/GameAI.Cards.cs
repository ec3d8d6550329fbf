using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Auton.Game;

// Each question goes to the executor first, then to the answers left beforehand, and then to a fixed rule.
public sealed partial class GameAI
{
    /// <summary>True if the AI has called off an attack since the last one that was declared.</summary>
    private bool _calledOffAttack;

    public IList<ClientCard> OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        cards = ForTeam(cards, hint);
        var chosen = Choose(cards, min, max, hint, cancelable);
        if (hint is not (HintMsg.Destroy or HintMsg.Remove or HintMsg.ReturnToHand or HintMsg.ToDeck)) return chosen;
        chosen = AimWell(chosen, cards, hint);
        if (hint == HintMsg.Destroy) Memory.OnAimed(chosen);
        return chosen;
    }

    private IList<ClientCard> Choose(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) =>
        Executor.OnSelectCard(cards, min, max, hint, cancelable)
        ?? SelectFor(hint, cards, min, max)
        ?? (IsLeftForTarget(hint, cards) ? null : Use(GetSelectedCards(), cards, min, max, hint))
        ?? SelectFirst(cards, min, hint, cancelable);

    /// <summary>Tributes the monsters that hurt their player, then the weakest.</summary>
    public IList<ClientCard> OnSelectTribute(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) =>
        [.. cards.OrderBy(card => (!Outlook.IsBurden(card), card.Attack)).Take(min)];

    /// <summary>Removes counters from the cards in their order, as many as each has, until the quantity is reached.</summary>
    public IList<int> OnSelectCounter(int type, int quantity, IList<ClientCard?> cards, IList<int> counters)
    {
        var taken = new int[counters.Count];
        for (var i = 0; i < taken.Length; i++)
        {
            taken[i] = Math.Min(counters[i], quantity);
            quantity -= taken[i];
        }
        return taken;
    }

    public IList<ClientCard> OnCardSorting(IList<ClientCard> cards) => Executor.OnCardSorting(cards) ?? cards;

    /// <summary>Replaces the opponent's cards that it is vain to remove by others on offer, the strongest first.</summary>
    private IList<ClientCard> AimWell(IList<ClientCard> chosen, IList<ClientCard> offered, int hint)
    {
        var (now, source) = (Outlook, Duel.GetCurrentSolvingChainCard() ?? Outlook.OwnLink);
        if (!chosen.Any(IsVain)) return chosen;
        var others = new Queue<ClientCard>(
            offered.Except(chosen).Where(card => card.Controller == 1 && !IsVain(card)).OrderByDescending(card => card.Attack));
        return [.. chosen.Select(card => IsVain(card) && others.TryDequeue(out var other) ? other : card)];

        bool IsVain(ClientCard card) => card.Controller == 1 && !(hint == HintMsg.Destroy ? now.CanDestroy(source, card) : now.CanRemove(source, card));
    }

    /// <summary>True if the only pre-loaded answer is for the target, which is chosen after the material is detached.</summary>
    private bool IsLeftForTarget(int hint, IList<ClientCard> cards) => hint == HintMsg.RemoveXyz && m_selector.Count == 1 && m_selector[0].Misses(cards);

    private IList<ClientCard>? SelectFor(int hint, IList<ClientCard> cards, int min, int max)
    {
        switch (hint)
        {
            case HintMsg.FusionMaterial: return PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectFusionMaterial(cards, min, max);
            case HintMsg.SynchroMaterial: return PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectSynchroMaterial(cards, 0, min, max);
            case HintMsg.XyzMaterial: return PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectXyzMaterial(cards, min, max);
            case HintMsg.LinkMaterial: return PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectLinkMaterial(cards, min, max);
            case HintMsg.SpSummon when min == 1 && max > 1 && Executor.OnSelectPendulumSummon(cards, max) is { } scales: return scales;
            default: return hint == m_materialSelectorHint ? PreparedMaterials(cards, min, max, hint) : null;
        }
    }

    private IList<ClientCard>? PreparedMaterials(IList<ClientCard> cards, int min, int max, int hint) => Use(m_materialSelector, cards, min, max, hint);

    private IList<ClientCard> SelectFirst(IList<ClientCard> cards, int min, int hint, bool cancelable)
    {
        if (hint == HintMsg.AttackTarget && cancelable && !_calledOffAttack)
        {
            // Once only: the battle prompt comes back unchanged, and would get the same order to attack.
            _calledOffAttack = true;
            return [];
        }
        cards = !Duel.Fields[0].IsShared && IsPrice(cards, hint) ? [.. cards.OrderBy(Worth)] : TheirsFirst(cards, hint);
        return cards.Count < min ? [] : [.. cards.OrderByDescending(card => hint == HintMsg.ToGrave && WorksOnceSent(card)).Take(min)];

        int Worth(ClientCard card) => card.IsMonster() ? LossOf(card) : Outlook.LossOf(card);
    }

    /// <summary>An effect or a summon takes some of these cards from the player's own field or hand.</summary>
    private static bool IsPrice(IList<ClientCard> cards, int hint) => hint is HintMsg.Release or HintMsg.Destroy or HintMsg.Remove or HintMsg.ToGrave
            or HintMsg.FusionMaterial or HintMsg.SynchroMaterial or HintMsg.XyzMaterial or HintMsg.LinkMaterial
        && cards.All(card => card.Controller == 0 && (card.IsOnField() || card.Location == CardLocation.Hand));

    private static bool WorksOnceSent(ClientCard card) => card.Location == CardLocation.Deck && CardTexts.Current.Of(card.Data).WorksInGraveyard;
}
