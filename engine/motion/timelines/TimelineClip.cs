using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>
/// A stretch of a track. What happens in it is said by its class; a new kind is a new class. A clip without any
/// happening is a mark that code finds by its name.
/// </summary>
public class TimelineClip : IRecord
{
    /// <summary>The start in seconds from the beginning of the timeline.</summary>
    public double Start { get; set; }

    /// <summary>0 for what happens at one moment.</summary>
    public double Length { get; set; }

    /// <summary>Where in its own time the clip begins.</summary>
    public double Offset { get; set; }

    /// <summary>How fast its own time passes.</summary>
    public double Speed { get; set; } = 1;

    /// <summary>The name by which code finds the clip. Several may share it.</summary>
    public string DisplayName { get; set; } = "";

    public double End => Start + Length;

    /// <summary>The clip's own time at a time of the timeline.</summary>
    public double TimeAt(double time) => Offset + (time - Start) * Speed;

    /// <summary>Makes the player of the clip for one director; null if nothing happens in it.</summary>
    protected internal virtual ClipPlayer? Play(Director director, TimelineTrack track) => null;
}
