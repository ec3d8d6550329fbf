namespace Corvane3.Engine.Motion;

/// <summary>A track in one playing of its timeline.</summary>
internal sealed class TrackRun(TimelineTrack track, TrackPlayer? player)
{
    public TimelineTrack Track => track;

    public TrackPlayer? Player => player;

    /// <summary>How many of its clips the timeline stands in.</summary>
    public int ClipsOn { get; set; }

    public bool HasFailed { get; set; }
}
