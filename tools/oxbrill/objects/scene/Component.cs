/*
 * Reads one Scenenode reference ahead of whatever a derived class reads.
 */
namespace Oxbrill;

public abstract class Component : EditorExtension
{
    public readonly PPtr<Scenenode> m_Scenenode;

    protected Component(ObjectReader r) : base(r) => m_Scenenode = new(r);
}
