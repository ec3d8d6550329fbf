using System.Globalization;
using System.Text.Json.Serialization;
using Corvane3;
using Corvane3.Data;
using Kestrel.Services;

namespace Kestrel.Characters;

/// <summary>A persona that a player or a bot stands behind, as its "character.json" describes it. Read-only once published.</summary>
public sealed class Character
{
    /// <summary>A picture that begins so names an asset address instead of a file.</summary>
    public const string AddressPrefix = "addressable:";

    public string id = "";
    public string name = "";
    public string? show;
    public string? bio;

    /// <summary>A file in the character's folder, or <see cref="AddressPrefix"/> and an address.</summary>
    public string? portrait;

    /// <summary>The small picture, named like the portrait.</summary>
    public string? avatar;

    public string? art;

    /// <summary>How hard the character is to beat: "easy", "normal" or "hard". Without it, the word for its brain says so.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? strength;

    /// <summary>How many of 1,000 duels the character wins against newcomers, if somebody has measured it.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public int wins;

    public List<DeckRef> decks = [];
    public BrainConfig brain = new();

    /// <summary>What the character calls a face-down monster.</summary>
    public string? facedownName;

    [JsonPropertyName("voiceId")]
    [JsonConverter(typeof(StringOrArrayConverter))]
    public List<string> voiceIds = [];

    /// <summary>Speech lines by event key; "{0}" stands for a card's name and "{1}" for a target's.</summary>
    public Dictionary<string, List<string>> lines = [];

    public Dictionary<string, List<string>> voice = [];

    /// <summary>Name and biography in other languages, by language code.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public Dictionary<string, CharacterTranslation?>? translations;

    /// <summary>The character's folder, with "/" separators.</summary>
    [JsonIgnore]
    public string directory = "";

    private IReadOnlyList<int>? voiceNumbers;

    /// <summary>The name in the language of the interface.</summary>
    [JsonIgnore]
    public string DisplayName => Translation?.name is { Length: > 0 } translated ? translated : name;

    /// <summary>The name in every language: records keep the one that was shown.</summary>
    [JsonIgnore]
    public IEnumerable<string> Names =>
        new[] { name }.Concat(translations?.Values.Select(translation => translation?.name) ?? []).OfType<string>().Where(each => each != "");

    [JsonIgnore]
    public string DisplayBio => Translation?.bio is { Length: > 0 } translated ? translated : bio ?? "";

    /// <summary>The numbers in the voice ids ("sn042" is 42); ids without one are skipped.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> VoiceNumbers => voiceNumbers ??= [.. voiceIds.Select(NumberOf).OfType<int>()];

    private CharacterTranslation? Translation => translations?.GetValueOrDefault(Language.GetConfig());

    /// <summary>"group/name" without extension. Compare the results ignoring case.</summary>
    public static string NormalizeDeckPath(string? path)
    {
        var normal = DataPath.Normalize(path?.Trim() ?? "").TrimStart('/');
        return normal.EndsWith(DeckFiles.Extension, StringComparison.OrdinalIgnoreCase) ? normal[..^DeckFiles.Extension.Length] : normal;
    }

    /// <summary>The normalized path under which the deck stands in <see cref="decks"/>, whatever the player has named it since.</summary>
    public static string OriginOf(string? deckPath) => DeckOrigins.Of(NormalizeDeckPath(deckPath));

    /// <summary>Null when the deck is not this character's.</summary>
    public BrainConfig? BrainFor(string? deckPath)
    {
        var wanted = OriginOf(deckPath);
        return decks.Find(deck => deck is not null && DataPath.Comparer.Equals(NormalizeDeckPath(deck.path), wanted)) is { } entry
            ? entry.brain ?? brain
            : null;
    }

    /// <summary>How hard the character is to beat with this deck, in lower case; null when nobody has said. Only one with a brain of its own differs.</summary>
    public string? StrengthWith(string? deckPath)
    {
        var used = BrainFor(deckPath) ?? brain;
        return (ReferenceEquals(used, brain) ? strength ?? used.difficulty : used.difficulty)?.Trim().ToLowerInvariant();
    }

    /// <summary>Grows from the easiest opponent to the hardest: by the word, and within it by the wins.</summary>
    public int RankWith(string? deckPath) => StrengthWith(deckPath) switch { "easy" => 0, "hard" => 2, _ => 1 } * 1000 + wins;

    /// <summary>The character's first deck, if this one is the copy that they take to a cup; null otherwise.</summary>
    public DeckKey? OriginalOf(DeckKey deck)
    {
        var path = NormalizeDeckPath(decks.FirstOrDefault()?.path);
        var first = DeckKey.Parse(DeckOrigins.Now(path)); // the player may have renamed it since the copy was made
        return deck != first && deck.Name == DeckKey.Parse(path).Name ? first : null;
    }

    /// <summary>The path of a file in the character's folder.</summary>
    public string FileOf(string reference) => $"{directory}/{DataPath.Normalize(reference)}";

    private static int? NumberOf(string? voiceId) =>
        int.TryParse(voiceId?.Trim().TrimStart('S', 's', 'N', 'n'), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
