/*
 * Reads a shader reference and the saved property values, and passes over what lies between them.
 */
namespace Oxbrill;

/// <summary>A shader with values for its properties.</summary>
public sealed class Material : NamedObject
{
    public readonly PPtr<Shader> m_Shader;
    public readonly UnityPropertySheet m_SavedProperties;

    public Material(ObjectReader r) : base(r)
    {
        m_Shader = new(r);
        // These results are dropped, but the reads must stay: strings vary in length, and
        // m_SavedProperties starts right after them.
        if (r.Within(4, 1) || r.From(2021, 3)) r.ReadStringArray();
        if (r.From(2021, 3)) r.ReadStringArray();
        else if (r.From(5)) r.ReadAlignedString();
        r.SkipIf(r.From(5), 4).SkipIf(r.From(5, 6), 1).Align().SkipIf(r.From(4, 3), 4);
        if (r.From(5, 1)) r.ReadNamed(r.ReadAlignedString);
        if (r.From(5, 6)) r.ReadStringArray();
        m_SavedProperties = new(r);
    }
}
