using System.Collections.Concurrent;
using System.Globalization;
using Corvane3;
using Corvane3.Data;
using Corvane3.Loop;

namespace Kestrel.Characters;

/// <summary>Reads the corpora, voice tables and subtitles of a data folder, each once, also when it is damaged. Thread-safe.</summary>
public sealed class VoiceFiles(DataFolder folder)
{
    public const string ForkFolder = "Data/Kestrel/voice/{0}/", UpstreamFolder = "Data/locales/{0}/voice/", MetadataFolder = "Data/locales/ja-JP/voice/";
    public const string MissingIdsFile = "Data/Brightreach Ids.txt";

    private readonly ConcurrentDictionary<string, Lazy<VoiceLines>> corpora = [];
    private readonly ConcurrentDictionary<string, Lazy<VoicesData>> tables = [];
    private readonly ConcurrentDictionary<string, Lazy<LinesData>> subtitles = [];

    public static string TablePath(string number) => $"{MetadataFolder}V{number}.json";

    public static string SubtitlePath(string number, string language) => $"{In(UpstreamFolder, language)}SN{number}.json";

    /// <summary>The merged lines of these voice ids. One damaged file leaves the whole request without lines.</summary>
    public VoiceLines Corpus(IReadOnlyList<string> voiceIds, string language) => voiceIds.Count == 0
        ? VoiceLines.Empty
        : Cached(corpora, $"{language}|{string.Join(',', voiceIds)}", () => Load(voiceIds, language == "" ? Language.English : language), VoiceLines.Empty);

    public VoicesData Table(string number) => Cached(
        tables, TablePath(number), () => ReadFirst([TablePath(number)]) is { } text ? VoicesData.Parse(text) : VoicesData.Empty, VoicesData.Empty);

    /// <summary>A duelist's subtitles; in English where the language has none.</summary>
    public LinesData Subtitles(string number, string language) => Cached(
        subtitles, SubtitlePath(number, language),
        () => ParseLines(ReadFirst([SubtitlePath(number, language), SubtitlePath(number, Language.English)])), new LinesData());

    /// <summary>Writes the edition ids that voice tables name and the card data does not know. For maintenance.</summary>
    [Contract] public void ExportAllCardsNotFound()
    {
        var missing = Directory.EnumerateFiles(folder.PathOf(MetadataFolder), "V*.json")
            .SelectMany(file => Table(Path.GetFileNameWithoutExtension(file)[1..]).GetEntryWithCard())
            .SelectMany(voice => voice.cards ?? []).Distinct().Where(cid => !folder.GameData.EditionIds.HaveCid(cid));
        SafeFile.WriteText(folder.PathOf(MissingIdsFile), string.Concat(missing.Select(cid => $"{cid}\r\n")));
    }

    private static string In(string pattern, string language) => pattern.Replace("{0}", language);

    private static LinesData ParseLines(string? text) => string.IsNullOrWhiteSpace(text) ? new LinesData() : Json.Read<LinesData>(text);

    private static T Cached<T>(ConcurrentDictionary<string, Lazy<T>> cache, string key, Func<T> load, T empty) => cache.GetOrAdd(key, _ => new(() =>
    {
        try
        {
            return load();
        }
        catch (Exception failure) when (CharacterFiles.IsUnreadable(failure))
        {
            Log.Error($"The voice data {key} cannot be read", failure);
            return empty;
        }
    })).Value;

    private static (string Group, int Sequence)? SplitKey(string key) =>
        key.LastIndexOf('_') is > 0 and var at && int.TryParse(key.AsSpan(at + 1), CultureInfo.InvariantCulture, out var number) ? (key[..at], number) : null;

    /// <summary>Converts a situation to a mood: voice tables count even, ahead, behind; moods count ahead, even, behind.</summary>
    private static int MoodOf(int situation) => situation is VoiceInfo.Even or VoiceInfo.Leading ? 1 - situation : situation;

    private static VoiceLine Merge(string key, List<(LineInfo Info, int[]? Moods)> parts)
    {
        var text = string.Join(' ', parts.Select(part => part.Info.text!.Trim()));
        var moods = First(parts.Select(part => part.Moods));
        return new VoiceLine(key, FirstOf(info => info.card), FirstOf(info => info.code), FirstOf(info => info.duelist), moods, text, parts[0].Info.stock);

        int[] FirstOf(Func<LineInfo, int[]?> list) => First(parts.Select(part => list(part.Info)));

        static int[] First(IEnumerable<int[]?> lists) => lists.FirstOrDefault(list => list?.Length > 0) ?? [];
    }

    private VoiceLines Load(IReadOnlyList<string> voiceIds, string language)
    {
        var parts = new List<(string Group, int Sequence, LineInfo Info, int[]? Moods)>();
        string[] folders = [In(ForkFolder, language), In(ForkFolder, Language.English), In(UpstreamFolder, language), In(UpstreamFolder, Language.English)];
        foreach (var id in voiceIds.Select(id => id.Trim()).Where(id => id != ""))
        {
            if (ParseLines(ReadFirst(folders.Select(path => $"{path}{id}.json"))).info is not { } entries) continue;
            var tags = MoodTags(id);
            foreach (var (key, info) in entries)
            {
                if (!string.IsNullOrWhiteSpace(info?.text) && SplitKey(key) is var (group, sequence))
                    parts.Add((group, sequence, info, info.situation is { Length: > 0 } own ? own : tags.GetValueOrDefault(group)));
            }
        }
        var lines = parts.GroupBy(part => part.Group)
            .Select(line => Merge(line.Key, [.. line.OrderBy(part => part.Sequence).Select(part => (part.Info, part.Moods))]));
        return parts.Count == 0 ? VoiceLines.Empty : new VoiceLines([.. lines]);
    }

    private Dictionary<string, int[]> MoodTags(string voiceId)
    {
        var tags = new Dictionary<string, int[]>();
        foreach (var voice in Table(voiceId.TrimStart('S', 's', 'N', 'n')).All)
            if (voice.situations is { Length: > 0 } situations) tags[voice.shortName!] = Array.ConvertAll(situations, MoodOf);
        return tags;
    }

    private string? ReadFirst(IEnumerable<string> paths) =>
        paths.Select(folder.PathOf).FirstOrDefault(File.Exists) is { } file ? DataFile.ReadText(file, DataFile.MaxTableLength) : null;
}
