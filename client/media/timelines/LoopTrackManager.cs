using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace LumoSystem.Timeline;

/// <summary>Ends the looping of the timeline on the same node on request, so that the exit plays.</summary>
public class LoopTrackManager : Component
{
    /// <summary>Null until the timeline has been evaluated once.</summary>
    [NotCopied]
    public LoopMixerBehaviour? loopMixerBehaviour { get; internal set; }

    public void StopLoop()
    {
        if (loopMixerBehaviour is null) return;
        loopMixerBehaviour.needLoop = false;
        Node.Get<Director>()?.Release();
    }
}
