using Kestrel.Services;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Deck
{
    public const int Legal = 0;
    public const int WrongSize = 1;

    /// <summary>0 for a legal deck, 1 for a wrong size, else the code of the first card that breaks a rule.</summary>
    public int Check(Banlist? ban, bool kelAllowed, bool vesAllowed)
    {
        if (Main.Count is < DeckLimits.MainDeckMin or > DeckLimits.MainDeckMax) return WrongSize;
        if (Extra.Count > DeckLimits.ExtraDeckMax || Side.Count > DeckLimits.SideDeckMax) return WrongSize;

        var counts = new OrderedDictionary<int, int>();
        foreach (var code in Main.Concat(Extra).Concat(Side))
        {
            var card = CardsManager.Get(code);
            AddToCards(counts, card);
            if (!kelAllowed && card.Ot == (int)CardPool.Kel) return code;
            if (!vesAllowed && card.Ot == (int)CardPool.Ves) return code;
            if (card.HasType(CardType.Token)) return code;
        }

        if (ban == null) return Legal;
        foreach (var (code, count) in counts)
        {
            if (ban.GetQuantity(code) < count) return code;
        }
        return Legal;
    }

    /// <summary>
    /// Whether the other deck holds this one's cards, wherever they lie, with main and extra decks of equal size.
    /// More cards in the other's side deck do no harm.
    /// </summary>
    [Contract] public bool Check(Deck deck)
    {
        if (deck.Main.Count != Main.Count || deck.Extra.Count != Extra.Count) return false;
        var others = Count(deck);
        return Count(this).All(card => others.GetValueOrDefault(card.Key) == card.Value);
    }

    public static void AddToCards(IDictionary<int, int> counts, Card card)
    {
        var code = card.Alias == 0 ? card.Id : card.Alias;
        counts[code] = counts.TryGetValue(code, out var count) ? count + 1 : 1;
    }

    private static Dictionary<int, int> Count(Deck deck) =>
        deck.Main.Concat(deck.Extra).Concat(deck.Side).CountBy(code => code).ToDictionary();
}
