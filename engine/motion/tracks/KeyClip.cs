namespace Corvane3.Engine.Motion;

/// <summary>Plays a motion clip in a <see cref="KeyTrack"/>.</summary>
public sealed class KeyClip : TimelineClip
{
    public MotionClip Motion { get; set; } = new();
}
