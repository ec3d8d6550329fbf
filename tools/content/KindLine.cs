using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>Reads a card's second line, such as "Effect Tuner, Fire, Pyro, Level 3, 1200/800".</summary>
internal static class KindLine
{
    private const CardType NeedsNoKind = CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link | CardType.Ritual | CardType.Token;

    // Words that people write, where the bits have other names.
    private static readonly Dictionary<string, string> OtherNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Gemini"] = nameof(CardType.Dual),
        ["Illusion"] = nameof(CardRace.Illustion),
        ["Psychic"] = nameof(CardRace.Psycho),
        ["WingedBeast"] = nameof(CardRace.WindBeast),
    };

    private static readonly Dictionary<char, CardLinkMarker> Arrows = new()
    {
        ['↖'] = CardLinkMarker.TopLeft, ['↑'] = CardLinkMarker.Top, ['↗'] = CardLinkMarker.TopRight,
        ['←'] = CardLinkMarker.Left, ['→'] = CardLinkMarker.Right,
        ['↙'] = CardLinkMarker.BottomLeft, ['↓'] = CardLinkMarker.Bottom, ['↘'] = CardLinkMarker.BottomRight,
    };

    /// <summary>Fills the card's numbers. The result is what is wrong with the line, or none.</summary>
    public static string? Read(string line, Card card)
    {
        var parts = line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        foreach (var word in parts.FirstOrDefault("").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Word<CardType>(word, out var bit)) return $"\"{word}\" is no kind of card";
            card.Type |= (int)bit;
        }
        // A normal spell is one without any other kind.
        if (card.HasAnyType(CardType.Spell, CardType.Trap)) card.Type &= ~(int)CardType.Normal;
        else card.Type |= (int)CardType.Monster;
        foreach (var part in parts.Skip(1))
        {
            if (!ReadPart(part, card)) return $"\"{part}\" says nothing about a card";
        }
        return card.HasType(CardType.Monster) ? Missing(card, parts) : null;
    }

    private static bool ReadPart(string part, Card card)
    {
        if (Word<CardAttribute>(part, out var attribute)) card.Attribute = (int)attribute;
        else if (Word<CardRace>(part, out var race)) card.Race = unchecked((int)race);
        else return part.Split(' ') switch
        {
            ["Level" or "Rank", var level] => Number(level, out card.Level),
            ["Link", var rating, var markers] => Number(rating, out card.Level) && ReadMarkers(markers, card),
            ["Link", var markers] => ReadMarkers(markers, card),
            ["Scale", var scales] => ReadScales(scales, card),
            [var values] => ReadValues(values, card),
            _ => false,
        };
        return true;
    }

    private static bool ReadMarkers(string arrows, Card card)
    {
        foreach (var arrow in arrows)
        {
            if (!Arrows.TryGetValue(arrow, out var marker)) return false;
            card.LinkMarker |= (int)marker;
        }
        if (card.Level == 0) card.Level = card.GetLinkCount();
        return true;
    }

    private static bool ReadScales(string text, Card card)
    {
        var scales = text.Split('/');
        return Number(scales[0], out card.LScale) && Number(scales[^1], out card.RScale) && scales.Length <= 2;
    }

    private static bool ReadValues(string text, Card card)
    {
        var values = text.Split('/');
        return Value(values[0], out card.Attack) && (values.Length == 1 || Value(values[1], out card.Defense)) && values.Length <= 2;
    }

    private static string? Missing(Card card, string[] parts)
    {
        if (!card.HasAnyType(CardType.Normal, CardType.Effect) && !card.HasType(NeedsNoKind)) return "a monster is Normal or Effect";
        if (card.Attribute == 0) return "the attribute is missing";
        if (card.Race == 0) return "the race is missing";
        if (card.HasType(CardType.Link) != (card.LinkMarker != 0)) return "link monsters, and no others, have arrows";
        if (card.HasType(CardType.Pendulum) != Says("Scale")) return "pendulum monsters, and no others, have a scale";
        var level = card.GetLevelType().ToString();
        return Says(level) ? null : $"the {level.ToLowerInvariant()} is missing";

        bool Says(string word) => parts.Any(part => part.StartsWith(word + " ", StringComparison.Ordinal));
    }

    private static bool Word<T>(string text, out T value) where T : struct, Enum
    {
        var name = text.Replace(" ", "").Replace("-", "");
        return Enum.TryParse(OtherNames.GetValueOrDefault(name, name), ignoreCase: true, out value) && char.IsLetter(text[0]);
    }

    private static bool Number(string text, out int number) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private static bool Value(string text, out int value)
    {
        if (text != "?") return Number(text, out value);
        value = Card.UNKNOWN_BATTLE_VALUE;
        return true;
    }
}
