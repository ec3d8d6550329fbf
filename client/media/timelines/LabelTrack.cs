using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>Holds the labels of a timeline, and begins by looping the first section that asks for it.</summary>
public sealed class LabelTrack : TimelineTrack
{
    protected override TrackPlayer Play(Director director) =>
        new LoopMixerBehaviour(director, Clips.FindAll(clip => clip is LabelClipEX { wrapmode: LabelDirectorWrapMode.Loop }), this);
}
