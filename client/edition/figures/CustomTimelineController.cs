namespace Birchen;

/// <summary>On top of one thing that a companion of the second edition can do.</summary>
public sealed class CustomTimelineController : TimelineController
{
    public TimelineReplacer m_replacer { get; set; } = new();

    public TimelineReplacer checkReplacer => m_replacer;
}
