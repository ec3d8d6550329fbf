using System.Text.Json;

namespace Kestrel.Characters;

/// <summary>Names a JSON token in the error messages of character files.</summary>
internal static class JsonTokenName
{
    public static string Of(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.Number => reader.TryGetInt64(out _) ? "Integer" : "Float",
        JsonTokenType.True or JsonTokenType.False => "Boolean",
        var other => other.ToString(),
    };
}
