using System.Globalization;
using System.Text.RegularExpressions;

namespace Corvane3.Tools.Content;

/// <summary>Reads the cards of one file of content/cards.</summary>
internal sealed partial class CardFileReader(SetNames sets, List<ContentException> problems)
{
    public List<CardEntry> Read(string file, string text)
    {
        var cards = new List<CardEntry>();
        foreach (var block in ContentText.Blocks(file, text))
        {
            if (ReadCard(block, cards) is { } card) cards.Add(card);
        }
        return cards;
    }

    private CardEntry? ReadCard(List<(SourceLine Source, string Text)> block, List<CardEntry> before)
    {
        var (source, first) = block[0];
        var head = Head().Match(first);
        if (!head.Success) return Fail("a card begins with its code and names: [code] English | 中文");

        var card = new CardEntry(source);
        card.Card.Id = int.Parse(head.Groups["code"].ValueSpan, CultureInfo.InvariantCulture);
        card.Card.Ot = 3;
        var fields = 1;
        if (head.Groups["print"].Success)
        {
            var original = before.Find(other => other.Card.Id == int.Parse(head.Groups["print"].ValueSpan, CultureInfo.InvariantCulture));
            if (original == null) return Fail("another print stands below its card, in the same file");
            MakePrint(card, original);
        }
        else
        {
            card.Name = BilingualText.Parse(head.Groups["names"].Value);
            if (block.Count < 2) return Fail("the line on the card's kind is missing");
            if (KindLine.Read(block[1].Text, card.Card) is { } wrong) problems.Add(block[1].Source.Problem(wrong));
            fields = 2;
        }

        foreach (var (line, text) in block.Skip(fields))
        {
            if (text.Split(':', 2) is not [var key, var value]) problems.Add(line.Problem("expected \"name: value\""));
            else if (ReadField(card, key.Trim(), value.Trim(), line) is { } wrong) problems.Add(line.Problem(wrong));
        }
        return card;

        CardEntry? Fail(string message)
        {
            problems.Add(source.Problem(message));
            return null;
        }
    }

    private static void MakePrint(CardEntry card, CardEntry original)
    {
        var code = card.Card.Id;
        original.Card.CloneTo(card.Card);
        card.Card.LinkMarker = original.Card.LinkMarker;
        card.Card.Id = code;
        card.Card.Alias = original.Card.Id;
        card.Name = original.Name;
        card.Text = original.Text;
        card.Materials = original.Materials;
        card.ScaleText = original.ScaleText;
        card.Hints.AddRange(original.Hints);
    }

    private string? ReadField(CardEntry card, string key, string value, SourceLine line)
    {
        switch (key)
        {
            case "en": card.Text = card.Text with { English = value }; break;
            case "zh": card.Text = card.Text with { Chinese = value }; break;
            case "scale en": card.ScaleText = card.ScaleText with { English = value }; break;
            case "scale zh": card.ScaleText = card.ScaleText with { Chinese = value }; break;
            case "materials": card.Materials = BilingualText.Parse(value); break;
            case "hint": card.Hints.Add(BilingualText.Parse(value)); break;
            case "sets": return ReadSets(card, value);
            case "does": return ReadCategories(card, value);
            case "related": card.Related.AddRange(value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)); break;
            case "number": card.Number = value; break;
            case "maximum": card.MaximumAttack = value; break;
            case "alias": return int.TryParse(value, CultureInfo.InvariantCulture, out card.Card.Alias) ? null : "an alias is a code";
            case "edition":
                if (!int.TryParse(value, CultureInfo.InvariantCulture, out var id)) return "an edition's id is a number";
                card.EditionId = id;
                break;
            case "pool": return ReadPool(card, value);
            case "pack":
                if (value.Split(' ', 2) is not [var number, var rarity]) return "expected the number in the pack and the rarity";
                card.Prints.Add(new CardEntry.Print(number, rarity.Trim(), line));
                break;
            default: return $"\"{key}\" is unknown";
        }
        return null;
    }

    private string? ReadSets(CardEntry card, string value)
    {
        var names = value.Split(',', StringSplitOptions.TrimEntries);
        if (names.Length > 4) return "a card belongs to four sets at most";
        for (var i = 0; i < names.Length; i++)
        {
            if (sets.CodeOf(names[i]) is not { } code) return $"strings.conf has no set \"{names[i]}\"";
            card.Card.Setcode |= (long)code << i * 16;
        }
        return null;
    }

    private string? ReadCategories(CardEntry card, string value)
    {
        foreach (var name in value.Split(',', StringSplitOptions.TrimEntries))
        {
            if (sets.CategoryOf(name) is not { } bit) return $"strings.conf has no effect category \"{name}\"";
            card.Card.Category |= 1L << bit;
        }
        return null;
    }

    private static string? ReadPool(CardEntry card, string value)
    {
        if (!Enum.TryParse<Duel.ArcanSharp.CardPool>(value, out var pool)) return $"\"{value}\" is no card pool";
        card.Card.Ot = (int)pool;
        return null;
    }

    [GeneratedRegex(@"^\[(?<code>[0-9]{1,9})\] (= *\[?(?<print>[0-9]{1,9})\]?|(?<names>[^|]+\|.+))$")]
    private static partial Regex Head();
}
