using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>A pre-loaded answer: it picks the cards that it wants from whatever the prompt offers.</summary>
public sealed class CardSelector
{
    private enum SelectType { Card = 0, Cards = 1, Id = 2, Ids = 3, Location = 4 }

    private readonly SelectType _type;
    private readonly ClientCard? _card;
    private readonly IList<ClientCard> _cards = [];
    private readonly int _id;
    private readonly IList<int> _ids = [];
    private readonly CardLocation _location;

    public CardSelector(ClientCard? card)
    {
        _type = SelectType.Card;
        _card = card;
    }

    public CardSelector(IList<ClientCard> cards)
    {
        _type = SelectType.Cards;
        _cards = cards;
    }

    public CardSelector(int cardId)
    {
        _type = SelectType.Id;
        _id = cardId;
    }

    public CardSelector(IList<int> ids)
    {
        _type = SelectType.Ids;
        _ids = ids;
    }

    public CardSelector(CardLocation location)
    {
        _type = SelectType.Location;
        _location = location;
    }

    /// <summary>The code of the card whose table row pre-loaded this answer.</summary>
    internal int Owner { get; set; }

    internal bool WasAsked { get; set; }

    /// <summary>True if none of the wanted cards is on offer. The code 0 stands for any card.</summary>
    internal bool Misses(IList<ClientCard> cards) => (_type != SelectType.Id || _id != 0) && !Wanted(cards).Any();

    /// <summary>The wanted cards among the offered ones, filled up to the minimum and cut at the maximum.</summary>
    public IList<ClientCard> Select(IList<ClientCard> cards, int min, int max)
    {
        var result = Wanted(cards).Distinct().ToList();
        foreach (var card in cards)
        {
            if (result.Count >= min) break;
            if (!result.Contains(card)) result.Add(card);
        }
        if (result.Count > max) result.RemoveRange(max, result.Count - max);
        return result;
    }

    private IEnumerable<ClientCard> Wanted(IList<ClientCard> cards) => _type switch
    {
        SelectType.Card => cards.Where(card => card == _card),
        SelectType.Cards => _cards.Where(cards.Contains),
        SelectType.Id => cards.Where(card => card.IsCode(_id)),
        SelectType.Ids => _ids.SelectMany(id => cards.Where(card => card.IsCode(id))),
        _ => cards.Where(card => card.Location == _location),
    };
}
