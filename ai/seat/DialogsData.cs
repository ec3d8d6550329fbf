using System.Text.Json.Serialization;

namespace Auton.Game.AI;

/// <summary>A dialog file: lines to choose from for each occasion. {0} and {1} stand for card names.</summary>
internal sealed record DialogsData
{
    [JsonPropertyName("welcome")] public string[]? Welcome { get; init; }
    [JsonPropertyName("deckerror")] public string[]? DeckError { get; init; }
    [JsonPropertyName("duelstart")] public string[]? DuelStart { get; init; }
    [JsonPropertyName("newturn")] public string[]? NewTurn { get; init; }
    [JsonPropertyName("endturn")] public string[]? EndTurn { get; init; }
    [JsonPropertyName("directattack")] public string[]? DirectAttack { get; init; }
    [JsonPropertyName("attack")] public string[]? Attack { get; init; }
    [JsonPropertyName("ondirectattack")] public string[]? OnDirectAttack { get; init; }
    [JsonPropertyName("facedownmonstername")] public string? FacedownMonsterName { get; init; }
    [JsonPropertyName("activate")] public string[]? Activate { get; init; }
    [JsonPropertyName("summon")] public string[]? Summon { get; init; }
    [JsonPropertyName("setmonster")] public string[]? SetMonster { get; init; }
    [JsonPropertyName("chaining")] public string[]? Chaining { get; init; }
    [JsonPropertyName("surrender")] public string[]? Surrender { get; init; }
    [JsonPropertyName("custom")] public string[]? Custom { get; init; }
}
