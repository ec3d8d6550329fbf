using System.Collections;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>All cards of a duel, found by their places. Piles are always numbered from 0 without gaps, from the bottom up.</summary>
public sealed partial class CardRegistry : IReadOnlyList<GameCard>
{
    /// <summary>More than all piles of both players can hold, since their sequences travel as one byte.</summary>
    private const int MaxCards = 4096;

    /// <summary>
    /// No player has so many cards in one pile, or in the hand and on the field together. A list has a row for each, and in sight each has a model.
    /// </summary>
    private const int MaxTogether = 256;

    private readonly List<GameCard> cards = [];
    private readonly Queue<Action> pendingEvents = [];
    private bool isBatching;
    private int created;

    public event Action<GameCard>? Removed;

    /// <summary>A card's code became known. Unlike the other events it is raised at once.</summary>
    internal event Action<GameCard>? Identified;

    /// <summary>Cards are no longer part of the duel, and nothing in its state may keep them. Raised at once, too.</summary>
    internal event Action? Shrunk;

    public int Count => cards.Count;

    public GameCard this[int index] => cards[index];

    public List<GameCard>.Enumerator GetEnumerator() => cards.GetEnumerator();

    IEnumerator<GameCard> IEnumerable<GameCard>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Throws <see cref="InvalidDataException"/> if a server or a record deals cards without end.</summary>
    public GameCard GCS_Create(GPS place, bool temporary = false)
    {
        if (cards.Count == MaxCards) throw TooManyCards();
        if (!temporary && !place.IsNowhere) ExpectRoom(AreaOf(place), 1);
        var card = new GameCard(this, place, created++, temporary);
        cards.Add(card);
        return card;
    }

    /// <summary>Throws <see cref="InvalidDataException"/> if so many more cards cannot be shown there.</summary>
    private void ExpectRoom((int Controller, CardLocation Pile) area, int count)
    {
        foreach (var card in cards)
            if (!card.IsTemporary && AreaOf(card.p) == area) count++;
        if (count > MaxTogether) throw TooManyCards();
    }

    /// <summary>What is counted together: a player's hand and field, and each pile.</summary>
    private static (int Controller, CardLocation Pile) AreaOf(GPS place) =>
        (place.controller, CardGeometry.ThisLocationShouldHaveModel(place) ? CardLocation.Hand : place.HostLocation);

    private static InvalidDataException TooManyCards() => new("The table has too many cards.");

    /// <summary>The card at a place, or null. A real card wins over a temporary one.</summary>
    public GameCard? GCS_Get(GPS place)
    {
        if (place.IsNowhere) return null;
        GameCard? temporary = null;
        foreach (var card in cards)
        {
            if (!card.p.IsSamePlace(place)) continue;
            if (!card.IsTemporary) return card;
            temporary ??= card;
        }
        return temporary;
    }

    /// <summary>The card that a prompt names, with its code. Where the table has none, a temporary one stands in.</summary>
    public GameCard GetOrStandIn(GPS place, int code)
    {
        var card = GCS_Get(place) ?? GCS_Create(place, temporary: true);
        card.SetCode(code);
        return card;
    }

    /// <summary>The cards of exactly this location, by sequence.</summary>
    public List<GameCard> GCS_GetLocationCards(int controller, CardLocation location) =>
        cards.FindAll(card => !card.IsTemporary && card.p.controller == controller && card.p.location == location);

    /// <summary>The material under a card, by index.</summary>
    public List<GameCard> GCS_GetOverlays(GameCard? host) => host is null || host.p.IsOverlay || host.p.IsNowhere
        ? []
        : GCS_GetLocationCards(host.p.controller, host.p.location | CardLocation.Overlay).FindAll(card => card.p.sequence == host.p.sequence);

    /// <summary>Counts the cards in some places. Material counts only if the mask has the overlay bit.</summary>
    public int GetLocationCardCount(CardLocation mask, int controller)
    {
        var count = 0;
        foreach (var card in cards)
        {
            var place = card.p;
            if (card.IsTemporary || place.controller != controller) continue;
            if (place.IsOverlay ? mask.HasFlag(CardLocation.Overlay) : place.InLocation(mask)) count++;
        }
        return count;
    }

    public int GetMyHandCount() => GetLocationCardCount(CardLocation.Hand, 0);

    [Contract] public int GetOpHandCount() => GetLocationCardCount(CardLocation.Hand, 1);

    /// <summary>The card so many places below the top of a deck, or null.</summary>
    public GameCard? FromDeckTop(int controller, int depth) =>
        GCS_Get(new GPS(controller, CardLocation.Deck, GetLocationCardCount(CardLocation.Deck, controller) - 1 - depth));

    /// <summary>Takes cards out of the duel. From then on nobody targets them.</summary>
    public void RemoveAll(Predicate<GameCard> match)
    {
        var removed = cards.FindAll(match);
        foreach (var card in removed)
        {
            cards.Remove(card);
            card.LeaveDuel();
            Raise(() => Removed?.Invoke(card));
        }
        if (removed.Count == 0) return;
        foreach (var card in cards) card.targets.RemoveAll(static target => target.IsDisposed);
        Shrunk?.Invoke();
    }

    internal void OnIdentified(GameCard card) => Identified?.Invoke(card);

    /// <summary>Holds events back until <see cref="EndBatch"/>, so that no listener sees half a change.</summary>
    internal void BeginBatch() => isBatching = true;

    internal void EndBatch()
    {
        isBatching = false;
        while (pendingEvents.TryDequeue(out var raise)) Raise(raise);
    }

    /// <summary>Listeners are views, and a failing view must not reach the state.</summary>
    internal void Raise(Action raise)
    {
        if (isBatching)
        {
            pendingEvents.Enqueue(raise);
            return;
        }
        try
        {
            raise();
        }
        catch (Exception failure)
        {
            Log.Error("A listener of the duel's cards failed", failure);
        }
    }
}
