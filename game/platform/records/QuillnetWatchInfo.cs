using System.Text.Json;
using System.Text.Json.Serialization;

namespace Corvane3.Net;

/// <summary>One message of the watch feed; its data is a list of rooms, a room or a room id.</summary>
public sealed class QuillnetWatchInfo
{
    [JsonPropertyName("event")]
    public string? eventType { get; init; }
    public JsonElement data { get; init; }
}
