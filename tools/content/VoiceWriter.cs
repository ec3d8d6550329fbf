using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Content;

/// <summary>Writes a character's voice table, and for each language the file that is both corpus and subtitles.</summary>
internal sealed class VoiceWriter(string dataFolder, VoiceScript stock, IReadOnlyList<string> languages)
{
    /// <summary>A chant also comes before a monster's own line. Pattern 0 would be the only label ever played of its sub-category.</summary>
    private const int ChantPattern = 1, PlainPattern = 2;

    private static readonly VoiceTimbre PlainTimbre = new(Pitch: 170, Size: 1, Pace: 8, Lilt: 4, Breath: 0.15f);
    private static readonly JsonSerializerOptions Options = new(Json.Options)
    {
        WriteIndented = false,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    public void Write(string number, VoiceScript own)
    {
        var lines = Labeled(number, own, isStock: false).Concat(Labeled(number, stock, isStock: true)).ToList();
        var table = new Dictionary<string, object> { [nameof(VoicesData.Timbre)] = own.Timbre ?? PlainTimbre };
        foreach (var category in lines.Where(entry => !entry.Line.IsForBubbles).GroupBy(entry => TableEntryOf(entry.Line)))
            table[category.Key] = new VoiceInfoEntry { rawKvp = new(category.ToDictionary(entry => entry.Label, VoiceInfo? (entry) => InfoOf(entry))) };
        Save(VoiceFiles.TablePath(number), table);
        foreach (var language in languages)
        {
            var parts = lines.ToDictionary(entry => $"{entry.Label}_0", LineInfo? (entry) => PartOf(entry, language));
            Save(VoiceFiles.SubtitlePath(number, language), new LinesData { info = parts });
        }
    }

    private static string TableEntryOf(VoiceScript.Line line) => $"{line.Event.Category}{(line.Opponent is null ? "" : VoicesData.SpecialSuffix)}";

    /// <summary>Lines are counted within their event, so that a new one changes few labels: peers and recordings name lines by them.</summary>
    private static IEnumerable<Entry> Labeled(string number, VoiceScript script, bool isStock) =>
        script.Lines.GroupBy(line => $"V{number}_{(int)line.Event.Category:00}_{line.Event.Sub:00}_{(isStock ? "s" : "")}{SeriesOf(line)}")
            .SelectMany(same => same.Select((line, index) => new Entry($"{same.Key}{index:00}", line, isStock)));

    /// <summary>Lines about a card or to a character are counted apart, and again those that only bubbles show.</summary>
    private static string SeriesOf(VoiceScript.Line line) => line.Card is null && line.Opponent is null ? "" : line.IsForBubbles ? "b" : "a";

    private static VoiceInfo InfoOf(Entry entry) => new()
    {
        shortName = entry.Label,
        situations = entry.Line.Situations,
        subCategoryIndex = entry.Line.Event.Sub,
        patternIndex = entry.Line.Event is { Category: VoiceController.Category.Summon, IsShout: true } ? ChantPattern : PlainPattern,
        cards = CardsOf(entry.Line),
        duelists = DuelistsOf(entry.Line),
    };

    private static LineInfo PartOf(Entry entry, string language) => new()
    {
        text = entry.Line.Text.In(language),
        face = entry.Line.Event.Face,
        frame = entry.Line.Event.IsShout ? 1 : 0,
        stock = entry.IsStock,
        card = CardsOf(entry.Line),
        duelist = DuelistsOf(entry.Line),
    };

    private static int[]? CardsOf(VoiceScript.Line line) => line.Card is { } card ? [card.EditionId] : null;

    private static int[]? DuelistsOf(VoiceScript.Line line) => line.Opponent is { } number ? [number] : null;

    private void Save<T>(string path, T record) => SafeFile.WriteText(Path.Combine(dataFolder, path), JsonSerializer.Serialize(record, Options));

    private sealed record Entry(string Label, VoiceScript.Line Line, bool IsStock);
}
