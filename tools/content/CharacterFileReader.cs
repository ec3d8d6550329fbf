using System.Globalization;
using Kestrel.Services;

namespace Corvane3.Tools.Content;

/// <summary>Reads one file of content/characters.</summary>
internal sealed class CharacterFileReader(List<ContentException> problems)
{
    /// <summary>What the duel protocol has room for.</summary>
    private const int MaxNameLength = 19;

    private const int Houses = 16;

    public CharacterEntry? Read(string file, string text)
    {
        if (ContentText.Blocks(file, text).SelectMany(block => block).ToList() is not [var (source, name), .. var fields])
        {
            problems.Add(new SourceLine(file, 1).Problem("a character begins with its names"));
            return null;
        }
        var character = new CharacterEntry(Path.GetFileNameWithoutExtension(file), source, BilingualText.Parse(name));
        foreach (var (at, line) in fields)
        {
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var key, var value] || !TryReadField(character, key, value, at))
                problems.Add(at.Problem("expected en:, zh:, look:, house:, number:, difficulty: WORD WINS, level:, brain:, knob: NAME = NUMBER or deck:"));
        }
        problems.AddRange(Faults(character).Select(source.Problem));
        return character;
    }

    private static bool TryReadField(CharacterEntry character, string key, string value, SourceLine source)
    {
        switch (key)
        {
            case "en": character.Bio = character.Bio with { English = value }; break;
            case "zh": character.Bio = character.Bio with { Chinese = value }; break;
            case "look": character.Look = value.Split(' ', StringSplitOptions.RemoveEmptyEntries); break;
            case "house": character.House = int.TryParse(value, CultureInfo.InvariantCulture, out var house) ? house : 0; break;
            case "number": character.Number = value; break;
            case "difficulty" when value.Split(' ') is [var word, var count] && int.TryParse(count, CultureInfo.InvariantCulture, out var wins):
                (character.Difficulty, character.Wins) = (word, wins);
                break;
            case "level": character.Level = value; break;
            case "brain": character.Brain = value; break;
            case "knob" when value.Split('=', StringSplitOptions.TrimEntries) is [var knob, var text]
                && float.TryParse(text, CultureInfo.InvariantCulture, out var number):
                character.Knobs[knob] = number;
                break;
            case "deck" when value.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var copyOf]:
                character.Decks.Add((name.Contains('/') ? name : $"{StarterDecks.OpponentsGroup}/{name}", copyOf, source));
                break;
            case "deck": character.Decks.Add((value, null, source)); break;
            default: return false;
        }
        return true;
    }

    private static IEnumerable<string> Faults(CharacterEntry character)
    {
        var (english, chinese) = character.Name;
        if (english == chinese) yield return "the name is missing in one language";
        if (english.Length > MaxNameLength || (english + chinese).IndexOfAny(['\'', '"']) >= 0)
            yield return $"a name has at most {MaxNameLength} letters and no quotes";
        if (character.Bio.English == "" || character.Bio.Chinese == "") yield return "the biography is missing in one language";
        if (character.Look.Length == 0) yield return "the look is missing";
        if (character.House is < 1 or > Houses) yield return $"the house is a number from 1 to {Houses}";
        if (character.Number is { } number && Characters.SeriesIndexOf(number) < 0) yield return "the number has four digits and begins with 0";
        if (!CharacterWriter.Difficulties.Contains(character.Difficulty)) yield return "the difficulty is easy, normal or hard, and a number of wins";
        if (!CharacterWriter.Difficulties.Contains(character.Level)) yield return "the level is easy, normal or hard";
        if (character.Decks.Count == 0) yield return "a character owns at least one deck";
    }
}
