namespace Corvane3.Engine.Motion;

/// <summary>Plays a track as a whole in one playing of a timeline.</summary>
public abstract class TrackPlayer
{
    /// <summary>Every frame before the clips of any track hear of the new time. It may still set another one.</summary>
    protected internal virtual void OnPrepare() { }

    /// <summary>Every frame after the clips, with whether the timeline stands in one of them.</summary>
    protected internal virtual void OnFrame(bool isInClip) { }

    protected internal virtual void OnStop() { }
}
