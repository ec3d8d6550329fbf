using Corvane3.Engine.Motion;
using Corvane3;

namespace LumoSystem.Timeline;

/// <summary>Plays a label or loop track: keeps the timeline in one section, and jumps to labels.</summary>
public sealed class LoopMixerBehaviour(Director director, List<TimelineClip> clips, LabelTrack? track) : TrackPlayer
{
    private const float EndMargin = 0.02f;

    [Contract] public IReadOnlyList<TimelineClip> loopClips => clips;

    /// <summary>The section that is being looped.</summary>
    public TimelineClip? currentClip { get; private set; } = clips.FirstOrDefault();

    public bool needLoop { get; set; } = true;

    /// <summary>Jumps to a label and loops the given section from then on, or none. An unknown label changes nothing.</summary>
    public void PlayClip(string label, TimelineClip? loopClip)
    {
        if (track?.Clips.Find(clip => clip is LabelClip && clip.DisplayName == label) is not { } target) return;
        director.Time = target.Start;
        currentClip = loopClip;
    }

    protected override void OnPrepare()
    {
        if (director.Node.Get<LoopTrackManager>() is { } manager) manager.loopMixerBehaviour = this;
        if (director.Node.Get<LabeledPlayableController>() is { } controller) controller.loopMixerBehaviour = this;
        if (needLoop && currentClip is { } clip && director.Time > clip.End - EndMargin) director.Time = clip.Start;
    }
}
