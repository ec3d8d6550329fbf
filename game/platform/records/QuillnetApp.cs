using System.Text.Json;
using System.Text.RegularExpressions;

namespace Corvane3.Net;

/// <summary>An entry of the platform's apps document.</summary>
public sealed partial class QuillnetApp
{
    public string? id { get; init; }
    public QuillnetNews? news { get; init; }

    /// <summary>The game's own entry, or null. Throws a <see cref="JsonException"/> when the text is no apps document.</summary>
    public static QuillnetApp? ReadOwn(string document)
    {
        // An application without news has an empty array where the others have an object.
        var apps = JsonWeb.Read<QuillnetApp?[]>(NoNews().Replace(document, "\"news\":{}"));
        return apps.FirstOrDefault(app => app?.id == "zephyro");
    }

    [GeneratedRegex(@"""news""\s*:\s*\[\s*\]")]
    private static partial Regex NoNews();
}
