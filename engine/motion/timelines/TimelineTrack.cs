using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>Clips that belong together. A new kind of track is a new class.</summary>
public class TimelineTrack : IRecord
{
    public string Name { get; set; } = "";

    /// <summary>What the clips are about: names from child to child below the director's node. Empty for that node.</summary>
    public string Target { get; set; } = "";

    /// <summary>Its clips are left out, unless a director says otherwise.</summary>
    public bool IsMuted { get; set; }

    public List<TimelineClip> Clips { get; set; } = [];

    /// <summary>The first clip of this name.</summary>
    public TimelineClip? Find(string displayName) => Clips.Find(clip => clip.DisplayName == displayName);

    /// <summary>Makes the player of the track as a whole for one director; null if its clips do everything.</summary>
    protected internal virtual TrackPlayer? Play(Director director) => null;
}
