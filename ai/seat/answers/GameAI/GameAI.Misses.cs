using Auton.Game.AI;

namespace Auton.Game;

// Answers that do not meet their prompt never stop a duel. They are noted for "lab duel --rows".
public sealed partial class GameAI
{
    private readonly List<MissedAnswer> _misses = [];

    /// <summary>The code of the card that the action table was last asked about. Pre-loaded answers are attributed to it.</summary>
    private int _askedCard;

    private int _optionOwner;

    public IReadOnlyList<MissedAnswer> Misses => _misses;

    /// <summary>The code of the card that a prompt most likely comes from.</summary>
    private int PromptingCard => (Duel.GetCurrentSolvingChainCard() ?? Duel.CurrentChain.LastOrDefault())?.Id ?? _askedCard;

    /// <summary>Drops cards that are not on offer, fills up to the minimum with the first on offer, and cuts at the maximum.</summary>
    internal IList<ClientCard> FitToOffer(IList<ClientCard> chosen, IList<ClientCard> offered, int min, int max, int hint)
    {
        var fitted = new CardSelector(chosen).Select(offered, min, max);
        if (!fitted.SequenceEqual(chosen)) _misses.Add(new MissedAnswer(PromptingCard, MissKind.Hook, hint));
        return fitted;
    }

    private IList<ClientCard>? Use(CardSelector? selector, IList<ClientCard> cards, int min, int max, int hint)
    {
        if (selector == null) return null;
        var isMiss = selector.Misses(cards);
        if (isMiss && (min > 0 || !selector.WasAsked)) _misses.Add(new MissedAnswer(selector.Owner, MissKind.Cards, hint));
        selector.WasAsked = true;
        return selector.Select(isMiss ? TheirsFirst(cards, hint) : cards, min, max);
    }

    /// <summary>For an effect that takes or negates cards, those of the opponent come first. A price has none of them on offer.</summary>
    private static IList<ClientCard> TheirsFirst(IList<ClientCard> cards, int hint) =>
        hint is HintMsg.Destroy or HintMsg.Remove or HintMsg.ReturnToHand or HintMsg.ToDeck or HintMsg.Disable
            ? [.. cards.OrderByDescending(card => card.Controller)]
            : cards;

    private void Drop(CardSelector? selector)
    {
        if (selector is { WasAsked: false }) _misses.Add(new MissedAnswer(selector.Owner, MissKind.NeverAsked));
    }
}
