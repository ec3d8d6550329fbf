using Corvane3.Engine.Motion;

namespace Birchen;

/// <summary>Shows an instance of a template while the clip plays. Nodes are named by their path below the director.</summary>
public sealed class ActiveObjectPlayableAsset : TimelineClip
{
    /// <summary>The address of the template.</summary>
    public string m_prefab { get; set; } = "";

    /// <summary>The instance goes below this node's first child, or that child's first child.</summary>
    public string m_relayObject { get; set; } = "";

    /// <summary>The parent, if there is no relay.</summary>
    public string m_parentObject { get; set; } = "";

    /// <summary>The name of the parent in the figure's rig, if there is neither a relay nor a parent object.</summary>
    public string m_name { get; set; } = "";

    /// <summary>The instance is hidden and reused instead of destroyed.</summary>
    public bool m_isFullLifespan { get; set; }

    protected override ClipPlayer? Play(Director director, TimelineTrack track) =>
        m_prefab.Length > 0 ? new ActiveObjectPlayableBehaviour(director, this) : null;
}
