using System.Text.Json;
using Corvane3;
using Corvane3.Loop;
using Category = Kestrel.Characters.VoiceController.Category;

namespace Kestrel.Characters;

/// <summary>A character's voice table: which recorded labels fit which event. A search without a result gives null.</summary>
public sealed class VoicesData
{
    /// <summary>Ends the name of a category's variant with lines for certain opponents.</summary>
    public const string SpecialSuffix = "Sp";

    private static readonly Category[] CardCategories =
    [
        Category.MainMagicTrap, Category.MainMonsterEffect, Category.MainMonsterSummon, Category.MainMonsterAttack, Category.BeforeMainSummon,
        Category.BeforeMainReincarnationSummon, Category.MainMonsterReincarnationSummon,
    ];

    private readonly Dictionary<string, VoiceInfo[]> entries = [];

    public static VoicesData Empty { get; } = new();

    public IReadOnlyDictionary<string, int> NumVoices { get; private set; } = new Dictionary<string, int>();

    /// <summary>Null for a character who has only recordings.</summary>
    public VoiceTimbre? Timbre { get; private set; }

    public IEnumerable<VoiceInfo> All => entries.Values.SelectMany(entry => entry);

    /// <summary>Throws a <see cref="JsonException"/> for a damaged table.</summary>
    public static VoicesData Parse(string text)
    {
        var table = new VoicesData();
        foreach (var (name, value) in Json.Read<Dictionary<string, JsonElement>>(text).Where(member => member.Value.ValueKind == JsonValueKind.Object))
        {
            if (name == nameof(NumVoices)) table.NumVoices = value.Deserialize<Dictionary<string, int>>(Json.Options)!;
            else if (name == nameof(Timbre)) table.Timbre = value.Deserialize<VoiceTimbre>(Json.Options);
            else if (value.Deserialize<VoiceInfoEntry>(Json.Options)!.rawKvp is { } voices)
                table.entries[name] = [.. voices.Values.OfType<VoiceInfo>().Where(voice => !string.IsNullOrEmpty(voice.shortName))];
        }
        return table;
    }

    public IReadOnlyList<VoiceInfo> GetCategoryEntry(Category category) => entries.GetValueOrDefault($"{category}") ?? [];

    public IEnumerable<VoiceInfo> GetEntryWithCard() => CardCategories.SelectMany(GetCategoryEntry);

    /// <summary>The number of a label's parts.</summary>
    public int GetVoiceNum(string label) => NumVoices.GetValueOrDefault(label, 1);

    public string? GetRandomVoice(Category category) => AnyOf(GetCategoryEntry(category));

    public string? GetVoiceByDuelist(Category category, int duelist) =>
        AnyOf(entries.GetValueOrDefault(category + SpecialSuffix)?.Where(voice => voice.duelists?.Contains(duelist) == true) ?? [])
        ?? GetRandomVoice(category);

    public string? GetVoiceBySituation(Category category, int situation) =>
        AnyOf(GetCategoryEntry(category).Where(voice => voice.situations?.Contains(situation) == true)) ?? GetRandomVoice(category);

    /// <summary>The first label of the pattern, else any of the sub-category. <paramref name="subInCase"/> serves when that has none at all.</summary>
    public string? GetVoiceBySubCategory(Category category, int sub, int subInCase, int patternIndex, bool patternRestrict = false)
    {
        var bySub = GetCategoryEntry(category).ToLookup(voice => voice.subCategoryIndex);
        var voices = bySub[bySub.Contains(sub) ? sub : subInCase];
        return voices.FirstOrDefault(voice => voice.patternIndex == patternIndex)?.shortName ?? (patternRestrict ? null : AnyOf(voices));
    }

    /// <param name="cid">The card's id in the edition.</param>
    public string? GetVoiceByCard(Category category, int cid, int engineparam = 0)
    {
        var voices = GetCategoryEntry(category).Where(voice => cid > 0 && voice.cards?.Contains(cid) == true).ToList();
        return voices.Find(voice => voice.engineparams?.Contains(engineparam) == true)?.shortName ?? AnyOf(voices);
    }

    private static string? AnyOf(IEnumerable<VoiceInfo> voices) => voices.ToList() is { Count: > 0 } all ? all[Frame.Random.Next(all.Count)].shortName : null;
}
