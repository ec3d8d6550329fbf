namespace Oxbrill;

/// <summary>A script component. The script's own fields follow, and are read by type tree.</summary>
public sealed class OxbrillMonoBehaviour : Behaviour
{
    public readonly PPtr<MonoScript> m_Script;
    public readonly string m_Name;

    public OxbrillMonoBehaviour(ObjectReader r) : base(r) => (m_Script, m_Name) = (new(r), r.ReadAlignedString());
}
