/*
 * Turns the text of a tune into a Tune, line by line. Read makes a new reader for each text, and
 * its fields gather what the lines say. Up to the first line in square brackets they set the head
 * and name the voices; after it, they add bars to the section opened last. Voices must therefore
 * come before their bars, while "start" and "round" may name sections further down, since these
 * are looked up after the last line.
 */
using System.Globalization;

namespace Corvane3.Media.Synth;

/// <summary>Reads a tune from its text; the README beside the tunes tells how one is written.</summary>
internal sealed class TuneReader
{
    private readonly Dictionary<string, Voice> voices = [];
    private readonly Dictionary<string, Section> sections = [];
    private readonly Dictionary<string, string[]> lists = [];
    private float tempo = 90, room = 0.3f;
    private int beats = 4;
    /// <summary>
    /// Null while the head is read. Once set it stays set, so a head word after the first section
    /// is taken for a voice's name.
    /// </summary>
    private Section? section;

    public static Tune Read(string name, string text)
    {
        var reader = new TuneReader();
        var number = 0;
        try
        {
            foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
            {
                // Counted before blank lines and remarks are skipped, so that the number in an
                // error fits the text.
                number++;
                if (line.Length > 0 && line[0] != '#') reader.Line(line);
            }
            // "for" must have been given, or the lookup throws and the last line is blamed;
            // "start" and "round" may be missing and are then empty.
            return new Tune(name, reader.tempo, reader.beats, reader.room, reader.lists["for"], reader.Sections("start"), reader.Sections("round"));
        }
        catch (Exception problem) when (problem is FormatException or KeyNotFoundException)
        {
            throw new FormatException($"{name}, line {number}: {problem.Message}");
        }
    }

    private void Line(string line)
    {
        if (line[0] == '[')
        {
            section = ReadSection(line[1..].Split([']', ' '], StringSplitOptions.RemoveEmptyEntries));
            sections.Add(section.Name, section);
            return;
        }
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (section is not null) AddBars(section, words[0], line[words[0].Length..]);
        else Head(words);
    }

    /// <summary>"[name] .6 to 1" grows louder, "[name] .8" stays as it is.</summary>
    private static Section ReadSection(string[] words) => words switch
    {
        [var name] => new Section(name, 1, 1),
        [var name, var loud] => new Section(name, Number(loud), Number(loud)),
        [var name, var from, "to", var to] => new Section(name, Number(from), Number(to)),
        _ => throw new FormatException($"\"{string.Join(' ', words)}\" begins no section"),
    };

    private void Head(string[] words)
    {
        switch (words[0])
        {
            case "tempo": tempo = Number(words[1]); break;
            case "beats": beats = (int)Number(words[1]); break;
            case "room": room = Number(words[1]); break;
            case "for" or "start" or "round": lists[words[0]] = words[1..]; break;
            default: AddVoice(words); break;
        }
    }

    private void AddVoice(string[] words)
    {
        if (words.Length < 2 || Instruments.Find(words[1]) is not { } instrument)
            throw new FormatException($"\"{string.Join(' ', words)}\" names no instrument of {Instruments.Names}");
        // The keys are also the only options allowed: "loud .7 pan -.2" leaves hard at 0.4.
        var values = new Dictionary<string, float> { ["loud"] = 0.5f, ["pan"] = 0, ["hard"] = 0.4f };
        for (var i = 2; i + 1 < words.Length; i += 2)
        {
            if (!values.ContainsKey(words[i])) throw new FormatException($"\"{words[i]}\" means nothing here");
            values[words[i]] = Number(words[i + 1]);
        }
        voices.Add(words[0], new Voice(words[0], instrument, values["loud"], values["pan"], values["hard"]));
    }

    /// <summary>
    /// " | a4 - | % | c5" gives an empty piece, which is dropped, and the bars "a4 -", "a4 -" and
    /// "c5". A further line for the same voice appends, so "%" may repeat a bar from the line
    /// before, but needs one ahead of it.
    /// </summary>
    private void AddBars(Section to, string name, string text)
    {
        if (!voices.TryGetValue(name, out var voice)) throw new FormatException($"nobody is called {name}");
        if (!to.Parts.TryGetValue(voice, out var bars)) to.Parts.Add(voice, bars = []);
        foreach (var bar in text.Split('|', StringSplitOptions.TrimEntries))
        {
            if (bar.Length == 0) continue;
            bars.Add(bar == "%" ? bars[^1] : bar);
        }
    }

    private Section[] Sections(string list) =>
        [.. lists.GetValueOrDefault(list, []).Select(name => sections.GetValueOrDefault(name) ?? throw new FormatException($"there is no section {name}"))];

    /// <summary>
    /// Invariant, so that ".6" reads the same under any language setting.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");
}
