using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>Finds the clips of a track.</summary>
public static class PlayableAssetExtension
{
    public static TimelineClip? FindClicp(this TimelineTrack track, string clipName) => track.Find(clipName);
}
