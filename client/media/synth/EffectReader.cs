using System.Globalization;

namespace Corvane3.Media.Synth;

/// <summary>Reads the book of effects: "NAME OTHER_NAME: loudness room .2 | instrument D4 loud .5 at .1 | …".</summary>
internal static class EffectReader
{
    private static readonly Dictionary<string, float> Levels = new() { ["quiet"] = 0.07f, ["soft"] = 0.1f, ["plain"] = 0.14f, ["strong"] = 0.16f };

    public static List<Effect> Read(string text)
    {
        var effects = new List<Effect>();
        var number = 0;
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            try
            {
                effects.AddRange(ReadLine(line));
            }
            catch (FormatException problem)
            {
                throw new FormatException($"line {number}: {problem.Message}");
            }
        }
        return effects;
    }

    private static IEnumerable<Effect> ReadLine(string line)
    {
        var colon = line.IndexOf(':');
        if (colon < 0) throw new FormatException("there is no colon behind the names");
        var parts = line[(colon + 1)..].Split('|', StringSplitOptions.TrimEntries);
        var head = Words(parts[0]);
        if (head.Length == 0 || !Levels.TryGetValue(head[0], out var loudness))
            throw new FormatException($"how loud it is can be said by {string.Join(", ", Levels.Keys)}");
        var room = head.Length == 3 && head[1] == "room" ? Number(head[2]) : 0.12f;
        var layers = parts.Skip(1).Select(ReadLayer).ToArray();
        if (layers.Length == 0) throw new FormatException("nothing plays");
        return Words(line[..colon]).Select(name => new Effect(name, loudness, room, layers));
    }

    private static Layer ReadLayer(string text)
    {
        var words = Words(text);
        if (words.Length < 2) throw new FormatException($"\"{text}\" names no instrument with a tone");
        var instrument = Instruments.Find(words[0]) ?? throw new FormatException($"there is no instrument {words[0]}, only {Instruments.Names}");
        var hertz = Tone(words[1]);
        var note = new Note(hertz, hertz, 0.3f);
        var layer = new Layer(instrument, note);
        if (words.Length % 2 != 0) throw new FormatException($"\"{text}\" has a word without a value");
        for (var i = 2; i < words.Length; i += 2) layer = Set(layer, words[i], words[i + 1]);
        return layer;
    }

    private static Layer Set(Layer layer, string word, string value) => word switch
    {
        "to" => layer with { Note = layer.Note with { To = Tone(value) } },
        "for" => layer with { Note = layer.Note with { Seconds = Number(value) } },
        "hard" => layer with { Note = layer.Note with { Hard = Number(value) } },
        "at" => layer with { At = Number(value) },
        "loud" => layer with { Loud = Number(value) },
        "pan" => layer with { Pan = Number(value) },
        "times" => layer with { Times = (int)Number(value) },
        "every" => layer with { Every = Number(value) },
        "up" => layer with { Up = (int)Number(value) },
        _ => throw new FormatException($"\"{word}\" means nothing here"),
    };

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static float Tone(string text) => Pitch.TryParse(text, out var hertz) ? hertz : throw new FormatException($"\"{text}\" is no tone");

    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");
}
