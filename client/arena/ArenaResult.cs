using System.Text.Json.Serialization;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>One run, as its report file holds it.</summary>
public sealed class ArenaResult
{
    [Contract] public string? startedAt;
    public ArenaConfig config = new();
    public string? nameA, nameB, commandA, commandB;
    public int winsA, winsB, draws, errors, completed;
    public float totalSeconds, averageTurns;
    public bool done, cancelled;
    public string? reportPath, summary;
    public string status = "starting";
    public List<DuelRecord> duels = [];

    [JsonPropertyOrder(1)]
    public int Played => winsA + winsB + draws;
}
