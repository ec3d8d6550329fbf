namespace Corvane3.Engine.Motion;

/// <summary>A clip in one playing of its timeline.</summary>
internal sealed class ClipRun(TimelineClip clip, TrackRun track, ClipPlayer? player)
{
    public TimelineClip Clip => clip;

    public TrackRun Track => track;

    public ClipPlayer? Player => player;

    public bool IsOn { get; set; }

    public bool HasFailed { get; set; }

    /// <summary>A repeat that may go on.</summary>
    public bool IsReleased { get; set; }
}
