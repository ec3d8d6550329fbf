namespace Corvane3.Engine.Motion;

/// <summary>Plays one clip in one playing of a timeline. Every call may stop or move the director.</summary>
public abstract class ClipPlayer
{
    /// <summary>Called when the timeline has come into the clip, or passed a short one. After a jump back it may come again.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Called in every frame within the clip, and once at its end, with the clip's own time.</summary>
    protected internal virtual void OnFrame(double time) { }

    /// <summary>Called when the timeline has left the clip, or ended within it.</summary>
    protected internal virtual void OnStop() { }
}
