using System.Text.Json.Serialization;

namespace Corvane3.Data;

/// <summary>The cards listed together with a card. Only the first two lists are shown.</summary>
public sealed class RelatedCardsEntry
{
    public List<int>? ID { get; set; }

    public List<int>? Targets { get; set; }

    public List<int>? Arch { get; set; }

    [JsonPropertyName("Level/Link/Rank")]
    [Contract] public List<int>? LevelLinkRank { get; set; }

    public List<int>? Race { get; set; }

    public List<int>? Type { get; set; }

    public List<int>? Other { get; set; }

    public IEnumerable<int> EnumerateIds() => (ID ?? []).Concat(Targets ?? []);
}
