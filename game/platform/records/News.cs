namespace Corvane3.Net;

/// <summary>A news item: its headline, the address of its picture and the page that it opens.</summary>
public sealed class News
{
    public string? url { get; init; }
    public string? text { get; init; }
    public string? image { get; init; }
    public string? title { get; init; }
    [Contract] public string? updated_at { get; init; }
}
