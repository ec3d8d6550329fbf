using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

public sealed partial class Director
{
    private readonly Dictionary<string, Node> targets = [];

    /// <summary>Makes a track about another node than the one that it names.</summary>
    public void Bind(string track, Node? target)
    {
        if (target is null) targets.Remove(track);
        else targets[track] = target;
    }

    /// <summary>What the track is about. Null if there is no such node.</summary>
    public Node? TargetOf(TimelineTrack track)
    {
        if (targets.TryGetValue(track.Name, out var bound)) return bound.Alive() ? bound : null;
        return track.Target.Length == 0 ? Node : Node.FindPath(track.Target);
    }

    /// <summary>When the first clip of this name begins.</summary>
    public double? TimeOf(string displayName) => timeline?.Find(displayName)?.Start;
}
