using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrel.Characters;

/// <summary>Reads and writes a deck entry: its path alone, or an object with "path" and "brain" (in exactly this letter case).</summary>
public sealed class DeckRefConverter : JsonConverter<DeckRef>
{
    public override DeckRef Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return new DeckRef { path = reader.GetString() };
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException($"deck entry must be a \"group/name\" string or a {{path, brain}} object, got {JsonTokenName.Of(ref reader)}");

        var entry = JsonElement.ParseValue(ref reader);
        return new DeckRef
        {
            path = entry.TryGetProperty("path", out var path) ? path.Deserialize<string>(options) : null,
            brain = entry.TryGetProperty("brain", out var brain) ? brain.Deserialize<BrainConfig>(options) : null,
        };
    }

    public override void Write(Utf8JsonWriter writer, DeckRef value, JsonSerializerOptions options)
    {
        if (value.brain is null) writer.WriteStringValue(value.path);
        else JsonSerializer.Serialize(writer, new { value.path, value.brain }, options);
    }
}
