using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>The chain.</content>
public sealed partial class DuelState
{
    /// <summary>The kinds of cards that stay in their zone and work from there.</summary>
    private const CardType Staying = CardType.Continuous | CardType.Field | CardType.Equip | CardType.Pendulum;

    /// <summary>The link that resolves has done nothing yet that could be seen.</summary>
    private bool isIdle;

    /// <summary>Whether the table has heard that the link does nothing.</summary>
    public bool IsNegated(int link) => negatedInChain.Contains(link) || Chain.ElementAtOrDefault(link - 1)?.Card.disabledInChain == true;

    /// <summary>Whether a link that has resolved did nothing because its targets had gone or been turned over.</summary>
    public bool HasLostTargets(int link) =>
        isIdle && link == chainSolvingIndex && !IsNegated(link) && Chain.ElementAtOrDefault(link - 1) is { Targets.Count: > 0 } solved
        && solved.Targets.TrueForAll(target => !target.Card.p.IsSamePlace(target.Place) || target.Card.p.IsFaceUp != target.Place.IsFaceUp);

    /// <summary>Adds a link to the chain. A card that the table does not have gets a temporary one, so the links keep their numbers.</summary>
    private void AddLink(Chaining chaining)
    {
        if (Chain.Count == byte.MaxValue) throw new InvalidDataException("The chain is too long: a link's number travels as one byte.");
        var place = Checked(chaining.Place);
        var card = Cards.GetOrStandIn(place, chaining.Code);
        var link = new ChainLink(card, chaining.Code, place.controller, chaining.Description) { IsPlay = TakesItsPlace(card) };
        Chain.Add(link);
        card.wasPlayed = true;
        Sides[place.controller].Activated.Add((link.Code, link.IsPlay ? null : link.Description));
        if (!link.IsPlay && card.usedEffects.Add(link.Description)) card.NotifyChanged();
        ES_hint = Loc.Text("“[?]” is activated", card.data.Name ?? "");
        change.Side = place.controller;
        change.Cards.Add(card);
    }

    /// <summary>Whether a card that stays in its zone comes into play by this link. What it can do from there follows in later ones.</summary>
    private static bool TakesItsPlace(GameCard card) =>
        card.p.location == CardLocation.SpellZone && card.data.HasType(Staying) && !card.wasPlayed && !card.p.IsReason(MoveReason.Effect);

    /// <summary>A link that is marked already is not listed in the change, so that no second marker is shown for it.</summary>
    private void MarkLastLink()
    {
        if (Chain.Count > 0 && !Chain[^1].Card.chains.Contains(Chain.Count)) CardOfLink(Chain.Count)!.chains.Add(Chain.Count);
    }

    private void BeginSolving(int link)
    {
        (chainSolvingIndex, isIdle) = (link, true);
        ResolvingLink = CardOfLink(link) is null ? null : Chain[link - 1];
    }

    private void EndSolving(int link)
    {
        materialCards.Clear();
        ResolvingLink = null;
        CardOfLink(link)?.chains.Remove(link);
    }

    private void Negate(int link)
    {
        if (CardOfLink(link) is not { } card) return;
        negatedInChain.Add(link);
        card.negated = true;
    }

    /// <summary>Marks a link's card as disabled. It is listed in the change only the first time in a chain.</summary>
    private void Disable(int link)
    {
        if (CardOfLink(link) is not { } card) return;
        if (card.disabledInChain) change.Cards.Clear();
        card.disabledInChain = true;
    }

    private void EndChain()
    {
        change.Cards.AddRange(Chain.Select(link => link.Card).Distinct());
        foreach (var card in change.Cards)
        {
            card.negated = card.disabledInChain = false;
            card.chains.Clear();
            card.effectTarget = null;
        }
        ClearChain();
        Cards.RemoveAll(card => card.IsTemporary);
    }

    private void ClearChain()
    {
        Chain.Clear();
        negatedInChain.Clear();
        cardsBeTarget.Clear();
        materialCards.Clear();
        ResolvingLink = null;
        chainSolvingIndex = 0;
    }

    private GameCard? CardOfLink(int link)
    {
        if (link >= 1 && link <= Chain.Count) return Found(Chain[link - 1].Card);
        change.Problems.Add("[Duel]: Chain index overflow.");
        return null;
    }
}
