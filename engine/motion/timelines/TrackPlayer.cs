namespace Corvane3.Engine.Motion;

/// <summary>Plays a track as a whole in one playing of a timeline.</summary>
public abstract class TrackPlayer
{
    /// <summary>Called in every frame before the clips of any track get the new time. It may still set another one.</summary>
    protected internal virtual void OnPrepare() { }

    /// <summary>Called in every frame after the clips, with whether the timeline is within one of them.</summary>
    protected internal virtual void OnFrame(bool isInClip) { }

    protected internal virtual void OnStop() { }
}
