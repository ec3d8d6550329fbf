using System.Text.Json;
using System.Text.Json.Serialization;
using Corvane3;
using Corvane3.Data;
using Kestrel.Characters;

namespace Kestrel.Bot;

/// <summary>A character's "brain.json": what the scoring bot knows about its cards. Read-only once loaded.</summary>
public sealed class BrainRules
{
    private const string DefaultFile = "brain.json";

    private static readonly JsonSerializerOptions Options = new(Json.Options) { Converters = { new LenientStringConverter() } };

    public Dictionary<int, float> priorities = [];
    public List<int> never = [];
    public List<Combo> combos = [];
    public Dictionary<int, string?> positions = [];
    public Responses responses = new();
    public BattleRules battle = new();
    public Dictionary<int, EffectModel> effects = [];

    /// <summary>Codes of the cards that are not used as costs while others will do.</summary>
    public List<int> keep = [];

    [JsonIgnore]
    public string? source;

    [JsonIgnore]
    public readonly List<string> warnings = [];

    public static BrainRules Empty { get; } = new();

    public bool IsEmpty =>
        priorities.Count + never.Count + combos.Count + positions.Count + effects.Count + keep.Count == 0 && responses.IsEmpty && battle.IsEmpty;

    /// <summary>
    /// Loads a rules file from a character's folder. A missing or broken file gives empty rules; a broken one also sets the error. The name cannot leave
    /// the folder.
    /// </summary>
    public static BrainRules Load(string? directory, out string? error, string? fileName = null)
    {
        error = null;
        if (string.IsNullOrEmpty(directory)) return Empty;
        var named = DataPath.Normalize(fileName?.Trim() ?? "");
        var staysInside = named != "" && !Path.IsPathRooted(named) && !named.Contains(':') && !named.Split('/').Contains("..");
        var path = (staysInside ? [named, DefaultFile] : new[] { DefaultFile })
            .Select(name => DataPath.Normalize(Path.Join(directory, name))).FirstOrDefault(file => File.Exists(DataFolder.Current.PathOf(file)));
        if (path == null) return Empty;
        try
        {
            if (JsonSerializer.Deserialize<BrainRules>(DataFile.ReadText(DataFolder.Current.PathOf(path)), Options) is not { } rules) return Empty;
            rules.Normalize();
            rules.source = path;
            return rules;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException or FormatException)
        {
            error = $"{path}: {failure.Message}";
            return Empty;
        }
    }

    public float PriorityOf(int cardId) => cardId == 0 ? 0 : priorities.GetValueOrDefault(cardId);

    public bool IsForbidden(int cardId) => cardId != 0 && never.Contains(cardId);

    public bool IsKept(int cardId) => keep.Contains(cardId);

    /// <param name="desc">The text id of the effect; negative for any effect of the card.</param>
    public EffectModel? EffectFor(int cardId, int desc = -1) =>
        cardId != 0 && effects.TryGetValue(cardId, out var model) && (desc < 0 || model.desc < 0 || model.desc == desc) ? model : null;

    public string? PositionFor(int cardId) => cardId != 0 && Words.Fold(positions.GetValueOrDefault(cardId)) is not "" and var word ? word : null;

    /// <summary>Fills in what is missing and removes invalid entries. A null in the file counts as a missing key.</summary>
    private void Normalize()
    {
        priorities ??= [];
        never ??= [];
        positions ??= [];
        (keep ??= []).RemoveAll(code => code == 0);
        (combos ??= []).RemoveAll(combo => combo == null);
        foreach (var combo in combos) (combo.steps ??= []).RemoveAll(step => step is not { card: not 0 });
        (responses ??= new()).Normalize();
        (battle ??= new()).Normalize();
        foreach (var (code, model) in (effects ??= []).ToList())
        {
            model?.Normalize();
            if (model?.Kind == EffectKind.Unknown) warnings.Add($"effects.{code}: unknown kind '{model.kind}' (model ignored)");
            if (model is null or { Kind: EffectKind.Unknown }) effects.Remove(code);
        }
    }
}
