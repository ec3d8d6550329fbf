using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Content;

/// <summary>Writes a character's voice table, and for each language the file that is both corpus and subtitles.</summary>
internal sealed class VoiceWriter(string dataFolder, VoiceScript stock, IReadOnlyList<string> languages)
{
    /// <summary>Pattern 0 would be the only label ever played of its sub-category, and 1 is a chant.</summary>
    private const int PlainPattern = 2;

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
        foreach (var category in lines.Where(entry => !entry.Line.NamesACard).GroupBy(entry => entry.Line.Event.Category))
            table[$"{category.Key}"] = new VoiceInfoEntry { rawKvp = new(category.ToDictionary(entry => entry.Label, VoiceInfo? (entry) => InfoOf(entry))) };
        Save(VoiceFiles.TablePath(number), table);
        foreach (var language in languages)
        {
            var parts = lines.ToDictionary(entry => $"{entry.Label}_0", LineInfo? (entry) => PartOf(entry, language));
            Save(VoiceFiles.SubtitlePath(number, language), new LinesData { info = parts });
        }
    }

    /// <summary>Lines are counted within their event, so that a new one changes few labels: peers and recordings name lines by them.</summary>
    private static IEnumerable<Entry> Labeled(string number, VoiceScript script, bool isStock) =>
        script.Lines.GroupBy(line => line.Event).SelectMany(same => same.Select((line, index) =>
            new Entry($"V{number}_{(int)line.Event.Category:00}_{line.Event.Sub:00}_{(isStock ? "s" : "")}{index:00}", line, isStock)));

    private static VoiceInfo InfoOf(Entry entry) =>
        new() { shortName = entry.Label, situations = entry.Line.Situations, subCategoryIndex = entry.Line.Event.Sub, patternIndex = PlainPattern };

    private static LineInfo PartOf(Entry entry, string language) =>
        new() { text = entry.Line.Text.In(language), face = entry.Line.Event.Face, frame = entry.Line.Event.IsShout ? 1 : 0, stock = entry.IsStock };

    private void Save<T>(string path, T record) => SafeFile.WriteText(Path.Combine(dataFolder, path), JsonSerializer.Serialize(record, Options));

    private sealed record Entry(string Label, VoiceScript.Line Line, bool IsStock);
}
