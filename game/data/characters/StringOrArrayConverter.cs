using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrel.Characters;

/// <summary>Reads and writes "voiceId": null, one string or an array of strings.</summary>
public sealed class StringOrArrayConverter : JsonConverter<List<string>>
{
    public override bool HandleNull => true;

    public override List<string> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.Null => [],
        JsonTokenType.String => [reader.GetString()!],
        JsonTokenType.StartArray => [.. JsonSerializer.Deserialize<string?[]>(ref reader, options)!.OfType<string>()],
        _ => throw new JsonException($"voiceId must be a string or an array of strings, got {JsonTokenName.Of(ref reader)}"),
    };

    public override void Write(Utf8JsonWriter writer, List<string>? value, JsonSerializerOptions options)
    {
        if (value is null or []) writer.WriteNullValue();
        else if (value is [var only]) writer.WriteStringValue(only);
        else JsonSerializer.Serialize(writer, value.ToArray(), options);
    }
}
