using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace LumoSystem.Timeline;

/// <summary>Lets code jump to the labels of the timeline on the same node.</summary>
public sealed class LabeledPlayableController : Component
{
    /// <summary>Null until the timeline has been evaluated once.</summary>
    [NotCopied]
    public LoopMixerBehaviour? loopMixerBehaviour { get; internal set; }

    public static LabeledPlayableController Create(Director director) => director.Node.Add<LabeledPlayableController>();

    public void PlayLabel(string label, TimelineClip? loopClip) => loopMixerBehaviour?.PlayClip(label, loopClip);
}
