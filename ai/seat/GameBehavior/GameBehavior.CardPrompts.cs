using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private const int CancelHint = 575;
    private const int NoLimit = 99;

    private delegate IList<ClientCard> Choice(IList<ClientCard> cards, int min, int max, int hint, bool cancelable);

    private void OnSelectCard(SelectCard prompt)
    {
        var offered = new List<ClientCard>();
        foreach (var entry in prompt.Cards) offered.Add(OfferedCard(entry.Code, entry.Place));
        InternalOnSelectCard(offered, prompt.Min, prompt.Max, prompt.Cancelable, _ai.OnSelectCard);
    }

    private void OnSelectTribute(SelectTribute prompt)
    {
        var offered = new List<ClientCard>();
        foreach (var entry in prompt.Cards) offered.Add(OfferedCard(entry.Code, entry.Place));
        InternalOnSelectCard(offered, prompt.Min, prompt.Max, prompt.Cancelable, _ai.OnSelectTribute);
    }

    private void InternalOnSelectCard(List<ClientCard> offered, int min, int max, bool cancelable, Choice func)
    {
        var hint = TakeSelectHint();
        IList<ClientCard> chosen = cancelable && hint == CancelHint ? [] : func(offered, min, max, hint, cancelable);
        if (cancelable && chosen.Count == 0) _answer.Int(CardsAnswer.None);
        else AnswerCards(offered, _ai.FitToOffer(chosen, offered, min, max, hint));
    }

    /// <summary>
    /// The card of an entry in a card prompt. For an Xyz material it is a new card that has the monster above it as its
    /// <see cref="ClientCard.OwnTargets"/>.
    /// </summary>
    private ClientCard OfferedCard(int code, CardPlace place)
    {
        if (place.IsOverlay)
        {
            var material = new ClientCard(code, CardLocation.Overlay);
            if (HolderOf(place) is { } holder) material.OwnTargets.Add(holder);
            return material;
        }
        var card = KnownCardAt(place);
        card.Controller = GetLocalPlayer(place.Controller);
        if (card.Id == 0 || card.Location == CardLocation.Deck) card.SetId(code);
        return card;
    }

    /// <summary>Answers a prompt that selects or deselects one card at a time. Keeps the hint, which is valid for the following prompts too.</summary>
    private void OnSelectUnselectCard(SelectUnselect prompt)
    {
        var offered = new List<ClientCard>();
        foreach (var entry in prompt.Cards) offered.Add(OfferedCard(entry.Code, entry.Place));
        foreach (var entry in prompt.Chosen) OfferedCard(entry.Code, entry.Place);

        var cancelable = prompt.Chosen.Length > 0 && (prompt.Finishable || prompt.Cancelable);
        var chosen = _ai.OnSelectCard(offered, prompt.Finishable ? 0 : 1, 1, _select_hint, cancelable);
        if (chosen.Count > 0 || !(prompt.Finishable || prompt.Cancelable))
            chosen = _ai.FitToOffer(chosen, offered, prompt.Finishable ? 0 : 1, 1, _select_hint);
        if (chosen.Count == 0) _answer.Int(CardsAnswer.None);
        else AnswerCards(offered, chosen);
    }

    private void OnSelectSum(SelectSum prompt)
    {
        var fixedCards = Summands(prompt.FixedCards);
        var cards = Summands(prompt.Cards);
        var missing = prompt.Target - fixedCards.Sum(card => card.OpParam1);
        var max = prompt.Max == 0 ? NoLimit : prompt.Max;
        var hint = TakeSelectHint();
        var chosen = _ai.FitToOffer(_ai.OnSelectSum(cards, missing, prompt.Min, max, hint, !prompt.MayExceed), cards, prompt.Min, max, hint);
        new CardsAnswer([.. new byte[fixedCards.Count], .. chosen.Select(card => (byte)card.SelectSeq)]).Write(ref _answer);
    }

    private List<ClientCard> Summands(ReadOnlySpan<ListedSummand> offered)
    {
        var cards = new List<ClientCard>();
        for (var i = 0; i < offered.Length; i++)
        {
            var (first, second) = (offered[i].First, offered[i].Second);
            var card = KnownCardAt(offered[i].Place);
            if (offered[i].Code != 0) card.SetId(offered[i].Code);
            card.SelectSeq = i;
            card.OpParam1 = Math.Min(first, second);
            card.OpParam2 = first == second ? 0 : Math.Max(first, second);
            cards.Add(card);
        }
        return cards;
    }

    private void OnSelectCounter(SelectCounter prompt)
    {
        var cards = new List<ClientCard?>();
        var counters = new List<int>();
        foreach (var entry in prompt.Cards)
        {
            cards.Add(CardAt(entry.Place));
            counters.Add(entry.Count);
        }
        foreach (var taken in _ai.OnSelectCounter(prompt.Type, prompt.Amount, cards, counters)) _answer.Short(taken);
    }

    private void OnCardSorting(SortCard prompt)
    {
        var offered = new List<ClientCard>();
        foreach (var entry in prompt.Cards)
        {
            var isOverlay = (entry.Place.Location & CardLocation.Overlay) != 0;
            var card = isOverlay ? new ClientCard(entry.Code, CardLocation.Overlay) : KnownCardAt(entry.Place);
            if (entry.Code != 0) card.SetId(entry.Code);
            offered.Add(card);
        }
        var sorted = _ai.OnCardSorting(offered);
        foreach (var card in offered) _answer.Byte(Math.Max(sorted.IndexOf(card), 0));
    }
}
