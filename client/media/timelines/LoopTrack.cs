using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>Holds the loop clips of a timeline.</summary>
public sealed class LoopTrack : TimelineTrack
{
    protected override TrackPlayer Play(Director director) => new LoopMixerBehaviour(director, Clips.FindAll(clip => clip is LoopClip), null);
}
