using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>Finds the tracks of a director's timeline.</summary>
public static class TimelineUtlity
{
    public static TimelineTrack? GetTrackAsset(Director pd, string tracklabel) => pd.Timeline?.Tracks.Find(track => track.Name == tracklabel);
}
