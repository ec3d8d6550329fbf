using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    /// <summary>Moves cards from the deck to the hand as unknown cards. Their codes come with the next update of the hand.</summary>
    private void OnDraw(Draw draw)
    {
        var player = GetLocalPlayer(draw.Player);
        var field = _duel.Fields[player];
        for (var i = 0; i < draw.Cards.Length; i++)
        {
            field.Deck.RemoveAt(field.Deck.Count - 1);
            field.Hand.Add(field.NewCard(0, CardLocation.Hand));
        }
        Tell($"({player} draw {draw.Cards.Length} card)");
        _ai.OnDraw(player);
    }

    private void OnShuffleDeck(ShuffleDeck shuffle)
    {
        foreach (var card in FieldOf(shuffle.Player).Deck) card.SetId(0);
    }

    private void OnShuffleHand(ShuffleHand shuffle) => Rename(FieldOf(shuffle.Player).Hand, shuffle.Cards);

    private void OnShuffleExtra(ShuffleExtra shuffle) =>
        Rename(FieldOf(shuffle.Player).ExtraDeck.FindAll(card => !card.IsFaceup()), shuffle.Cards);

    private static void Rename(List<ClientCard> cards, ReadOnlySpan<int> codes)
    {
        for (var i = 0; i < cards.Count; i++) cards[i].SetId(codes[i]);
    }

    /// <summary>Moves shuffled face-down cards to their new zones and forgets their codes, as nobody knows which is which any more.</summary>
    private void OnShuffleSetCard(ShuffleSetCard shuffle)
    {
        var before = new List<ClientCard?>();
        foreach (var place in shuffle.Before)
        {
            var card = CardAt(place);
            card?.SetId(0);
            before.Add(card);
        }
        for (var i = 0; i < shuffle.After.Length; i++)
        {
            var place = shuffle.After[i];
            if (CardAt(place) == null) continue;
            var field = FieldOf(place.Controller);
            var zones = place.Location == CardLocation.MonsterZone ? field.MonsterZone : field.SpellZone;
            zones[place.Sequence] = before[i];
        }
    }

    private void OnSwapGraveDeck(SwapGraveDeck swap)
    {
        var field = FieldOf(swap.Player);
        var (deck, grave) = (field.Deck.ToList(), field.Graveyard.ToList());
        field.Deck.Clear();
        field.Graveyard.Clear();
        foreach (var card in grave)
        {
            var isExtra = card.IsExtraCard();
            card.Location = isExtra ? CardLocation.Extra : CardLocation.Deck;
            if (isExtra) card.Position = CardPosition.FaceDown;
            else card.Sequence = field.Deck.Count;
            (isExtra ? field.ExtraDeck : field.Deck).Add(card);
        }
        foreach (var card in deck)
        {
            card.Location = CardLocation.Grave;
            field.Graveyard.Add(card);
        }
    }

    private void OnTagSwap(TagSwap swap)
    {
        var field = FieldOf(swap.Player);
        field.IsShared = true;
        Refill(field, field.Deck, new int[swap.Deck], CardLocation.Deck);
        Refill(field, field.ExtraDeck, swap.Extra, CardLocation.Extra);
        Refill(field, field.Hand, swap.Hand, CardLocation.Hand);
    }

    private static void Refill(ClientField field, List<ClientCard> pile, ReadOnlySpan<int> codes, CardLocation location)
    {
        pile.Clear();
        foreach (var code in codes) pile.Add(field.NewCard(code & int.MaxValue, location));
    }

    private void OnConfirmCards(ConfirmCards confirm)
    {
        foreach (var shown in confirm.Cards)
        {
            if (shown.Code <= 0) continue;
            var card = KnownCardAt(shown.Place);
            card.SetId(shown.Code);
            Tell($"(Confirm {GetLocalPlayer(shown.Place.Controller)}'s {shown.Place.Location} card: {NameOf(card)})");
        }
    }
}
