using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

public sealed partial class Duel
{
    public ClientCard? GetCard(int player, CardLocation loc, int seq) => GetCard(player, loc, seq, 0);

    /// <summary>The card at a place. For an Xyz material it is a new object each time, as the model keeps only the codes.</summary>
    public ClientCard? GetCard(int player, CardLocation loc, int seq, int subSeq)
    {
        if (player is < 0 or > 1) return null;
        var cards = CardsAt(player, loc & ~CardLocation.Overlay);
        if (cards == null || seq < 0 || seq >= cards.Count) return null;
        var card = cards[seq];
        if (card == null || (loc & CardLocation.Overlay) == 0) return card;
        return subSeq >= 0 && subSeq < card.Overlays.Count
            ? new ClientCard(card.Overlays[subSeq], CardLocation.Overlay, 0, 0)
            : null;
    }

    /// <summary>The cards or zones at a location; null if it has no cards of its own.</summary>
    public IReadOnlyList<ClientCard?>? CardsAt(int player, CardLocation loc) =>
        (IReadOnlyList<ClientCard?>?)ZonesAt(player, loc) ?? PileAt(player, loc);

    public void AddCard(CardLocation loc, int cardId, int player, int seq, CardPosition pos) =>
        AddCard(loc, new ClientCard(cardId, loc, seq, pos) { Owner = player }, player, seq, pos, cardId);

    /// <summary>Adds a card to a pile at this index, or puts it into a zone.</summary>
    public void AddCard(CardLocation loc, ClientCard card, int player, int seq, CardPosition pos, int id)
    {
        card.Sequence = seq;
        card.Location = loc;
        card.Position = pos;
        card.Controller = player;
        card.SetId(id);
        if (ZonesAt(player, loc) is { } zones) zones[seq] = card;
        else if (PileAt(player, loc) is { } pile) pile.Insert(Math.Clamp(seq, 0, pile.Count), card);
    }

    /// <summary>Removes the card from a pile, or clears the zone, whatever it holds.</summary>
    public void RemoveCard(CardLocation loc, ClientCard? card, int player, int seq)
    {
        if (ZonesAt(player, loc) is { } zones) zones[seq] = null;
        else if (card != null) PileAt(player, loc)?.Remove(card);
    }

    private ClientCard?[]? ZonesAt(int player, CardLocation loc) => loc switch
    {
        CardLocation.MonsterZone => Fields[player].MonsterZone,
        CardLocation.SpellZone => Fields[player].SpellZone,
        _ => null,
    };

    private List<ClientCard>? PileAt(int player, CardLocation loc) => loc switch
    {
        CardLocation.Deck => Fields[player].Deck,
        CardLocation.Hand => Fields[player].Hand,
        CardLocation.Grave => Fields[player].Graveyard,
        CardLocation.Removed => Fields[player].Banished,
        CardLocation.Extra => Fields[player].ExtraDeck,
        _ => null,
    };
}
