using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>What happens when, as data. Any number of directors play it.</summary>
public sealed class Timeline : IRecord
{
    private double length = -1;

    public string Name { get; set; } = "";

    /// <summary>The length in seconds. Unless it is set, the end of the last clip.</summary>
    public double Length
    {
        get => length >= 0 ? length : Tracks.SelectMany(track => track.Clips).Select(clip => clip.End).DefaultIfEmpty().Max();
        set => length = value;
    }

    public List<TimelineTrack> Tracks { get; set; } = [];

    /// <summary>The first track of this name.</summary>
    public TimelineTrack? Track(string name) => Tracks.Find(track => track.Name == name);

    /// <summary>The first clip of this name, track by track.</summary>
    public TimelineClip? Find(string displayName)
    {
        foreach (var track in Tracks)
            if (track.Find(displayName) is { } clip) return clip;
        return null;
    }
}
