using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>Turns a deck written with card names into a deck file.</summary>
internal sealed class DeckText(CardIndex cards, List<ContentException> problems)
{
    public string Build(string file, string text)
    {
        var deck = new Deck();
        var inSide = false;
        foreach (var (source, line) in ContentText.Blocks(file, text).SelectMany(block => block))
        {
            if (line == "side") inSide = true;
            else if (line.Split(':', 2, StringSplitOptions.TrimEntries) is [var key, var value] && key is not [>= '0' and <= '9', ..])
                ReadField(deck, key, value, source);
            else AddCards(deck, inSide, line, source);
        }
        FillShowcase(deck);
        if (deck.Main.Count is < 40 or > 60) problems.Add(new SourceLine(file, 1).Problem($"the main deck holds {deck.Main.Count} cards"));
        return deck.GetZDK();
    }

    /// <summary>Fills a showcase that names fewer than three cards with the first others of the main deck.</summary>
    private static void FillShowcase(Deck deck)
    {
        var named = deck.Pickup.FindAll(code => code != 0);
        if (named.Count > 0) deck.Pickup = [.. named.Concat(deck.Main.Except(named)).Concat([0, 0]).Take(3)];
    }

    private void AddCards(Deck deck, bool inSide, string line, SourceLine source)
    {
        if (line.Split(' ', 2) is not [var number, var name] || !int.TryParse(number, CultureInfo.InvariantCulture, out var count) || count is < 1 or > 3)
            problems.Add(source.Problem("expected one to three copies and a card's name"));
        else if (CardNamed(name, source) is { } card)
            (inSide ? deck.Side : card.IsExtraCard() ? deck.Extra : deck.Main).AddRange(Enumerable.Repeat(card.Id, count));
    }

    private void ReadField(Deck deck, string key, string value, SourceLine source)
    {
        if (key == "showcase")
        {
            var shown = value.Split(';', StringSplitOptions.TrimEntries).Select(name => CardNamed(name, source)?.Id ?? 0);
            deck.Pickup = [.. shown.Concat([0, 0, 0]).Take(3)];
            return;
        }
        if (!int.TryParse(value, CultureInfo.InvariantCulture, out var item)) problems.Add(source.Problem("an item is named by its number"));
        switch (key)
        {
            case "case": deck.Case = item; break;
            case "protector": deck.Protector = item; break;
            case "field": deck.Field = item; break;
            case "grave": deck.Grave = item; break;
            case "stand": deck.Stand = item; break;
            case "mate": deck.Mate = item; break;
            default: problems.Add(source.Problem($"\"{key}\" is unknown")); break;
        }
    }

    private Card? CardNamed(string name, SourceLine source)
    {
        if (cards.Find(name) is { } entry) return entry.Card;
        problems.Add(source.Problem($"there is no card \"{name}\""));
        return null;
    }
}
