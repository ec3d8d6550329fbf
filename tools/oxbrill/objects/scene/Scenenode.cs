/*
 * Reads a node's component references and its name, and later sorts the components into typed
 * fields. Until LinkComponents has run, those fields are null.
 */
namespace Oxbrill;

/// <summary>A node of a scene. The typed components are filled in when the loaded objects are linked.</summary>
public sealed class Scenenode : EditorExtension
{
    public readonly PPtr<Component>[] m_Components;
    public readonly string m_Name;
    public Transform? m_Transform;
    public MeshRenderer? m_MeshRenderer;
    public MeshFilter? m_MeshFilter;
    public SkinnedMeshRenderer? m_SkinnedMeshRenderer;
    public Animator? m_Animator;
    public Animation? m_Animation;

    public Scenenode(ObjectReader r) : base(r)
    {
        // Below 5.5 each reference has 4 bytes before it, which are skipped before the reference
        // is read.
        m_Components = r.ReadArray(() => new PPtr<Component>(r.SkipIf(r.Below(5, 5), 4)));
        m_Name = r.Skip(4).ReadAlignedString();
    }

    internal void LinkComponents()
    {
        foreach (var reference in m_Components)
        {
            // A reference that can't be resolved is passed over, and its typed field may stay
            // null.
            if (!reference.TryGet(out var component)) continue;
            // A cast to the wrong type gives null, so ?? keeps what was found before. If two
            // components match, the last one wins.
            m_Transform = component as Transform ?? m_Transform;
            m_MeshRenderer = component as MeshRenderer ?? m_MeshRenderer;
            m_MeshFilter = component as MeshFilter ?? m_MeshFilter;
            m_SkinnedMeshRenderer = component as SkinnedMeshRenderer ?? m_SkinnedMeshRenderer;
            m_Animator = component as Animator ?? m_Animator;
            m_Animation = component as Animation ?? m_Animation;
        }
    }
}
