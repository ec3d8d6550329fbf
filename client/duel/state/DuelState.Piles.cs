using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Drawing, shuffling and revealing.</content>
public sealed partial class DuelState
{
    private void Draw(Draw draw)
    {
        var side = SideOf(draw.Player);
        ES_hint = Loc.Text(side == 0 ? "You draw" : "Your opponent draws");
        var handSize = Cards.GetLocationCardCount(CardLocation.Hand, side);
        var deck = Cards.GCS_GetLocationCards(side, CardLocation.Deck);
        var drawn = new List<GameCard>();
        for (var i = 1; i <= draw.Cards.Length; i++)
            drawn.Add(i <= deck.Count ? deck[^i] : Cards.GCS_Create(new GPS(side, CardLocation.Deck, 0, CardPosition.FaceDownAttack)));
        SetCodes(drawn, draw.Cards);
        MoveCards([.. drawn.Select((card, i) => (card, new GPS(side, CardLocation.Hand, handSize + i)))]);
    }

    /// <summary>Known cards only change their numbers, so that nothing moves on the table. Others are forgotten.</summary>
    private void Shuffle(ShuffleHand shuffle)
    {
        var left = Cards.GCS_GetLocationCards(SideOf(shuffle.Player), CardLocation.Hand);
        var known = new List<GameCard>();
        foreach (var code in shuffle.Cards)
            if (left.Find(card => card.data.Id > 0 && card.data.Id == (code & ~Rules.Messages.Draw.Shown)) is { } card && left.Remove(card)) known.Add(card);
        if (left.Count > 0 || known.Count < shuffle.Cards.Length)
        {
            ForgetPile(shuffle.Player, CardLocation.Hand, shuffle.Cards);
            return;
        }
        foreach (var (i, card) in known.Index()) card.p = card.p with { sequence = i };
        Cards.ArrangeCards();
    }

    private void Shuffle(ShuffleExtra shuffle)
    {
        var hidden = Cards.GCS_GetLocationCards(SideOf(shuffle.Player), CardLocation.Extra).FindAll(card => !card.p.IsFaceUp);
        foreach (var card in hidden) card.EraseData();
        Cards.Move([.. hidden.Select((card, i) => (card, card.p with { sequence = i }))]);
        SetCodes(hidden, shuffle.Cards);
    }

    private void ForgetPile(int player, CardLocation pile, ReadOnlySpan<int> newCodes)
    {
        change.Cards.AddRange(Cards.GCS_GetLocationCards(SideOf(player), pile));
        foreach (var card in change.Cards) card.EraseData();
        SetCodes(change.Cards, newCodes);
    }

    private void Shuffle(ShuffleSetCard shuffle)
    {
        var moves = new List<(GameCard, GPS)>();
        for (var i = 0; i < shuffle.Before.Length; i++)
        {
            if (Find(shuffle.Before[i]) is not { } card) continue;
            card.EraseData();
            moves.Add((card, shuffle.After[i].IsNowhere ? card.p with { reason = 0 } : Checked(shuffle.After[i])));
        }
        MoveCards(moves);
    }

    private void SwapGraveAndDeck(SwapGraveDeck swap)
    {
        var side = SideOf(swap.Player);
        var grave = Cards.GCS_GetLocationCards(side, CardLocation.Grave);
        MoveCards(
        [
            .. Pile(Cards.GCS_GetLocationCards(side, CardLocation.Deck), CardLocation.Grave, CardPosition.FaceUpAttack),
            .. Pile(grave.FindAll(card => !card.data.IsExtraCard()), CardLocation.Deck, CardPosition.FaceDownAttack),
            .. grave.Where(card => card.data.IsExtraCard()).Select(card => (card, new GPS(side, CardLocation.Extra, 0, CardPosition.FaceDownAttack))),
        ]);

        IEnumerable<(GameCard, GPS)> Pile(List<GameCard> cards, CardLocation to, CardPosition position) =>
            cards.Select((card, i) => (card, new GPS(side, to, i, position)));
    }

    private void ReverseDecks()
    {
        deckReserved = !deckReserved;
        foreach (var card in Cards)
            if (card.p.location == CardLocation.Deck) card.p = card.p with { sequence = -card.p.sequence };
        Cards.ArrangeCards();
    }

    private void Reveal(DeckTop top) => Found(Cards.FromDeckTop(SideOf(top.Player), top.Depth))?.SetCode(top.Code & ~Rules.Messages.Draw.Shown);

    private void Reveal(ConfirmDecktop top)
    {
        var side = SideOf(top.Player);
        for (var i = 0; i < top.Cards.Length; i++) Found(Cards.FromDeckTop(side, i))?.SetCode(top.Cards[i].Code);
    }

    private void Reveal(ConfirmCards shown)
    {
        foreach (var entry in shown.Cards) Find(entry.Place)?.SetCode(entry.Code);
    }

    private static void SetCodes(List<GameCard> cards, ReadOnlySpan<int> codes)
    {
        for (var i = 0; i < Math.Min(cards.Count, codes.Length); i++) cards[i].SetCode(codes[i] & ~Rules.Messages.Draw.Shown);
    }
}
