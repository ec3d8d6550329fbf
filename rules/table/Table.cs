using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>The table with both sides. It keeps cards and places in step, and knows no rule beyond that.</summary>
internal sealed class Table
{
    private static readonly CardLocation[] OwnPiles = [CardLocation.Deck, CardLocation.Hand, CardLocation.Extra];

    private readonly Side[] sides = [new(), new()];

    public Side this[int player] => sides[player];

    /// <summary>Null for an empty zone or a place that does not exist.</summary>
    public Card? At(int player, CardLocation location, int sequence)
    {
        if ((uint)player > 1 || sequence < 0) return null;
        var side = sides[player];
        if ((location & CardLocation.Overlay) != 0) return null;
        if ((location & CardLocation.Onfield) != 0)
        {
            var zones = side.Zones(location);
            return sequence < zones.Length ? zones[sequence] : null;
        }
        var pile = side.Pile(location);
        return sequence < pile.Count ? pile[sequence] : null;
    }

    /// <summary>Takes a card from where it lies; what lay behind it in its pile moves up.</summary>
    public void Lift(Card card)
    {
        if (card.Holder is { } holder)
        {
            RemoveFrom(holder.Materials, card);
            card.Holder = null;
        }
        else if (card.IsOnField) sides[card.Controller].Zones(card.Location)[card.Sequence] = null;
        else if (card.Location != 0) RemoveFrom(sides[card.Controller].Pile(card.Location), card);
        card.Location = 0;
    }

    /// <summary>Lays a lifted card into a zone, which has to be free.</summary>
    public void PutInZone(Card card, int player, CardLocation location, int zone)
    {
        ref var place = ref sides[player].Zones(location)[zone];
        if (place is not null) throw new InvalidOperationException($"Zone {zone} of player {player}'s {location} is taken.");
        place = card;
        (card.Controller, card.Location, card.Sequence) = (player, location, zone);
        foreach (var material in card.Materials) material.Controller = player;
    }

    /// <summary>Lays a lifted card on a pile, or under it.</summary>
    public void PutOnPile(Card card, int player, CardLocation location, bool atBottom = false)
    {
        var pile = sides[player].Pile(location);
        pile.Insert(atBottom ? 0 : pile.Count, card);
        (card.Controller, card.Location) = (player, location);
        Renumber(pile, atBottom ? 0 : pile.Count - 1);
    }

    public void PutUnder(Card card, Card holder)
    {
        holder.Materials.Add(card);
        (card.Holder, card.Controller, card.Location) = (holder, holder.Controller, CardLocation.Overlay);
        card.Sequence = holder.Materials.Count - 1;
    }

    /// <summary>Lays a lifted card exactly where it came from.</summary>
    public void PutBack(Card card, in CardPlace place, Card? holder)
    {
        if ((place.Location & CardLocation.Onfield) != 0) PutInZone(card, place.Controller, place.Location, place.Sequence);
        else
        {
            var pile = holder?.Materials ?? sides[place.Controller].Pile(place.Location);
            pile.Insert(place.Sequence, card);
            (card.Holder, card.Controller, card.Location) = (holder, place.Controller, place.Location);
            Renumber(pile, place.Sequence);
        }
        card.Position = place.Position;
    }

    /// <summary>Lets the partner take over. Cards that wait with a partner have no place on the table.</summary>
    public void TagIn(int player)
    {
        var side = sides[player];
        foreach (var location in OwnPiles)
            foreach (var card in side.Pile(location)) card.Location = 0;
        side.Swap(side.Partner!);
        foreach (var location in OwnPiles)
        {
            foreach (var card in side.Pile(location)) card.Location = location;
            Renumber(side.Pile(location), 0);
        }
    }

    public void Shuffle(List<Card> pile, MtRandom random)
    {
        foreach (var card in pile) card.IsFollowed = false;
        random.Shuffle(CollectionsMarshal.AsSpan(pile));
        Renumber(pile, 0);
    }

    public static void Reverse(List<Card> pile)
    {
        pile.Reverse();
        Renumber(pile, 0);
    }

    /// <summary>Puts the face-up cards of an extra deck above the others.</summary>
    public static void PutFaceUpOnTop(List<Card> pile)
    {
        var sorted = pile.OrderBy(card => card.IsFaceUp).ToList();
        pile.Clear();
        pile.AddRange(sorted);
        Renumber(pile, 0);
    }

    public void ExchangeDeckAndGrave(int player)
    {
        var side = sides[player];
        Card[] deck = [.. side.Deck], grave = [.. side.Grave];
        foreach (var card in deck) Move(card, CardLocation.Grave, CardPosition.FaceUpAttack);
        foreach (var card in grave) Move(card, card.Printed.IsExtraCard ? CardLocation.Extra : CardLocation.Deck, CardPosition.FaceDownDefence);

        void Move(Card card, CardLocation to, CardPosition position)
        {
            Lift(card);
            PutOnPile(card, player, to, atBottom: to == CardLocation.Extra);
            card.Position = position;
            card.Set(CardStatus.ProperlySummoned, false);
            card.Moves++;
        }
    }

    private static void RemoveFrom(List<Card> pile, Card card)
    {
        pile.RemoveAt(card.Sequence);
        Renumber(pile, card.Sequence);
    }

    private static void Renumber(List<Card> pile, int from)
    {
        for (var i = from; i < pile.Count; i++) pile[i].Sequence = i;
    }
}
