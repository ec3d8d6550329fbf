/*
 * Keeps the code of the card at each place, brought up to date by the Follow methods and read
 * through CodeAt. Graveyard and banished cards are ordered lists, where taking one out moves those
 * above it down; other places hold one code each. Messages must be followed in the order of the
 * duel, or the places no longer fit.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Follows by a duel's messages which card lies in each zone, graveyard and among the banished. Cards that it cannot know are 0.</summary>
internal sealed class CardTrace
{
    private const CardLocation Piles = CardLocation.Grave | CardLocation.Removed;

    private readonly Dictionary<ShortPlace, int> zones = [];
    private readonly Dictionary<ShortPlace, List<int>> piles = [];

    public int CodeAt(CardPlace place)
    {
        if (!place.IsIn(Piles)) return zones.GetValueOrDefault(place);
        return PileAt(place) is var pile && place.Sequence < pile.Count ? pile[place.Sequence] : 0;
    }

    public void Follow(Move move)
    {
        // Overlay material is not tracked, and taking it for a card in a zone would disturb the
        // entry of that place.
        if (!move.From.IsOverlay) Lift(move.From);
        if (!move.To.IsOverlay) Lay(move.To, move.Code);
    }

    public void Follow(Swap swap) => (zones[swap.First], zones[swap.Second]) = (swap.SecondCode, swap.FirstCode);

    public void Follow(ShuffleSetCard mixed)
    {
        // All codes are read before one is written, since the same zone can stand in both Before
        // and After.
        int[] codes = [.. mixed.Before.ToArray().Select(CodeAt)];
        for (var i = 0; i < codes.Length; i++) zones[mixed.After[i]] = codes[i];
    }

    /// <summary>The graveyard becomes the deck, and the other way round.</summary>
    public void Follow(SwapGraveDeck swap) => piles.Remove(new ShortPlace(swap.Player, CardLocation.Grave, 0));

    private void Lift(CardPlace from)
    {
        if (!from.IsIn(Piles)) zones.Remove(from);
        else if (PileAt(from) is var pile && from.Sequence < pile.Count) pile.RemoveAt(from.Sequence);
    }

    private void Lay(CardPlace to, int code)
    {
        if (!to.IsIn(Piles))
        {
            zones[to] = code;
            return;
        }
        // Unknown cards below are filled in as 0: code 7 laid at sequence 2 of an empty pile gives
        // 0, 0, 7.
        var pile = PileAt(to);
        while (pile.Count < to.Sequence) pile.Add(0);
        pile.Insert(to.Sequence, code);
    }

    private List<int> PileAt(CardPlace place)
    {
        // Sequence 0 stands for the whole pile, so that all its cards lead to the same list.
        var key = new ShortPlace(place.Controller, place.Location, 0);
        return piles.TryGetValue(key, out var pile) ? pile : piles[key] = [];
    }
}
