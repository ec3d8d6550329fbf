using System.Text.Json.Serialization;

namespace Corvane3.Net;

/// <summary>An application's news, in each language.</summary>
public sealed class QuillnetNews
{
    [JsonPropertyName("en-US")]
    public News?[]? EnglishUS { get; init; }
    [JsonPropertyName("zh-CN")]
    public News?[]? ChineseCN { get; init; }

    /// <summary>The news in the player's language, or else those of the other one.</summary>
    public IReadOnlyList<News> ForPlayer()
    {
        var (own, other) = Language.UseChinese() ? (ChineseCN, EnglishUS) : (EnglishUS, ChineseCN);
        return [.. (own is { Length: > 0 } ? own : other ?? []).OfType<News>()];
    }
}
