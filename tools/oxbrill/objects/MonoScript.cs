/*
 * Reads a script's class, namespace and assembly names, stepping over the version-dependent fields
 * around them.
 */
namespace Oxbrill;

/// <summary>Names the class of a script component.</summary>
public sealed class MonoScript : NamedObject
{
    public readonly string m_ClassName, m_Namespace, m_AssemblyName;

    public MonoScript(ObjectReader r) : base(r)
    {
        // Version 5.0 skips 4 + 16 = 20 bytes here, 3.4 skips 4 + 4 = 8, and 3.0 only 4.
        r.SkipIf(r.From(3, 4), 4).Skip(r.From(5) ? 16 : 4);
        if (r.Below(3)) r.ReadAlignedString();
        m_ClassName = r.ReadAlignedString();
        m_Namespace = r.From(3) ? r.ReadAlignedString() : "";
        m_AssemblyName = r.ReadAlignedString();
        r.SkipIf(r.Below(2018, 2), 1);
    }
}
